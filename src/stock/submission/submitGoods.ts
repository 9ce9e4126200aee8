import { emitEvent } from '@/base/events';
import { failure, type Outcome } from '@/base/outcome';
import type { EffectiveType, HQtrunkData, StockTypeSelection, SubmissionReply } from '../types';
import { fitsPlan } from './fitsPlan';
import type { BookingHost, SentGoods } from './Unanswered';

/** Goods on their way to the server. */
export interface Submission {
  address?: string;
  body: StockTypeSelection;
  /** Where they are compared with their shipping plan, if they are. */
  differenceUrl?: string;
}

/** Ends an action without a word: the user has decided so, or was told already. */
export const stopped = failure('');

/** Nothing goes out for a price that the user hasn't seen. */
export const pricesRenewed = '商品价格已更新，请核对后提交';

/** Goods with what a selection says of all of them. */
export function bodyOf(
  { typeName: _, classId, classType, effectiveType, ...selection }: StockTypeSelection,
  type: EffectiveType,
  data: object[],
  { operate_id, train_number }: HQtrunkData = {},
): StockTypeSelection {
  return { ...selection, type, data, ...(operate_id && { train_number }) };
}

/** Has goods booked, once the user agrees to what differs from their shipping plan. */
export async function submitGoods(
  host: BookingHost,
  submission: Submission,
  sent: SentGoods,
): Promise<Outcome<SubmissionReply | null>> {
  if (!(await fitsPlan(host, submission.body, submission.differenceUrl))) return stopped;
  host.busy.show('提交中...');
  return host.unanswered.post(submission, sent);
}

/** Tells of booked goods whoever opened the scan entry, whoever set the submission off, and the entry itself. */
export function tellBooked(...listeners: ((() => void) | undefined)[]) {
  for (const listener of listeners) listener?.();
  emitEvent('onCarNumberFinishClear');
}
