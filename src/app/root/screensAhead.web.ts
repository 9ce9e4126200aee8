import { onEvent } from '@/base/events';

/** Once the home is there all other screens follow in one file, so that the next tap needn't wait for it. */
export function fetchScreens() {
  const end = onEvent('homeDrawn', () => {
    end();
    // What the home itself still loads and measures goes first.
    setTimeout(() => void import('../screens').catch(() => undefined), 1000);
  });
}
