import { act, screen, waitFor } from '@testing-library/react';
import { onEvent } from '@/base/events';
import { nav } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, tapTwice, type } from '../../../tests/app';
import { backend, replyWith } from '../../../tests/backend';
import { orderUrls, sentTo } from '../../../tests/orderSystem';
import type { FirmOrderParams } from './SelfHelpFirmOrder';

const [staff, dealer] = ['u1', 'u2'];

const address = {
  id: 7,
  province: '浙江省',
  city: '杭州市',
  address_detail: '浙江省杭州市余杭区仓前街道',
  linkman: '陈国强',
};
/** An order that holds everything the staff is asked for. */
const header = {
  oea01: 'DD2027030164',
  base: '永康基地',
  door_type: 'M9',
  address_info: address,
  handlerinfo: { dept_name: '成都办事处', dept_id: 201, handler: '何志远' },
  delivery_way: '客户自提',
  delivery_type: { delivery_type: '零担配货' },
  pre_payment_type: '定金',
  pre_payment_amount: '.5',
  order_nature: '展厅订单',
  order_catergery: '零售订单',
  projectinfo: { pj_name: '云邸' },
};
const line = { oeb01: 'DD2027030164', oeb03: 2, amount: 3, guige: '2050*960', ywy_endprice: '1200' };

const open = async (as: string, params: Partial<FirmOrderParams>) => {
  const urls = await orderUrls(as);
  await startApp({
    as,
    at: 'selfHelpFirmOrder',
    params: { urls, oeaInfo: header, orderData: [line], ...params },
  });
  await see('业务经理');
  await waitFor(async () => expect((await sentTo('gethanshuiprice')).length).toBeGreaterThan(0));
  await seeNot('价格计算中');
};

/** An order is placed by the one, a changed one and a dialog confirmed by the other. */
const submit = () => press(/^(提交订单|确定)$/);

const head = {
  customer_phone: '',
  projectInfo: { pj_name: '云邸', project_xh: '', pj_addr: '', pj_kind: '', pj_floorinfo: '' },
  second_customer: '',
  base: '永康基地',
  oea01: 'DD2027030164',
  door_type: 'M9',
  delivery_address_id: 7,
  handlerVos: { deptName: '成都办事处', customerDept: 201, handler: '何志远' },
};
const terms = {
  delivery_way: '客户自提',
  pre_payment_type: '定金',
  pre_payment_amount: '0.5',
  pay_date: '',
  delivery_type_id: 2,
  is_tax: 1,
  order_nature: '展厅订单',
  order_nature_remark: '',
  business_type: '',
  order_used: '',
  order_catergery: '零售订单',
};
/** What a new order takes from the service's list where the header names nothing. */
const offered = { business_type: '普通业务' };
const { oeb01: _, oeb03: __, ...newLine } = line;
const changed = ['orderDetailChanged', 'orderChanged'];

test.each([
  [
    'new',
    undefined,
    'order_createOrder',
    '下单成功',
    { ...head, ...terms, ...offered },
    line,
    ['orderChanged'],
  ],
  [
    'again',
    'addAgain',
    'order_createOrder',
    '下单成功',
    { ...head, ...terms, ...offered },
    newLine,
    ['orderChanged'],
  ],
  ['changed', 'edit', 'order_modifyOrder', '编辑订单成功', { ...head, ...terms }, line, changed],
  [
    'audited',
    'check',
    'order_waitconfirmordercheck',
    '审核订单成功',
    { ...head, ...terms, result: 1 },
    line,
    changed,
  ],
])('the staff sends an order that is %s', async (_, code, endpoint, told, info, product, events) => {
  const heard: string[] = [];
  const stops = (['orderChanged', 'orderDetailChanged'] as const).map((event) =>
    onEvent(event, () => heard.push(event)),
  );
  const reBack = jest.fn();
  // The kind of business may only stay open where the door type asks for none.
  const oeaInfo = code === 'edit' || code === 'check' ? { ...header, door_type: 'P2' } : header;
  await open(staff, { code, reBack, oeaInfo });
  await submit();
  await see(told);
  expect((await sentTo(endpoint))[0]).toEqual({
    data: { order_info: { ...info, door_type: oeaInfo.door_type }, order_product: [product] },
  });
  expect(heard).toEqual(events);
  expect(reBack).toHaveBeenCalledWith(1);
  stops.forEach((stop) => stop());
});

