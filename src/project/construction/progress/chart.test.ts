import { barsOf, scaleFor } from './chart';

test.each([
  { largest: 0, scale: 100 },
  { largest: '99', scale: 100 },
  { largest: 100, scale: 100 },
  { largest: '101', scale: 200 },
  { largest: 400, scale: 400 },
  { largest: 1050.5, scale: 1100 },
  { largest: null, scale: 100 },
])('an axis for $largest ends at $scale', ({ largest, scale }) => {
  expect(scaleFor(3, largest, undefined)).toBe(scale);
});

test.each([
  { finishNum: 50, contactNum: 100, installed: 125, contract: 250, place: 'in' },
  { finishNum: 2, contactNum: 100, installed: 5, contract: 250, place: 'beside' },
  { finishNum: 0, contactNum: 2, installed: 0, contract: 5, place: 'behind' },
  { finishNum: '', contactNum: 40, installed: 0, contract: 100, place: 'beside' },
  { finishNum: 12, contactNum: 10, installed: 30, contract: 25, place: 'in' },
  { finishNum: 300, contactNum: null, installed: 250, contract: 0, place: 'in' },
])('$finishNum of $contactNum', ({ finishNum, contactNum, ...bars }) => {
  expect(barsOf({ finishNum, contactNum }, 100, 250)).toEqual(bars);
});
