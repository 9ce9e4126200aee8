/*
 * Checks where `placeBeside` puts a pop-up on a 360 by 700 phone, one table row for each rule of
 * side, height or edge.
 */
import { placeBeside } from './place';

const phone = { left: 0, top: 24, width: 360, height: 700 };
/**
 * With the gap of 6, `row(100)` leaves 724 - 6 - 146 = 572 below it, and `row(600)` leaves 72
 * below and 570 above.
 */
const row = (top: number, left = 0) => ({ left, top, width: 100, height: 40 });
const wanted = { left: 0, width: 200, height: 300 };

test.each([
  ['below its anchor', row(100), {}, { top: 146, height: 572, justifyContent: 'flex-start' }],
  ['above, where there is more room', row(600), {}, { top: 24, height: 570, justifyContent: 'flex-end' }],
  ['below all the same when it is low enough', row(600), { height: 60 }, { top: 646, height: 72 }],
  ['above a keyboard that hides its anchor', row(900), {}, { top: 24, height: 700 }],
  ['at a height of its own', row(600), { top: 144 }, { top: 144, justifyContent: 'flex-start' }],
  ['inside the right edge', row(100), { left: 300 }, { left: 154, width: 200 }],
  ['inside the left edge', row(100), { left: -30 }, { left: 6, width: 200 }],
  ['in the middle when it is nearly as wide as the phone', row(100), { width: 352 }, { left: 4, width: 352 }],
  ['no wider than the phone', row(100), { width: 500 }, { left: 0, width: 360 }],
])('opens %s', (_, anchor, more, place) => {
  // `more` overrides `wanted`, and `toMatchObject` compares just the fields that a row names.
  expect(placeBeside(anchor, phone, { ...wanted, ...more })).toMatchObject(place);
});
