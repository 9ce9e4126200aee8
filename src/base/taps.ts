/** How quickly the second half of a double tap follows the first, in milliseconds. */
const doubleTap = 500;
/** How far it may lie from it. */
const near = 30;
/** How soon after a slide the browser calls it a click of the mouse. */
const clickAfterSlide = 50;

/**
 * Where a finger came down in the window, on the phone and in a browser. A screen reader presses without a place, and a
 * keyboard's press tells nothing at all.
 */
export interface TapPlace {
  pageX?: number;
  pageY?: number;
  clientX?: number;
  clientY?: number;
}

let last = { time: -Infinity, x: 0, y: 0 };
let isSpent = false;
let slidAt = -Infinity;

/**
 * Every tap goes through here. False for the second half of a double tap whose first half is spent: what lies under
 * the finger now is not what the user meant. `bornAt` is when the thing appeared that is tapped.
 */
export function takeTap(
  { pageX = 0, pageY = 0, clientX: x = pageX, clientY: y = pageY }: TapPlace = {},
  bornAt = -Infinity,
) {
  const time = performance.now();
  if (time - slidAt < clickAfterSlide) return false;
  const hasPlace = x !== 0 || y !== 0;
  const isSecond = hasPlace && time - last.time < doubleTap && Math.hypot(x - last.x, y - last.y) < near;
  if (isSecond && (isSpent || bornAt > last.time)) return false;
  last = { time, x, y };
  isSpent = false;
  return true;
}

/** The last tap set something off, or something opened, closed or moved under the finger. */
export const spendTap = () => void (isSpent = true);

/** The finger that is lifted has slid or held something, which was no tap on what lies under it now. */
export const endSlide = () => void (slidAt = performance.now());
