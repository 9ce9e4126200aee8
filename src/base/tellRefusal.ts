import type { Outcome } from './outcome';
import { tell } from './tell';

/** What has gone out, and would lie there for the next time. */
export const notCleared = '已提交的记录未能从手机清除，请勿重复提交';

/** For what is written or deleted behind the user's back: he hears it when the phone refuses. */
export async function tellRefusal(change: Promise<Outcome<unknown>>, text?: string) {
  const outcome = await change;
  if (!outcome.ok) tell(text ?? outcome.text);
  return outcome.ok;
}
