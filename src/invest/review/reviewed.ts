import type { RouteName } from '@/base/nav/routes';
import type { InvestRole } from '../records';

/** What somebody applies for and another one reviews. */
export interface ReviewedRecord {
  /** 0 waits for its review, 1 has passed, 2 has not. It may come as a text. */
  state?: number | string | null;
  stateText?: string | null;
  /** What the reviewer said, as a row has it. */
  reply?: string | null;
  /** Who gets a copy. */
  ccFinanceUser?: string | null;
}

export type StepStatus = 0 | 1 | 2;

/** One step on the way of a record: 0 waits, 1 has passed or is done, 2 has not passed. */
export interface InvestProcessStep {
  title: string;
  userName?: string | null;
  status: StepStatus;
  statusText?: string;
  reply?: string | null;
  date?: string | null;
}

type Step = Omit<InvestProcessStep, 'status' | 'statusText'>;

/** What the lists and details of reviewed records need to know of a kind. */
export interface ReviewedKind<Reviewed extends ReviewedRecord> {
  /** Where a record has its id. */
  id: keyof Reviewed & string;
  reviewer: InvestRole;
  detail: RouteName;
  form: RouteName;
  /** Under which name the detail has the reviewer's remark, and takes a new one. */
  remark: keyof Reviewed & string;
  reviewed(record: Reviewed): Step;
  submitted(record: Reviewed): Omit<Step, 'title'>;
}

export const statusOf = ({ state }: ReviewedRecord): StepStatus =>
  String(state) === '1' ? 1 : String(state) === '2' ? 2 : 0;

/** No state at all is none that waits. */
export const isWaiting = ({ state }: ReviewedRecord) => String(state) === '0';

/** What the user can do with a record. */
export function stepFor(record: ReviewedRecord, reviewer: InvestRole, role?: InvestRole) {
  if (!isWaiting(record)) return undefined;
  return role === reviewer ? '审核' : role === 'insideUser' ? '修改' : undefined;
}

const results = ['待审核', '通过', '未通过'];

/** The way of a record, the last step first. */
export function processOf<Reviewed extends ReviewedRecord>(
  { reviewed, submitted }: ReviewedKind<Reviewed>,
  record: Reviewed,
): InvestProcessStep[] {
  const status = statusOf(record);
  return [
    { title: '销售财务(抄送)', userName: record.ccFinanceUser, status: status === 1 ? 1 : 0 },
    { ...reviewed(record), status, statusText: results[status] },
    { title: '提交', ...submitted(record), status: 1 },
  ];
}