test('a dealer posts the short form, and returns to where he came from', async () => {
  const urls = await orderUrls(dealer);
  await startApp({ as: dealer, at: 'orderList', params: { url: 'http://localhost/demo/order/token' } });
  await act(async () => nav.push('receiptAddr', { urls }));
  const oeaInfo = { base: '永康基地', door_type: 'M9', address_info: address };
  await act(async () =>
    nav.push('selfHelpFirmOrder', { urls, oeaInfo, orderData: [line], fromPage: 'orderList' }),
  );
  await see('次客户');
  await submit();
  await see('请选择次客户！');
  await tap('次客户');
  await tap('余杭临平店');
  await submit();
  await see('下单成功');
  const [sent] = await sentTo('order_createOrder');
  const { projectInfo } = sent.data.order_info;
  expect(sent.data.order_info).toEqual({
    ...head,
    projectInfo: { ...projectInfo, pj_name: '' },
    handlerVos: { deptName: '杭州办事处', customerDept: 101, handler: '周敏' },
    second_customer: '余杭临平店',
    oea01: '',
  });
  expect((await sentTo('gethanshuiprice'))[0].data.order_info).toMatchObject({ delivery_way: '送货上门' });
  await waitFor(() => expect(nav.current()).toBe('orderList'));
});

test.each([
  ['another province', 'm9', '王建军', { ywy_endprice: '', component_price: '' }],
  ['the same province', 'M9', '李秀英（仓库）', { ywy_endprice: '1200' }],
  ['another province, priced alike everywhere', 'M7', '王建军', { ywy_endprice: '1200' }],
])('the prices after a move to %s', async (_, door_type, person, prices) => {
  await open(staff, { code: 'edit', oeaInfo: { ...header, door_type } });
  await tap('陈国强');
  await tap(new RegExp(person.slice(0, 3)));
  await seeNot('收货地址');
  if (!prices.ywy_endprice) {
    await see('地址区域已变更，需更新已填写的结算价');
    await submit();
    await see('计价方式');
    expect(screen.getByLabelText<HTMLInputElement>('组件销售单价(元/樘)').value).toBe('');
    await act(async () => nav.back());
    await seeNot('计价方式');
  }
  // The total is asked for with the lines as they are, and anew once they have lost their prices.
  await tap('是否含税');
  await tap('不含税');
  const totals = prices.ywy_endprice ? 2 : 3;
  await waitFor(async () => expect(await sentTo('gethanshuiprice')).toHaveLength(totals));
  expect((await sentTo('gethanshuiprice'))[1].data.order_product).toEqual([{ ...line, ...prices }]);
});

test.each([
  [staff, '项目序号有误，请重新填写！'],
  [dealer, '下单成功'],
])('%s orders for a project that the service does not know: %s', async (as, told) => {
  const handlervos = { deptName: '杭州办事处', handler: '周敏' };
  await open(as, { oeaInfo: { ...header, handlervos, second_customer: '余杭临平店' } });
  await type('请输入项目序号', 'GC999');
  await tapTwice('提交订单');
  await see('项目序号不存在，请核对');
  expect(await sentTo('order_createOrder')).toEqual([]);
  await submit();
  await see(told);
});

test('the staff orders as soon as the service has told of the project', async () => {
  await open(staff, {});
  await type('请输入项目序号', 'GC2027001');
  backend.faults.answer('getProjectInfoByNumber', refuse('查询超时'));
  await submit();
  await see('项目序号检测失败！查询超时');
  await submit();
  await waitFor(() => expect(screen.getByDisplayValue('滨江云邸二期')).toBeTruthy());
  await submit();
  await see('下单成功');
});

test('what came with the number of a project goes with it, what the user wrote stays', async () => {
  const handlervos = { deptName: '杭州办事处', handler: '周敏' };
  const projectinfo = { project_xh: 'GC2027001' };
  const oeaInfo = { ...header, handlervos, projectinfo, second_customer: '余杭临平店' };
  await open(dealer, { code: 'addAgain', oeaInfo });
  await type('如 3栋1单元', '5栋');
  await type('请输入项目序号', '');
  await submit();
  await see('下单成功');
  const [sent] = await sentTo('order_createOrder');
  const none = { project_xh: '', pj_name: '', pj_addr: '', pj_kind: '' };
  expect(sent.data.order_info.projectInfo).toEqual({ ...none, pj_floorinfo: '5栋' });
});

test('the order follows the address book', async () => {
  await open(staff, { oeaInfo: { ...header, address_info: { ...address, id: 1 } } });
  const edit = async () => {
    await tap('陈国强');
    await tapLabel('编辑', 0);
  };
  await edit();
  await tap('浙江省-杭州市-余杭区');
  for (const region of ['浙江省', '江苏省', '南京市', '玄武区']) await tap(region);
  await press('保存');
  await see('操作成功');
  await pressBack();
  await see('地址区域已变更，需更新已填写的结算价');
  await pressBack();
  await see(/^江苏省南京市玄武区/);
  await edit();
  await tap('删除');
  await see('删除成功');
  await pressBack();
  await see('请选择收货地址');
});

