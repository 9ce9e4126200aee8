import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import type { SporadicCaseRow } from './records';

/** What the declarer says of a repair, in the colours that it has everywhere. */
export const verdicts = {
  已解决: { color: '#08CFD1', backgroundColor: '#CEF5F6' },
  未解决: { color: '#FCAB52', backgroundColor: '#FEEEDC' },
} as const;

export type Verdict = keyof typeof verdicts;

const waiting = { color: '#798AA5', backgroundColor: '#F4F6F9' };

/** Where a case stands. Its declarer is asked to accept the repair; everybody else waits for him to do so. */
export function getCheckButtonColor(
  { checkBeforeAcceptance, checkTime, completeTime }: SporadicCaseRow,
  isDeclarer: boolean,
) {
  const verdict = checkBeforeAcceptance as Verdict;
  if (isDataValid(checkTime) && verdicts[verdict]) return { text: verdict, ...verdicts[verdict] };
  if (!isDataValid(completeTime)) return { text: '待处理', ...waiting };
  return isDeclarer
    ? { text: '验收', color: colours.white, backgroundColor: colours.blue }
    : { text: '待评价', ...waiting };
}
