import type { FittingLine } from '../records';
import { addedLine, problemWith, sentPlan } from './fittingRules';

const base = { value: 'B1', label: '永康基地' };
const lock: FittingLine = {
  proBaseObj: base,
  customerNo: 'K1',
  customerInfo: { telphone: '139' },
  unitPrice: '12.',
  deliveryTypeName: '锁具',
  deliveryBaseDataName: '天地锁',
  used: '客户补件',
  numbers: 2,
};

test.each<[what: string, form: FittingLine, problem: string]>([
  ['nothing', {}, '请选择数据！'],
  ['no quantity', { ...lock, numbers: 0 }, '请选择要添加的配件数量！'],
  ['no category', { ...lock, deliveryTypeName: undefined }, '请选择配件类别！'],
  ['no model', { ...lock, deliveryBaseDataName: undefined }, '请选择配件型号！'],
  [
    '"其他" without its name',
    { ...lock, deliveryBaseDataName: '其他', deliveryBaseDataNameOther: ' ' },
    '请输入其他型号！',
  ],
  ['no use', { ...lock, used: undefined }, '请选择配件用途！'],
  ['another base', { ...lock, proBaseObj: { value: 'B2', label: '' } }, '不允许添加不同基地的配件！'],
  ['no base', { ...lock, proBaseObj: undefined }, '不允许添加不同基地的配件！'],
  ['the same once more', { ...lock, numbers: 9 }, '已添加相同配件！'],
])('%s is refused', (_, form, problem) => {
  expect(addedLine(form, [lock])).toBe(problem);
});

test('a model that no list names is called what the user typed', () => {
  const other = { ...lock, deliveryBaseDataName: '其他', deliveryBaseDataNameOther: '旧款锁' };
  const { deliveryBaseDataNameOther: _, ...line } = other;
  expect(addedLine(other, [lock])).toEqual({ ...line, deliveryBaseDataName: '旧款锁' });
});

test('fittings are sent with the code of their base and without the address of the customer', () => {
  const { proBaseObj, customerInfo, ...line } = lock;
  expect(sentPlan([lock])).toEqual({
    proBase: 'B1',
    fromDetail: '永康基地',
    deliveryAddList: [{ ...line, unitPrice: '12', proBase: 'B1' }],
  });
  expect(sentPlan([lock], { comesBack: true }).deliveryAddList[0]).toMatchObject({ proBaseObj });
  expect(problemWith([lock, { ...lock, proBaseObj: undefined }])).toBe('存在没有基地的数据，请删除重新选择');
});
