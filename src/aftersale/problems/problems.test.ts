import { getAccidentLevel, getOlderAccidentLevel } from './accidentLevel';
import { checkFaultTypes, declarationChecks } from './detailChecks';
import {
  emptyDetail,
  formatDefaultTypes,
  getSelFaultTypes,
  type QualityProblemDetail,
} from './problemDetail';
import { declaredQuantities, quantityProblem } from './quantityRules';

const orderOf = (order_count?: number | string) => ({ orderNum: `DD${order_count}`, order_count });

/** A problem that lacks nothing. */
const detail = (changes: Partial<QualityProblemDetail> = {}): QualityProblemDetail => ({
  selText: '外观问题-门扇-划伤',
  selectOrderList: [orderOf(8)],
  product_type: '防火门',
  apply_amount: '5',
  ...changes,
});

test.each([
  ['集采工程', 2999.9, '轻度'],
  ['集采工程', '3000', '中度'],
  ['招商工程', 10000, '重大'],
  ['招商工程', 50000, '特大'],
  ['渠道零售', 99, '轻度'],
  ['渠道零售', 800, '特大'],
  ['工程配套产品', 1000, '中度'],
  // What the table does not name is graded like 渠道直发.
  ['出口', 0, '轻度'],
  ['出口', 30000, '特大'],
  ['渠道直发', '', '无'],
])('%s: a loss of %p is %s', (business, loss, level) => expect(getAccidentLevel(loss, business)).toBe(level));

test.each([
  ['', '无'],
  ['12.9', '轻度'],
  [999, '轻度'],
  [1000, '中度'],
  [3000, '重度'],
  [5000, '重大'],
  [50000, '特大'],
])('on the older form a loss of %p is %s', (loss, level) => expect(getOlderAccidentLevel(loss)).toBe(level));

test.each<[string, Partial<QualityProblemDetail>, string | undefined, string?]>([
  ['nothing', {}, undefined],
  ['the problem', { selText: '', apply_amount: '' }, '请选择“质量问题明细2”-质量问题！'],
  ['an order', { selectOrderList: [], product_type: '' }, '请选择”质量问题明细2“-订单号！'],
  ['no order for retail', { selectOrderList: [] }, undefined, '渠道零售'],
  ['the quantity', { apply_amount: '', product_type: '' }, '请输入“质量问题明细2”-对应问题申报数量！'],
  ['a whole quantity', { apply_amount: '1.5' }, '输入的申报数量不符合规范,只能输入数字!'],
  ['a kind of product', { product_type: '' }, '请选择“质量问题明细2”-产品类别！'],
  ['which key product', { product_type: '重点产品' }, '请选择“质量问题明细2”-重点产品详情！'],
  [
    'no more than ordered',
    { apply_amount: '9' },
    '“质量问题明细2”-对应问题申报数量不能大于订单数！',
    '渠道零售',
  ],
  ['any number of an order without one', { selectOrderList: [orderOf()], apply_amount: '99' }, undefined],
])('a problem needs %s', (_, changes, text, business = '集采工程') => {
  const found = checkFaultTypes([detail(), detail(changes)], declarationChecks(business));
  expect(found?.text).toBe(text);
});

test.each<[string, number, Partial<QualityProblemDetail>[], string, string?]>([
  ['fits', 5, [{}], ''],
  ['is more than ordered', 9, [{}], '申报总量不能大于订单数量总和'],
  ['is not that of its only problem', 6, [{}], '仅申报一个质量问题时，申报总量必须等于对应明细问题申报数量'],
  [
    'is less than the largest problem',
    6,
    [{ apply_amount: '3' }, { apply_amount: '7' }],
    '申报总数必须大于等于其中单个最大数量质量问题的数量',
  ],
  [
    'fits, but its problems exceed the orders',
    8,
    [{ apply_amount: '3', selectOrderList: [orderOf()] }, { apply_amount: '7' }],
    '申报总量不能大于订单对应的申报数量总和',
  ],
  ['is free of orders for retail', 5, [{ selectOrderList: [] }], '', '渠道零售'],
])('a total that %s', (_, total, details, text, business = '集采工程') =>
  expect(quantityProblem(total, details.map(detail), business, declaredQuantities)).toBe(text),
);

test('a stored problem comes back as it was sent', () => {
  const stored = {
    appearance_class: '外观问题',
    product_position: '门扇',
    standard_name: '划伤',
    description: '下沿',
    product_type: '重点产品-电子锁-指纹锁',
    apply_amount: '2',
    order_info: [orderOf(8)],
  };
  const [restored] = formatDefaultTypes([stored, null]);
  expect(restored).toMatchObject({
    selText: '外观问题-门扇-划伤',
    selData: { name: '外观问题', subitem: { name: '门扇', subitem: { name: '划伤' } } },
    product_type: '重点产品',
    selKeyProductTypeText: '电子锁-指纹锁',
    selKeyProductTypeData: { name: '电子锁', subItem: { name: '指纹锁' } },
  });
  expect(getSelFaultTypes([restored!, emptyDetail])).toEqual([stored]);
  expect(formatDefaultTypes(null)).toEqual([emptyDetail]);
});

test('a stored problem that names no kind of product and no description can be sent again', () => {
  const stored = { appearance_class: '外观问题', description: null, product_type: null, apply_amount: 2 };
  expect(getSelFaultTypes(formatDefaultTypes([stored]))).toEqual([
    expect.objectContaining({ description: '', product_type: '', apply_amount: '2' }),
  ]);
});
