import { isDataValid } from '@/base/isDataValid';
import type { CaseUser } from '../cases/records';
import { blockTitles } from '../handling/steps';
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

/** Stand below the fields of a step. */
const people = ['next_check_user', 'cc_user'];

const titles = Object.entries<string>({
  ...blockTitles,
  baseid: '',
  basename: blockTitles.baseid,
  class_info: '质量问题',
  repair_cycle: blockTitles.processing_cycle,
}).filter(([label, name]) => name && !people.includes(label));

/** The fields of a step that say something. */
export const getLogInfo = (content: LogContent) =>
  titles.filter(([label]) => isDataValid(content[label])).map(([label, name]) => ({ label, name }));

/** Who got a copy. */
export const copiedUsers = ({ cc_user_2, cc_user }: LogContent) =>
  [cc_user_2, cc_user].find(Array.isArray)?.map(({ username, name }) => username || name) ?? [];
