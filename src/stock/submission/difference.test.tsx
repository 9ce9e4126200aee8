import { differenceOf } from './DifferenceView';

test.each([
  [{ num: '5', real_num: 3 }, '差: 2', '#FF9494'],
  [{ num: 5, real_num: '5' }, '多: 0', '#FCAB52'],
  [{ real_num: 2 }, '多: 2', '#FCAB52'],
  [{ num: '3樘', real_num: 12.7 }, '多: 9', '#FCAB52'],
  [{ num: '三', real_num: 2 }, '', '#9FB2C4'],
])('%j differ by "%s"', (quantities, words, color) =>
  expect(differenceOf(quantities)).toEqual({ words, color }),
);
