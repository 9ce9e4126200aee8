import { wholeNumber } from '@/kit/money';

/** How far an order has come: the numbers and colours of its charts. */

export const stageColours = {
  ordered: '#E8E8E8',
  started: '#FFA74A',
  finished: '#10DBDD',
  loaded: '#58A0FF',
  balance: '#FF5400',
};

const stateColours: Record<string, string> = {
  ...Object.fromEntries(['1', '2', '9', '10'].map((code) => [code, '#07B9F2'])),
  4: '#FFA74A',
  0: '#888888',
  12: '#8B00F6',
  13: '#888888',
};
const isFinished = (code: unknown) => ['5', '6'].includes(String(code));

/** On the card of an order. */
export const orderStateColor = (code: unknown) =>
  isFinished(code) ? stageColours.finished : (stateColours[String(code)] ?? '#888888');
/** On its lines, which keep their usual colour in a state that is not known. */
export const lineStateColor = (code: unknown) =>
  isFinished(code) ? stageColours.loaded : stateColours[String(code)];

export const quantityRatio = (part: unknown, total: unknown) =>
  wholeNumber(total) ? wholeNumber(part) / wholeNumber(total) : 0;

export const quantityGap = (a: unknown, b: unknown) => Math.max(0, wholeNumber(a) - wholeNumber(b));

/** The quantities of a line. */
export interface LineQuantities {
  jhlotnum?: number | string;
  instorenum?: number | string;
  outstorenum?: number | string;
  amount?: number | string;
}

/** In points, or all the room that is left, or as wide as the number in it. */
export type BarSize = number | 'fill' | 'content';

export const track = 240;
/** What a number needs. */
const room = 25;

const sizeIn = (around: number, width: number): BarSize => {
  if (!width) return 0;
  if (width === around) return 'fill';
  if (width <= room) return 'content';
  return around - width < room ? 'fill' : width;
};

/**
 * The bars of a line, each within the one before it: what is started, what of it is finished, what of that is loaded.
 * A number shows at the end of its bar unless the next one reaches as far.
 */
export function barsOf({ jhlotnum, instorenum, outstorenum, amount }: LineQuantities) {
  const widthOf = (quantity: unknown) => Math.min(track, track * quantityRatio(quantity, amount));
  const loaded = widthOf(outstorenum);
  const finished = Math.max(widthOf(instorenum), loaded);
  const started = Math.max(widthOf(jhlotnum), finished);
  return {
    started: { size: sizeIn(track, started), hasNumber: started > finished },
    finished: { size: sizeIn(started, finished), hasNumber: finished > loaded },
    loaded: { size: sizeIn(finished, loaded), hasNumber: true },
    /** Something is not started yet. */
    isOpen: started < track,
  };
}
