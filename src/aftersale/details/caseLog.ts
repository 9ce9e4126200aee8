import { isDataValid } from '@/base/isDataValid';
import type { CaseUser } from '../cases/records';
import { blockTitles, type BlockName } from '../handling/steps';
import type { RepairCosts, StoredProblemDetail } from '../problems/problemDetail';

export interface Evaluation {
  /** Scores up to 10. */
  service?: number | string;
  quality?: number | string;
  speed?: number | string;
  otherRemark?: string;
  receiptImage?: string[] | null;
}

/** What a step of handling recorded: whatever it asked for, by the names of its blocks. */
export interface LogContent {
  create_user?: string;
  next_check_user?: CaseUser | null;
  cc_user_2?: CaseUser[] | null;
  cc_user?: CaseUser[] | null;
  evaluation?: Evaluation | null;
  maintenance_costs?: RepairCosts | null;
  detailsOfQualityProblems?: StoredProblemDetail[] | null;
  class_info?: string[] | null;
  [field: string]: unknown;
}

export interface CaseLogEntry {
  step_text?: string;
  create_time?: string;
  content?: LogContent | null;
}

/** Under which names the service records some blocks. People stand below the fields of a step. */
const recordedAs: Partial<Record<BlockName, string[]>> = {
  baseid: ['basename'],
  processing_cycle: ['processing_cycle', 'repair_cycle'],
  next_check_user: [],
  cc_user: [],
};

const fields = [
  { label: 'class_info', name: '质量问题' },
  ...(Object.keys(blockTitles) as BlockName[]).flatMap((block) =>
    (recordedAs[block] ?? [block]).map((label) => ({ label, name: blockTitles[block] as string })),
  ),
];

/** The fields of a step that say something. */
export const getLogInfo = (content: LogContent) => fields.filter(({ label }) => isDataValid(content[label]));

/** Who got a copy. */
export const copiedUsers = ({ cc_user_2, cc_user }: LogContent) =>
  [cc_user_2, cc_user].find(Array.isArray)?.map(({ username, name }) => username || name) ?? [];
