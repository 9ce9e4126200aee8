import type { StockTypeClass, StockTypeSelection } from '../types';
import {
  lacksTripNumber,
  problemOf,
  resetSelection,
  startSelection,
  withCounterpart,
  withDelivery,
  withKind,
  withPlan,
  withPlanNumber,
  withSale,
  withVehicle,
} from './selectionRules';

const truck = {
  method_name: '配送车',
  delivery_type: ['整车', '拼车'],
  delivery_detail: ['送货上门'],
  route_plan_must: '1',
  car_number_must: [6],
};
const pickUp = { method_name: '自提车', delivery_type: ['客户自提'] };
const income: StockTypeClass = {
  classtype: '收支',
  follow: [
    { typename: '调拨收入', intype: '1' },
    { typename: '报废支出', intype: '12' },
  ],
  deliveryMethod: [truck, pickUp],
  car_number_add: ['是', '否', '无'],
  scrapExpensesDrop: ['运输损坏'],
};
const sale: StockTypeClass = {
  classtype: '销售',
  follow: [{ typename: '销售支出', intype: '11' }],
  salesRelation: [
    { salesModel: '直销直卖', salesMethod: [{ methodName: '现款', deliveryMethod: ['自提'] }] },
    { salesModel: '半销半卖', salesMethod: [{ methodName: '代销', deliveryMethod: ['送货'] }] },
  ],
};

const department = { customer_name: '杭州经营部', customer_id: 'BM3', customer_type: 2, dept_id: '103' };

test.each<[string, StockTypeSelection, StockTypeSelection]>([
  ['of another class', { classId: 1, typeName: '销售支出' }, { typeName: '调拨收入', oper_type: 1 }],
  ['without a class', { typeName: '销售支出' }, { typeName: '调拨收入', car_number_add: '否' }],
  ['of the first class, which is empty', { classId: '', typeName: '其他收入' }, { typeName: '其他收入' }],
  ['with a department', { classId: 0, ...department }, department],
  ['with a customer', { classId: 0, ...department, customer_type: 1 }, { customer_id: 'BM3', dept_id: '' }],
  [
    'with a delivery that is offered',
    { classId: 0, delivery_mode: '配送车', delivery_type: '拼车', delivery_detail: '自取' },
    { delivery_mode: '配送车', delivery_type: '拼车', delivery_detail: '' },
  ],
  [
    'with a delivery that is not',
    { classId: 0, delivery_mode: '火车', delivery_type: '拼车' },
    { delivery_type: '' },
  ],
])('a page begins with a selection %s', (_, selected, expected) => {
  const data = startSelection(income, 0, selected);
  expect(data).toMatchObject(expected);
  expect(data.delivery_mode).not.toBe('火车');
});

test('goods that have a counterpart already keep it, and a sale is handled by the user', () => {
  const start = startSelection(sale, 1, { classId: 1 }, { fromDiaoboPage: true, defaultHandleBy: '周敏' });
  expect(start).toMatchObject({ handled_by: '周敏', owe_fee: '' });
  expect(start).not.toHaveProperty('customer_name');
  expect(start).not.toHaveProperty('effectiveType');
});

const planned = { ...department, customer_tel: '139', planNumber: 'JH1', incomeExpendCustomer: '西湖门店' };

test.each([
  [
    'the same one keeps the plan',
    { customer_name: '杭州经营部', customer_type: 2, customer_id: 'BM3', dept_id: '103' } as const,
    { planNumber: 'JH1', incomeExpendCustomer: '西湖门店', customer_tel: '' },
  ],
  [
    'a free text has no ids of the last one',
    { customer_name: '展会', customer_type: 3 } as const,
    {
      customer_name: '展会',
      customer_id: '',
      dept_id: '',
      customer_tel: '',
      planNumber: '',
      incomeExpendCustomer: '',
    },
  ],
])('counterpart: %s', (_, pick, expected) => {
  expect(withCounterpart(planned, pick)).toMatchObject(expected);
});

test('an end customer without a plan stays with another department', () => {
  const pick = { customer_name: '宁波经营部', customer_type: 2 } as const;
  const moved = withCounterpart({ ...planned, planNumber: '' }, pick);
  expect(moved.incomeExpendCustomer).toBe('西湖门店');
});

