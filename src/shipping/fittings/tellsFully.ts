import type { Holder } from '@/ui/Holder';

/** Longer ones don't stay long enough to be read. */
const longest = 15;

/** The `failed` of an action: a long refusal waits in a dialog until the user has read it. */
export const tellsFully = (screen: Pick<Holder, 'inform'>) => (refusal: string) => {
  if (refusal.length <= longest) return refusal;
  void screen.inform({ title: '', text: refusal });
  return '';
};
