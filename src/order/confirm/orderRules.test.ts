import { RowForm } from '@/ui/form/RowForm';
import { confirmRows, type ConfirmHost } from './confirmRows';
import { modeOf } from './modes';
import {
  getStateData,
  setDefaultSelOption,
  withdrawnIn,
  type ConfirmForm,
  type OrderContext,
} from './orderForm';
import type { ConfirmHeader, ConfirmOrderInfo } from './records';

const seloption = {
  delivery_type: [{ id: 1, delivery_type: '整车发货' }],
  delivery_way: [{ delivery_way: '送货上门' }],
  pre_payment_type: [{ id: 1, pre_payment_type: '全款' }],
  ordernature: [{ id: 1, order_nature: '正常订单' }],
  business_type: [{ id: 1, business_type: '普通业务' }],
  order_catergery: [{ order_catergery: '零售订单' }],
  second_customer: ['甲店', '乙店'],
};
const handlerVos = [
  { deptName: '杭州办事处', customerDept: 101, handler: '周敏' },
  { deptName: '宁波办事处', customerDept: 102, handler: '周敏' },
];

const orderOf = (is_kefu: number | undefined, code?: string, header: ConfirmHeader = {}) => ({
  mode: modeOf(code),
  header: { door_type: 'M7', ...header },
  urls: { is_kefu } as OrderContext['urls'],
  info: { seloption } as ConfirmOrderInfo,
  usedPhone: '139',
  chosen: {},
});

describe('chosen before the user chooses', () => {
  test.each<[string, string | undefined, ConfirmHeader, ConfirmOrderInfo['seloption'], object]>([
    ['the first option', undefined, {}, {}, { delivery_way: { delivery_way: '送货上门' } }],
    ['never an order category', undefined, {}, {}, { order_catergery: undefined }],
    ['nothing new in a change', 'edit', { delivery_way: '自提' }, {}, { delivery_way: undefined }],
    [
      'what the order holds where nothing is offered',
      'check',
      {
        order_catergery: '工程订单',
        business_type: '工程业务',
        order_used: '现场安装',
        order_nature: '补单',
        is_self: 0,
        customer_phone: '139',
        second_customer: '丙店',
      },
      { order_catergery: null, business_type: [], ordernature: '' as never, second_customer: [] },
      {
        order_catergery: { order_catergery: '工程订单' },
        business_type: { business_type: '工程业务' },
        order_used: { order_used: '现场安装' },
        order_nature: { order_nature: '补单' },
        second_customer: '丙店',
      },
    ],
    [
      'no shop of another customer',
      'edit',
      { is_self: 0, customer_phone: '138', second_customer: '丙店' },
      { second_customer: [] },
      { second_customer: '' },
    ],
    ['the only second customer', undefined, {}, { second_customer: ['甲店'] }, { second_customer: '甲店' }],
    [
      'no second customer that is gone',
      undefined,
      { second_customer: '丙店' },
      { second_customer: ['甲店', '乙店'] },
      { second_customer: '' },
    ],
    [
      'the manager of the order',
      undefined,
      { handlerinfo: { handler: '周敏', dept_name: '宁波办事处' } },
      {},
      { handlerVos: handlerVos[1] },
    ],
    [
      'the first one in place of a manager who is gone',
      undefined,
      { handlerinfo: { handler: '何志远', dept_name: '宁波办事处' } },
      {},
      { handlerVos: handlerVos[0] },
    ],
    [
      'nothing to pay in advance',
      undefined,
      { pre_payment_amount: 500 },
      { pre_payment_type: [{ id: '4', pre_payment_type: '免预付' }] },
      { pre_payment_amount: '0' },
    ],
  ])('%s', (_, code, header, lists, expected) => {
    const order = orderOf(1, code, header);
    order.info = { seloption: { ...seloption, ...lists }, handlerVos };
    expect(setDefaultSelOption(getStateData(order, []), order)).toMatchObject(expected);
  });
});

test('what an order held is named where something else takes its place', () => {
  const header = { is_self: 0, customer_phone: '139', second_customer: '丙店', delivery_way: '自提' };
  const order = orderOf(1, undefined, { ...header, pre_payment_type: '全款', delivery_type: {} });
  order.info = { seloption: { ...seloption, second_customer: ['甲店'] } };
  const form = getStateData(order, []);
  expect(withdrawnIn({ ...form, ...setDefaultSelOption(form, order) }, order)).toEqual([
    '次客户',
    '发货方式',
  ]);
});

