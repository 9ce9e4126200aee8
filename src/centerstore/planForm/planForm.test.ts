import type { AccessoryChangeEntry, CenterStorageProductRow } from '../records';
import {
  changeModeOf,
  onlyChanges,
  problemOfAll,
  problemOfEach,
  sharedChanges,
  withChangeType,
} from './accessoryChanges';
import { planBody, updateBody } from './planBody';
import {
  afterCustomer,
  afterDeliveryMode,
  afterRegion,
  hasOwnReceiver,
  isPhone,
  joinRegion,
  toForm,
  type PlanForm,
} from './planForm';
import { customisedStockTips } from './tips';

const start = toForm({}, []);

test.each<[from: Partial<PlanForm>, mode: string, follows: Partial<PlanForm>]>([
  [
    {
      urgency: '三日达',
      freight_department: '永康货运部',
      freight_mobile: '13800000000',
      plate_number: '浙G12345',
    },
    '自提',
    { urgency: '无', freight_department: '', freight_mobile: '', plate_number: '浙G12345' },
  ],
  [{ urgency: '无', plate_number: '浙G12345' }, '托运', { urgency: '', plate_number: '' }],
  [
    { urgency: '次日达', freight_department: '永康货运部' },
    '托运',
    { urgency: '次日达', freight_department: '永康货运部' },
  ],
  [{ urgency: '' }, '公司车配送', { urgency: '次日达' }],
  [{ urgency: '五日达' }, '小组拼车', { urgency: '无' }],
  [{ urgency: '五日达' }, '网约货车', { urgency: '五日达' }],
])('from %j to %s', (from, mode, follows) => {
  const form = { ...start, ...from };
  expect({ ...form, ...afterDeliveryMode(mode, form) }).toMatchObject(follows);
});

test('a customer fills in only what is still empty of the receiver', () => {
  const customer = {
    customerName: '余杭旗舰店',
    telephone: '13805711000',
    province: '浙江省',
    city: '杭州市',
    addressDetail: '启明路 100 号',
    receiver: '李秀英',
  };
  const form = { ...start, customer_name: '恒泰门业', receiver: '王海', address_detail: '人民路 1 号' };
  expect(afterCustomer(customer, form)).toEqual({
    customer_name: '余杭旗舰店',
    customer_phone: '13805711000',
    receiver_phone: '13805711000',
    delivery_address: '浙江省-杭州市-',
    ofCustomer: { receiver_phone: '13805711000', delivery_address: '浙江省-杭州市-' },
  });
  expect(afterCustomer({ customerName: '恒泰门业' }, start)).toMatchObject({ delivery_address: '' });
  expect(afterCustomer({ customerName: null }, start)).toMatchObject({ customer_name: '' });

  // What he filled in goes with him; what the user typed over it does not.
  const filled = { ...form, ...afterCustomer(customer, form) };
  const next = { customerName: '恒泰门业', receiver: '李四' };
  const changed = { ...filled, delivery_address: '浙江省-宁波市' };
  expect({ ...changed, ...afterCustomer(next, changed) }).toMatchObject({
    receiver: '王海',
    receiver_phone: '',
    delivery_address: '浙江省-宁波市',
  });
  expect(planBody(filled, [], { operateFrom: 'officeAdd' })).not.toHaveProperty('ofCustomer');
});

test('a stored plan has the receiver of its customer, whose street lies in his own region', () => {
  const place = { receiver: '李秀英', delivery_address: '浙江省-杭州市', address_detail: '启明路 100 号' };
  const form = toForm({ customer_name: '余杭旗舰店', ...place }, []);
  const typed = { ...form, receiver: '王海' };
  const next = { ...typed, ...afterCustomer({ customerName: '恒泰门业' }, typed) };
  expect(next).toMatchObject({ receiver: '王海', delivery_address: '', address_detail: '' });
  expect([hasOwnReceiver(form), hasOwnReceiver(next)]).toEqual([false, true]);

  expect(afterRegion('浙江省-杭州市-余杭区', form)).not.toHaveProperty('address_detail');
  expect(afterRegion('浙江省-宁波市', form)).toHaveProperty('address_detail', '');
  expect(afterRegion('浙江省-宁波市', { ...form, address_detail: '新街' })).not.toHaveProperty(
    'address_detail',
  );
});

