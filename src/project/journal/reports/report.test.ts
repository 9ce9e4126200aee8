import { floorsIn, isDays, shareOf, specProblems } from './report';

test.each([
  ['3-12', '3', '12'],
  ['-1-3', '-1', '3'],
  ['-1--3', '-1', '-3'],
  ['地下室', '', ''],
])('%s leads from floor %p to %p', (measured, startFloor, endFloor) =>
  expect(floorsIn(measured)).toEqual({ startFloor, endFloor }),
);

test('a day is whole or a part of one', () => {
  expect(['1', '0.5', '0.25', '0', '0.0', '1.5', '2', ''].filter(isDays)).toEqual(['1', '0.5', '0.25']);
});

test.each([
  ['10', 4, '2.50'],
  ['10', 3, '3.33'],
  ['9', 3, '3.00'],
  ['1', 8, '0.13'],
  ['一', 2, '0'],
  ['10', 0, ''],
])('%s by %d people: %p each', (quantity, people, share) => expect(shareOf(quantity, people)).toBe(share));

const size = '第2个规格中的“规格”不符合规范！\n';
const quantity = '第2个规格中的安装数量不符合规范！\n';

test.each([
  ['100*29999', '1.00', '', ''],
  ['', '', `${size}请输入具体规格`, `${quantity}请输入安装数量`],
  ['2100x900', '0', `${size}请按规定的格式输入 高*宽`, `${quantity}必须为正整数`],
  ['1*2*3', '1.5', `${size}请按规定的格式输入 高*宽`, `${quantity}必须为正整数`],
  ['2.5*900', '1', `${size}高必须为正整数`, ''],
  ['900*', '1', `${size}宽必须为正整数`, ''],
  ['99*900', '1', `${size}高必须在100至29999范围内`, ''],
  ['900*30000', '1', `${size}宽必须在100至29999范围内`, ''],
])('a line of %p with %p of them', (guige, num, sizeProblem, quantityProblem) =>
  expect(specProblems({ guige, num }, 2)).toEqual({ size: sizeProblem, quantity: quantityProblem }),
);
