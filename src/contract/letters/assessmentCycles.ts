import { Format } from '@/base/constStr';
import { addOneDay, addOneYear, subtractOneDay } from '@/base/tools/days';

/** An agent's sales are assessed in three periods: first and last day of each. */
export const noCycles = {
  agencySalesCycle1: '',
  agencySalesCycle2: '',
  agencySalesCycle3: '',
  agencySalesCycle4: '',
  agencySalesCycle5: '',
  agencySalesCycle6: '',
};

export type Cycles = typeof noCycles;

/** The year that begins the day after. */
function yearAfter(end: string) {
  const start = addOneDay(end);
  return [start, subtractOneDay(addOneYear(start))].map((date) => Format(date, 'yyyy-MM-dd'));
}

/** The end of the first period brings the other two. */
export function laterCycles(end?: string): Partial<Cycles> {
  if (!end) return {};
  const [agencySalesCycle3, agencySalesCycle4 = ''] = yearAfter(end);
  const [agencySalesCycle5, agencySalesCycle6] = yearAfter(agencySalesCycle4);
  return { agencySalesCycle3, agencySalesCycle4, agencySalesCycle5, agencySalesCycle6 };
}
