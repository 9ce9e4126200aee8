import type { CaseUser } from '../cases/records';
import type { StoredProblemDetail } from '../problems/problemDetail';

export interface Base {
  baseid: number | string;
  basename: string;
}

type Users = CaseUser[] | null;
type Texts = string[] | null;

/** What the user can choose from at a step, and what was recorded so far. Any list may be missing. */
export interface StepLoadReply {
  oldCheckInfo?: {
    detailsOfQualityProblems?: StoredProblemDetail[] | null;
    baseid?: number | string;
    start_date?: string;
    end_date?: string;
    produce_fee?: number | string;
    sell_fee?: number | string;
    estimated_loss?: number | string;
    [field: string]: unknown;
  } | null;
  chuliWayList?: Texts;
  resultList?: Texts;
  responsibilityLinkList?: Texts;
  base_info?: Base[] | null;
  /** Who may handle it next; by the way of handling where it has a number. */
  next_check_user?: Users;
  next_check_user_2?: Users;
  next_check_user_4?: Users;
  next_check_user_5?: Users;
  entrust_dept_list_2?: Texts;
  entrust_dept_list_4?: Texts;
  entrust_dept_list_5?: Texts;
  cc_user_2?: Users;
  apply_user_dept?: string;
}
