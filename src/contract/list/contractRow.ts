import type { FileRef } from '@/base/records';
import { colours } from '@/ui/colours';

/** An application in the list. */
export interface ContractApplicationRow {
  contractNo: string;
  serialNumber: string;
  status: number;
  contructTypeId: number;
  contractTypeName: string;
  checkUser?: string;
  partyB?: string;
  otherParty?: string;
  salesDepartment: string;
  supplySituation?: string;
  /** The contract as a page of the web. */
  frDownloadUrl?: string;
  /** The contract as a file. */
  replaceDownloadUrlObj?: { url?: string; fileName?: string } | null;
  /** The signed letter of a promise. */
  additionalInfoObj?: FileRef[] | null;
  managerCheckRemark?: string;
  managerCheckStatus?: number;
  checkRemark?: string;
  endRemark?: string;
}

const states = { waiting: 0, approved: 1, refused: 2, finished: 3 };

/** The server may send its numbers as texts. */
export const isIn = ({ status }: ContractApplicationRow, state: keyof typeof states) =>
  String(status) === String(states[state]);

const ended = { color: '#E0E2E8', textColor: '#999' };

const tags = [
  { text: '待审核', color: '#0D6AFF', textColor: colours.white },
  { text: '已审核', color: '#27C24C', textColor: colours.white },
  { text: '未通过', color: '#FF670D', textColor: colours.white },
  { text: '正常结束', ...ended },
  { text: '修改范本结束', ...ended },
  { text: '业务取消结束', ...ended },
  { text: '已归档', ...ended },
];

export const tagOf = (status?: number | null) =>
  tags[status ?? -1] ?? { text: `未知状态${status ?? ''}`, ...ended };

/** What the user may do with an application in its state. */
export const mayChange = (row: ContractApplicationRow) => isIn(row, 'waiting') || isIn(row, 'refused');
export const mayRepeat = (row: ContractApplicationRow) => !isIn(row, 'refused');
/** A state that the app doesn't know allows nothing more than a new application. */
export const mayLookAt = (row: ContractApplicationRow) => !mayChange(row) && row.status in tags;
