import type { Orientation } from './orientation';

const landscape = window.matchMedia?.('(orientation: landscape)');
const current = (): Orientation => (landscape?.matches ? 'LANDSCAPE' : 'PORTRAIT');

export const getOrientation = async () => current();

export function onOrientation(listener: (orientation: Orientation) => void) {
  const changed = () => listener(current());
  landscape?.addEventListener('change', changed);
  return () => landscape?.removeEventListener('change', changed);
}

/** The phone around the page turns it; a real phone's browser only turns a page that fills the screen. */
export async function turnTo(orientation: Orientation) {
  window.parent.postMessage(orientation.toLowerCase(), window.location.origin);
}

/** A browser's page does so by itself. */
export async function turnFreely() {}