test('what follows from a choice goes with it', () => {
  const scrapped = withKind(income, { ...department, oper_type: 1 }, income.follow![1]!);
  expect(scrapped).toMatchObject({ oper_type: '12', customer_name: '', customer_id: '', dept_id: '' });

  const delivered = {
    delivery_mode: '无',
    delivery_type: '整车',
    delivery_detail: '送货上门',
    route_plan: '永康-杭州',
  };
  expect(withDelivery(delivered, truck)).toMatchObject({ delivery_type: '', route_plan: '永康-杭州' });
  expect(withDelivery(delivered, pickUp)).toMatchObject({ delivery_mode: '自提车', route_plan: '' });

  const sold = { sales_mode: '直销直卖', is_invoice: '现款', deliver_method: '自提' };
  expect(withSale(sale, sold, { sales_mode: '半销半卖' })).toMatchObject({
    is_invoice: '',
    deliver_method: '',
  });
  expect(withSale(sale, sold, { is_invoice: '现款' })).toEqual(sold);
});

test('a new trip lacks its number until the server gives one, an earlier trip brings it along', () => {
  const before = { car_number: 7, driver: '王海' };
  const typed = withVehicle({ ...before, car_number_add: '是' }, null, '浙G1');
  expect(typed).toMatchObject({ vehicle: '浙G1', car_number: '', driver: '' });
  expect(lacksTripNumber(typed)).toBe(true);

  const trip = { vehicle: '浙G2', driver: '李娟', carNumber: 3 };
  const earlier = withVehicle({ ...before, car_number_add: '否' }, trip, '浙G2');
  expect(earlier).toMatchObject({ vehicle: '浙G2', car_number: 3, driver: '李娟' });
  expect(lacksTripNumber(earlier)).toBe(false);
});

test('a plan says where goods go, and who fetches them', () => {
  const plan = {
    dept_name: '杭州经营部',
    dept_id: '103',
    customer_name: '西湖门店',
    delivery_mode: '客户自提',
  };
  const selection = {
    customer_name: '展会',
    customer_id: 'x',
    delivery_mode: '配送车',
    delivery_type: '整车',
  };
  expect(withPlan(income, selection, plan)).toMatchObject({
    customer_name: '杭州经营部',
    customer_type: 2,
    customer_id: '',
    dept_id: '103',
    incomeExpendCustomer: '西湖门店',
    delivery_mode: '自提车',
    delivery_type: '',
  });
  const fetched = withPlan(income, { ...selection, planNumber: 'JH1' }, plan);
  expect(withPlanNumber(fetched, 'JH2', plan)).toMatchObject({
    customer_name: '',
    dept_id: '',
    incomeExpendCustomer: '',
    delivery_mode: '',
  });
  const withoutPickUp = { ...income, deliveryMethod: [truck] };
  expect(withPlan(withoutPickUp, selection, plan)).toMatchObject({
    delivery_mode: '配送车',
    delivery_type: '整车',
  });
});

test.each<[string | false, StockTypeClass, StockTypeSelection, boolean?]>([
  ['请选择销售方式', sale, { handled_by: '周敏' }],
  ['请输入经手人', sale, { is_invoice: '现款' }],
  [false, sale, { is_invoice: '现款', handled_by: '周敏' }],
  ['请输入或选择车辆！', income, { car_number_add: '是' }],
  ['请填写车辆信息', income, { car_number_add: '否', delivery_mode: '配送车', oper_type: '6' }],
  [false, income, { car_number_add: '否', delivery_mode: '配送车', oper_type: '1' }],
  [false, income, { car_number_add: '是', vehicle: '浙G1' }],
  ['请选择部门', income, { oper_type: '1' }, true],
  [false, income, { oper_type: '12' }, true],
])('%s', (problem, type, selection, isBaseStore = false) => {
  expect(problemOf(type, selection, isBaseStore)).toBe(problem);
});

test('a reset takes back how goods travel, not what they are', () => {
  const selection = {
    ...department,
    effectiveType: 0,
    car_number_add: '是',
    vehicle: '浙G1',
    planNumber: 'JH1',
  };
  expect(resetSelection(income, selection)).toEqual({
    ...selection,
    effectiveType: 1,
    car_number_add: '否',
    vehicle: null,
  });
});