const pickCustomer = async (name: string) => {
  const phone = screen.getByPlaceholderText('必填');
  await act(async () => phone.focus());
  await type('必填', '');
  await tap(name);
};

const value = (title: string) => screen.getByText(title).nextElementSibling!.textContent;

test('what is offered follows the customer, what the user chose stays', async () => {
  await open(staff, { oeaInfo: { ...header, handlerinfo: undefined, order_used: '旧用途' } });
  await see('订单用途的原选项已失效，请核对');
  await tap('确定');
  await tap('客户自提');
  await tap('物流代发');
  await tap('给客户下单');
  await pickCustomer('宁波鄞州恒泰门业');
  await see('恒泰江北分店');
  await see('物流代发');
  // Nobody chose the manager: he is the customer's.
  expect(value('订货部门：')).toBe('宁波办事处');
  await tap('周敏');
  await tap('何志远（成都办事处）');
  await pickCustomer('杭州余杭旗舰店');
  await see('杭州余杭旗舰店');
  expect(value('订货部门：')).toBe('成都办事处');
  await tap('给办事处下单');
  await seeNot('杭州余杭旗舰店');
  const asked = await sentTo('order_getConfirmInfo');
  expect(asked.map(({ data }) => data.order_info.customer_phone)).toEqual([
    '',
    '13900000002',
    '13800000002',
    '',
  ]);
});

test("an order never goes out with one customer's phone and another's shop", async () => {
  await open(staff, {});
  await tap('给客户下单');
  await pickCustomer('宁波鄞州恒泰门业');
  await see('恒泰江北分店');
  await type('必填', '1390000');
  await submit();
  await see('请输入11位手机号码!');
  await type('必填', '+86 137 0000 0003');
  await submit();
  await seeNot('恒泰江北分店');
  await submit();
  await see('请选择次客户！');
  expect(await sentTo('order_createOrder')).toEqual([]);
});

test.each([
  ['placed again', 'addAgain', '', ''],
  ['changed', 'edit', '2020-05-01', '2020-06-01'],
])('dates that have passed when an order is %s', async (_, code, pay_date, jiaohuo_date) => {
  const oeaInfo = { ...header, pay_date: '2020-05-01', business_type: '普通业务' };
  await open(staff, { code, oeaInfo, orderData: [{ ...line, jiaohuo_date: '2020-06-01' }] });
  if (pay_date) {
    await see('开工日期、交货日期已过，请核对');
    await tap('确定');
  }
  await submit();
  const endpoint = code === 'edit' ? 'order_modifyOrder' : 'order_createOrder';
  await waitFor(async () =>
    expect(await sentTo(endpoint)).toMatchObject([
      { data: { order_info: { pay_date }, order_product: [{ jiaohuo_date }] } },
    ]),
  );
});

test('a refused total is asked for again with a tap', async () => {
  backend.faults.answer('gethanshuiprice', refuse('计价服务繁忙'));
  await open(staff, {});
  await tap('点击刷新');
  await see('￥4068.00');
  await seeNot('点击刷新');
});

test('a pending order is fetched first; one that is gone says so and closes', async () => {
  await open(staff, { code: 'qr', oeaInfo: { oea01: 'DD2027030160' }, orderData: undefined });
  const [asked] = await sentTo('order_getConfirmInfo');
  expect(asked.data.order_info).toEqual({ oea01: 'DD2027030160', base: '永康基地', door_type: 'M7' });
  expect(asked.data.order_product).not.toHaveLength(0);
  expect(screen.queryByText('给客户下单')).toBeNull();

  backend.faults.answer('order_orderDetail', refuse('订单已被取消'));
  const urls = await orderUrls(staff);
  await act(async () => nav.push('receiptAddr', { urls }));
  await act(async () => nav.push('selfHelpFirmOrder', { urls, code: 'qr', oeaInfo: { oea01: 'x' } }));
  await see('确认订单详情获取失败:订单已被取消');
  await submit();
  await waitFor(() => expect(nav.current()).toBe('receiptAddr'));

  // An empty one must not be sent either.
  backend.faults.answer('order_orderDetail', replyWith(null));
  await act(async () => nav.push('selfHelpFirmOrder', { urls, code: 'qr', oeaInfo: { oea01: 'y' } }));
  await see('确认订单详情获取失败');
  await submit();
  await waitFor(() => expect(nav.current()).toBe('receiptAddr'));
});
