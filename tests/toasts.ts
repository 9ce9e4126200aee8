import { screen, within } from '@testing-library/react';

const toast = '[aria-live=polite]';
const seen = new WeakSet<Element>();
/** On a busy machine a toast may be gone before the test looks for it. */
let missed: HTMLElement[] = [];

new MutationObserver((changes) => {
  for (const { removedNodes } of changes) {
    for (const node of removedNodes) {
      const gone = node instanceof HTMLElement && node.querySelector<HTMLElement>(toast);
      if (gone && !seen.has(gone)) missed.push(gone);
    }
  }
}).observe(document, { childList: true, subtree: true });

/** What the user does next has toasts of its own. */
export const forgetToasts = () => void (missed = []);

/** Waits until a text shows. A toast that came and went since the last tap counts as well. */
export async function see(text: string | RegExp) {
  const late = missed.flatMap((gone) => within(gone).queryAllByText(text))[0];
  const found = late ?? (await screen.findByText(text));
  const shown = found.closest(toast);
  if (shown) seen.add(shown);
  return found;
}