test('what was chosen for one customer is not ordered by another, who is offered nothing', () => {
  const order = orderOf(1);
  order.info = { seloption: { ...seloption, order_catergery: [] } };
  order.chosen = { order_catergery: { order_catergery: '工程订单' } };
  expect(setDefaultSelOption(getStateData(order, []), order).order_catergery).toBeUndefined();
});

test('a line that only has the price of its component is settled by that', () => {
  const { lines } = getStateData(orderOf(1), [
    { component_price: '1,280.00' },
    { component_price: '0.00' },
    { ywy_endprice: '', component_price: '' },
  ]);
  expect(lines.map(({ ywy_endprice }) => ywy_endprice)).toEqual(['1280.00', undefined, '']);
});

const problemOf = (form: ConfirmForm, order: OrderContext) => {
  const host = { order, project: { result: { checked: false } } } as ConfirmHost;
  return new RowForm(form, (values) => confirmRows(values, host)).problem;
};

const complete = {
  ...getStateData(orderOf(1), [{ ywy_endprice: '1200' }, { ywy_endprice: '980' }]),
  address: { id: 1 },
  handlerVos: { deptName: '杭州办事处', handler: '周敏' },
  pre_payment_amount: '500',
  delivery_type: { id: 1, delivery_type: '整车发货' },
  delivery_way: { delivery_way: '送货上门' },
  pre_payment_type: { id: 1, pre_payment_type: '全款' },
  order_catergery: { order_catergery: '零售订单' },
  business_type: { id: 1, business_type: '普通业务' },
  order_nature: { id: 1, order_nature: '正常订单' },
} satisfies ConfirmForm;

const wantsPrice = { id: 2, delivery_type: '零担配货', is_required: '1' };
const otherNature = { id: '4', order_nature: '其他' };

test.each<[string | undefined, Partial<ConfirmForm>, OrderContext?]>([
  [undefined, {}],
  ['请选择收货地址', { address: {}, handlerVos: {} }],
  ['请输入客户联系电话', { party: 1 }],
  ['请选择订货部门', { handlerVos: { handler: '周敏' } }],
  ['请选择次客户！', { party: 1, customer_phone: '139' }],
  ['请选择业务经理', { handlerVos: { deptName: '杭州办事处' } }],
  ['请选择发货类型', { delivery_type: undefined }],
  ['请选择发货方式', { delivery_way: undefined }],
  ['请选择预付款方式', { pre_payment_type: undefined }],
  ['请输入有效的预付款金额', { pre_payment_amount: '0.00' }],
  [undefined, { pre_payment_type: { id: '4', pre_payment_type: '免预付' }, pre_payment_amount: '0' }],
  ['请输入每项产品的结算价', { delivery_type: wantsPrice, lines: [{ ywy_endprice: 5 }, {}] }],
  ['请输入产品结算价', { delivery_type: wantsPrice, lines: [{ ywy_endprice: '0' }] }],
  [undefined, { delivery_type: wantsPrice, lines: [{}] }, orderOf(1, 'qr')],
  [
    undefined,
    { delivery_type: wantsPrice, lines: [{ ywy_endprice: 0 }], second_customer: '甲店' },
    orderOf(0),
  ],
  ['请选择订单类型', { order_catergery: undefined }],
  ['请选择业务类型', { business_type: undefined }],
  ['请选择订单性质', { order_nature: undefined }],
  ['请输入其他的备注说明', { order_nature: otherNature }],
  ['请选择订单用途', { business_type: { id: '2', business_type: '工程业务' } }],
  [undefined, { business_type: undefined, order_nature: otherNature }, orderOf(1, '', { door_type: 'P2' })],
  // Dealers are asked for little, and users of an older table for even less.
  ['请选择次客户！', { delivery_type: undefined }, orderOf(0)],
  [undefined, { delivery_type: undefined }, orderOf(undefined)],
  [undefined, {}, { ...orderOf(0), info: { seloption: { second_customer: [] } } }],
])('keeps an order from being sent: %s %j', (problem, change, order = orderOf(1)) => {
  expect(problemOf({ ...complete, ...change }, order)).toBe(problem);
});

test('the project information is complete where the category wants it, but for the floors', () => {
  const order = orderOf(1);
  order.info.proInfoInputs = ['pj_name', 'pj_floorinfo'].map((class_label) => ({
    class_label,
    class_name: class_label,
  }));
  const form = { ...complete, order_catergery: { order_catergery: '工程订单', is_project_required: 1 } };
  expect(problemOf(form, order)).toBe('请输入必需的工程信息');
  expect(problemOf({ ...form, projectinfo: { pj_name: '云邸' } }, order)).toBeUndefined();
});
