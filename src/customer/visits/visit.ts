import { Choice } from '@/kit/Choice';
import type { Id } from '../records';

/** A manager's visit to a customer, who rates it afterwards. */
export interface VisitRecord {
  recordId: Id;
  jobName?: string;
  managerName?: string;
  phoneManager?: string;
  visitDate?: string;
  visitPurpose?: string;
  /** 0 to 5, in steps of a half. Nobody can give 0: it is no rating. */
  starLevel?: number;
  feedbackCustomer?: string;
  /** "已完成" once it is rated, else "未完成". */
  finished?: string;
  /** Comes with the record, and is no part of what goes back. */
  userInfo?: unknown;
}

export type Rating = Pick<VisitRecord, 'starLevel' | 'feedbackCustomer'>;

export const isFinished = ({ finished }: VisitRecord) => finished === '已完成';

/** What the user says about visits, until it is sent. Of a finished one the record counts. */
export class VisitRatings extends Choice<VisitRecord, Rating> {
  constructor() {
    super(({ recordId }) => recordId);
  }

  override editsOf(visit: VisitRecord) {
    return isFinished(visit) ? undefined : super.editsOf(visit);
  }

  /** Takes note of fresh records: a finished one has its rating, also where nobody answered when that was sent. */
  compare(visits: VisitRecord[]) {
    this.markSent(visits.filter(isFinished));
  }
}