test.each([
  ['13800000001', true],
  ['0579-87654321', true],
  ['057987654321', true],
  ['0571-8765432', true],
  ['12345', false],
  ['138000000011', false],
  ['', false],
])('%s as a phone: %s', (phone, isOne) => expect(isPhone(phone)).toBe(isOne));

test('a region is what was chosen of it, and nothing without a province', () => {
  expect(joinRegion('浙江省', '金华市', '', '')).toBe('浙江省-金华市');
  expect(joinRegion('', '', '', '')).toBe('');
});

const door = (changes?: AccessoryChangeEntry[], more: object = {}): CenterStorageProductRow => ({
  product_md5: 'door',
  order_db: 'DD1',
  suoba: '铜把',
  changeData: changes,
  ...more,
});
const fitting: CenterStorageProductRow = { product_md5: 'fitting' };
const handle = (changeType: string, name = '') => ({ type: '锁把', changeType, name });

test.each([
  [0, [door(), door([handle('标配')])]],
  [1, [door([handle('无配')]), door()]],
  [1, [door([handle('改配', '铜把')]), door([handle('改配', '黑金把手')])]],
  [2, [fitting, door([handle('无配')]), door([handle('无配')])]],
])('the doors of a plan change in mode %i', (mode, products) => expect(changeModeOf(products)).toBe(mode));

test('every replaced fitting needs a new one, told by its place among all products', () => {
  const products = [fitting, door([handle('无配')]), door([withChangeType(handle('无配'), '改配')])];
  expect(problemOfEach(products)).toBe('第3项产品的锁把新配件不能为空');
  expect(problemOfEach(products.slice(0, 2))).toBe('');
  expect(onlyChanges([fitting, door(), door([handle('无配')])]).map(({ changeData }) => changeData)).toEqual([
    undefined,
    null,
    [handle('无配')],
  ]);
});

test('all doors need one change: none is no choice for them', () => {
  expect(problemOfAll(sharedChanges([door([handle('无配')]), door()]))).toBe('请选择改配类型');
  expect(problemOfAll([handle('改配')])).toBe('锁把新配件不能为空');
  expect(problemOfAll([handle('改配', '黑金把手')])).toBe('');
});

describe('a plan as it is sent', () => {
  const form: PlanForm = {
    ...start,
    delivery_mode: '托运',
    delivery_address: '浙江省-金华市',
    isTransit: true,
    transitDeptId: '101',
  };
  const product = door([handle('无配')], {
    check_num: '12',
    sale_price: '-3',
    delivery_type: '库房备货',
    price_method: '按樘计价',
  });
  const settings = { selBase: { deptid: '201', dname: '永康基地' }, operateFrom: 'office' } as const;

  test('new', () => {
    const body = planBody(form, [product], settings);
    expect(body).toMatchObject({
      base: '201',
      delivery_mode: '托运',
      delivery_address: '浙江省-金华市',
      isTransit: 1,
      hide_customer_flag: 0,
      transitDeptId: '101',
      operateFrom: 'office',
      product: [{ product_md5: 'door', num: 12, sale_price: 0, changeData: null, price_remark: '' }],
    });
    expect(body).not.toHaveProperty('isChangePeijan');
  });

  test('changed', () => {
    const body = updateBody(planBody({ ...form, isChangePeijan: 1 }, [product], settings), 7);
    expect(body).toMatchObject({
      id: 7,
      deliveryMode: '托运',
      deliveryAddressValue: '浙江省-金华市',
      hideCustomerFlag: 0,
      product: [
        { productMd5: 'door', num: 12, amount: 12, changeData: [{ type: '锁把', changeType: '无配' }] },
      ],
    });
    expect(body).not.toHaveProperty('deliveryAddress');
  });
});

test('whose customised stock is shipped is told once for each of them', () => {
  const of = (order_dept_name: string, sales_man = '王海') => door([], { order_dept_name, sales_man });
  const products = [
    of('宁波办事处'),
    of('宁波办事处'),
    of('温州办事处', '赵刚'),
    of('杭州办事处'),
    of('永康基地'),
    of(''),
  ];
  expect(customisedStockTips(products, '杭州办事处', '永康基地')[1]!.text).toBe(
    '宁波办事处-王海\n温州办事处-赵刚',
  );
  expect(customisedStockTips([of('杭州办事处')], '杭州办事处')).toEqual([]);
});
