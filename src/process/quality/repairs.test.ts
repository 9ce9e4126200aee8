import { dateProblem, daysOf } from './periods';
import type { CaseOrder } from './quality';
import { repairProblem } from './repairs';

const problem = (lbProblemNum: string, ...amounts: (number | string)[]) => ({
  lbProblemNum,
  lbOrder: {
    header: [],
    data: amounts.map((orderAmount, index) => ({ orderNo: `DD${index}`, orderAmount })),
  },
});
/** A stored order may say nothing but what stands in the columns of its table. */
const bare = { lbProblemNum: '3', lbOrder: { header: [], data: [{ lbLbAmount: 2 } as CaseOrder] } };
const project = { text: '工程项目' };
const retail = { text: '渠道零售' };

const overOrdered = '维修总量不能大于订单数量总和';
const notTheOne = '仅一个质量问题时，维修总量必须等于对应明细问题维修数量';
const belowLargest = '维修总量必须大于等于其中单个最大数量质量问题维修数量';
const overDeclared = '维修总量不能大于订单对应的申报数量总和';

test.each([
  ['3', [problem('3', 2)], project, overOrdered],
  ['3', [bare], project, overOrdered],
  ['3', [problem('3', 2)], retail, ''],
  ['3', [problem('3')], undefined, ''],
  ['2', [problem('3', 5)], project, notTheOne],
  ['', [problem('3', 5)], project, notTheOne],
  ['0', [{}], project, ''],
  ['3', [problem('4', 2, '2樘'), problem('1', 1)], project, belowLargest],
  ['4', [problem('4', 2, '2樘'), problem('1', 1)], project, ''],
  ['4', [problem('4', 4), problem('1')], project, overDeclared],
  ['4', [problem('4', 4), problem('1')], retail, ''],
])('a repair of %j', (repaired, problems, nature, found) => {
  expect(repairProblem(repaired, problems, nature)).toBe(found);
});

test('a repair ends neither before it began nor in the future', () => {
  const period = { start: 'from', end: 'to' };
  const check = (key: string, date: string, values: object) =>
    dateProblem(period, key, date, values as never, '2026-12-20');
  expect(check('from', '2026-12-20', { to: '2026-12-20' })).toBeUndefined();
  expect(check('from', '2026-12-21', { to: '2026-12-20' })).toBe('处理开始日期必须小于处理完成日期');
  expect(check('to', '2026-12-17', { from: '2026-12-18' })).toBe('处理完成日期必须大于处理开始日期');
  expect(check('to', '2026-12-21', { from: '2026-12-18' })).toBe('处理完成日期必须不大于当前日期');
  expect(check('to', '2026-12-20', {})).toBeUndefined();
  expect(check('to', '2026-12-20 10:30', { from: '2026-12-20 10:30:00' })).toBeUndefined();
  expect(check('from', '2026-12-20 10:30:07', { to: '2026-12-20 10:30:01' })).toBeUndefined();
  expect(daysOf(period, { from: '2026-02-27', to: '2026-03-01' })).toBe(2);
  expect(daysOf(period, { from: '2026-02-27' })).toBeUndefined();
});
