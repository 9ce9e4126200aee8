import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import type { MediaItem } from '@/ui/media/mediaItem';
import type { CaseUser } from '../cases/records';
import { noEvidence, type Evidence } from '../evidence/evidence';
import { totalOf } from '../numbers';
import { emptyDetail, formatDefaultTypes, type RepairCosts } from '../problems/problemDetail';
import type { FaultTypes } from '../problems/ProblemDetails';
import { unrated, type RatingValues } from '../Ratings';
import type { Base, StepLoadReply } from './StepLoadReply';

/** Those who get a copy of a step. */
export const copySlots = ['cc_user_2_1', 'cc_user_2_2', 'cc_user_2_3'] as const;
type Copies = Partial<Record<(typeof copySlots)[number], CaseUser>>;

/** Whatever a step of handling can ask for. */
export interface Handling extends FaultTypes, Evidence, RatingValues, RepairCosts, Copies {
  result?: string;
  remark?: string;
  chuli_way?: string;
  other_chuli?: string;
  /** The last way of handling that brought people of its own for the next step. */
  wayOfHandlers?: string;
  next_check_user?: CaseUser;
  entrust_dept?: string;
  receiveBase?: Base;
  responsibility_link?: string;
  responsibility_link_dept?: string;
  responsibilityLinkDept?: string[];
  start_date?: string;
  end_date?: string;
  actual_fix_num?: string;
  estimated_loss?: string;
  /** Shares of the cost: what is entered now, and the total with what was entered before. */
  produce_fee?: string;
  sell_fee?: string;
  total_produce_fee?: string;
  total_sell_fee?: string;
  otherRemark?: string;
  scene_attachment: MediaItem[];
}

export const noHandling: Handling = {
  ...noEvidence,
  ...unrated,
  faultTypes: [emptyDetail],
  scene_attachment: [],
};

type Recorded = NonNullable<StepLoadReply['oldCheckInfo']>;

/** What a second feedback says stands in place of the first. */
export const newest = (recorded: Recorded): Recorded =>
  Object.fromEntries(Object.entries(recorded).map(([name, value]) => [name.split('second_').at(-1)!, value]));

/** Inputs hold texts, also where the service sends numbers. */
const asTexts = (values: object) =>
  Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => isDataValid(value))
      .map(([name, value]) => [name, typeof value === 'number' ? String(value) : value]),
  );

/** What was refused has been corrected since, and is judged anew. */
function withoutRefusal(recorded: Recorded): Recorded {
  const { result, remark, next_check_user, ...entered } = recorded;
  return result === '不同意' ? entered : recorded;
}

/** What a step begins with: what was recorded for it so far. */
export function formatDefaultLabel({ oldCheckInfo, base_info }: StepLoadReply): Partial<Handling> {
  if (!oldCheckInfo) return {};
  const { detailsOfQualityProblems, maintenance_costs, cc_user_2, ...recorded } = withoutRefusal(
    newest(oldCheckInfo),
  );
  const copied = (cc_user_2 ?? []) as CaseUser[];
  return {
    ...asTexts({ ...(maintenance_costs as RepairCosts), ...recorded }),
    ...Object.fromEntries(copySlots.map((slot, index) => [slot, copied[index]])),
    faultTypes: formatDefaultTypes(detailsOfQualityProblems),
    wayOfHandlers: recorded.chuli_way as string,
    receiveBase: listOf(base_info).find(({ baseid }) => String(baseid) === String(recorded.baseid)),
  };
}

/** What the steps enter of the cost, and the totals that they add it to. */
export const shareTotals = { produce_fee: 'total_produce_fee', sell_fee: 'total_sell_fee' } as const;
export type Share = keyof typeof shareTotals;

/** A step that goes on with earlier shares begins with them as totals, and enters nothing yet. */
export function withEarlierShares(begun: Partial<Handling>): Partial<Handling> {
  const { produce_fee, sell_fee } = begun;
  return {
    total_produce_fee: totalOf([produce_fee]),
    total_sell_fee: totalOf([sell_fee]),
    ...begun,
    produce_fee: '',
    sell_fee: '',
  };
}
