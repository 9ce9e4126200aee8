import { optionId } from '@/kit/options';
import type { Id, NamedOption } from '../records';

/** One of several that are ticked. What was stored is a mere id, also where no option has it any more. */
export type Ticked = Id | NamedOption;

export const idsOf = (ticked: Ticked[]) => ticked.map((one) => optionId(one, { selectLabel: 'id' }));

/** The server keeps several ids or names as one text, and gets nothing where there are none. */
export const joined = (entries: (Id | undefined)[] = []) => entries.join(',') || undefined;

export function split(text?: string | null) {
  const entries = String(text ?? '')
    .split(',')
    .filter(Boolean);
  return entries.length > 0 ? entries : undefined;
}
