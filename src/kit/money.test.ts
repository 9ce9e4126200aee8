import { money, sum, times, wholeNumber } from './money';

test.each([
  [sum([0.1, '0.2', null, '待定', '1,280.50', ' 12 ']), 1292.8],
  [sum([]), 0],
  [times(1.1, '3'), 3.3],
  [times('待定', 3), 0],
  [money('1.005'), '1.01'],
  [money(undefined), '0.00'],
  [money(1234.5, 0), '1235'],
])('%p is %p', (result, expected) => {
  expect(result).toBe(expected);
});

test.each([
  ['1,280', 1280],
  ['12樘', 12],
  ['20.00', 20],
  [3.9, 3],
  ['-0.5', 0],
  ['共12樘', 0],
  ['', 0],
  [null, 0],
])('%j are %j pieces', (quantity, pieces) => expect(wholeNumber(quantity)).toBe(pieces));
