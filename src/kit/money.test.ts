import { money, sum, times } from './money';

test.each([
  [sum([0.1, '0.2', null, '待定', '1,280.50']), 1280.8],
  [sum([]), 0],
  [times(1.1, '3'), 3.3],
  [times('待定', 3), 0],
  [money('1.005'), '1.01'],
  [money(undefined), '0.00'],
  [money(1234.5, 0), '1235'],
])('%p is %p', (result, expected) => {
  expect(result).toBe(expected);
});
