import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { asFile, customersOf, findCustomer } from '../../../backend/customer/customers';
import { refuse } from '../../../backend/service';
import { press, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { enter } from '../../../tests/systems';

const confirm = () => press('确认');

const customer = (id: string) => findCustomer(backend.world, id)!;
const files = () => enter('order', '/customer/files', 'u1');
const openForm = async (id?: string) =>
  startApp({
    as: 'u1',
    at: 'customerInfo',
    params: { urls: await files(), defaultData: id ? asFile(customer(id)) : {}, callback: jest.fn() },
  });

/** Writes into an input without leaving it. */
const write = async (before: string, text: string) =>
  act(async () => void fireEvent.change(screen.getByDisplayValue(before), { target: { value: text } }));

const pickPlace = async (...names: string[]) => {
  await tap('省/市/县:');
  for (const name of names) await tap(name);
};

async function fillNew(name: string, phone: string) {
  for (const text of ['类型:', '工程客户', '级别:', 'B级']) await tap(text);
  const inputs = await screen.findAllByPlaceholderText('必填');
  [name, phone, "人民路1号 & O'Neil"].forEach((text, index) =>
    fireEvent.change(inputs[index]!, { target: { value: text } }),
  );
}

test('taken names and numbers are refused however "确认" is reached, and mended ones are sent at once', async () => {
  await openForm();
  await fillNew('宁波鄞州专卖店', '+86 139 0000 0021');
  await pickPlace('海南省', '文昌市', '直辖');
  await see('文昌经济圈');
  await confirm();
  await see('客户姓名已存在！');
  await see('该客户姓名已存在!');
  await write('宁波鄞州专卖店', '文昌新店');
  await seeNot('该客户姓名已存在!');
  await confirm();
  await see('13900000021已存在！');
  await write('13900000021', '13900000777');
  backend.faults.answer('/checkRepeatPhone', refuse('服务器繁忙'));
  await confirm();
  await see('服务器繁忙');
  expect(callsTo('/addCostomerUrl')).toHaveLength(0);
  await confirm();
  await seeNot('添加客户');
  const [region] = await bodiesTo('/getEconomicRegion');
  expect(region).toMatchObject({ province: '海南省', city: '文昌市', county: '文昌市' });
  const [{ token, ...sent }] = await bodiesTo('/addCostomerUrl');
  expect(token).toBeTruthy();
  expect(sent).toEqual({
    customerDept: 101,
    handler: '周敏',
    economicRegion: '海南文昌片区',
    economicCircle: '文昌经济圈',
    customerNature: 2,
    customerType: 2,
    customerLevel: 2,
    customerName: '文昌新店',
    phone: ['13900000777'],
    province: '海南省',
    city: '文昌市',
    county: '直辖',
    addressDetail: "人民路1号 & O'Neil",
  });
  // Nobody asked twice about the same text.
  expect((await bodiesTo('/checkRepeatCustomerName')).map(({ customerName }) => customerName)).toEqual([
    '宁波鄞州专卖店',
    '文昌新店',
  ]);
});

test('an address without its region is not sent, and the region of the old one is gone', async () => {
  await openForm('k1');
  await see('杭州经济圈');
  for (let times = 0; times < 2; times += 1) backend.faults.answer('/getEconomicRegion', refuse('系统繁忙'));
  await pickPlace('杭州市', '舟山市', '定海区');
  await see('系统繁忙');
  await seeNot('杭州经济圈');
  await confirm();
  await see('请将资料补充完整!');
  expect(callsTo('/addCostomerUrl')).toHaveLength(0);
  await tap('加载失败，点击重试');
  await waitFor(() => expect(callsTo('/getEconomicRegion')).toHaveLength(2));
  await pickPlace('舟山市', '宁波市', '慈溪市');
  await see('宁波经济圈');
  await confirm();
  await seeNot('修改客户');
  const [sent] = await bodiesTo('/addCostomerUrl');
  expect(sent).toMatchObject({ id: 'k1', city: '宁波市', economicRegion: '浙江宁波片区' });
  // His own name and numbers are his, whatever they look like.
  expect(sent.phone).toEqual(['13800000002', '0571-88886666']);
  expect(callsTo('/checkRepeat')).toHaveLength(0);
});

test('a phone number that comes as a number can be changed, and is his own', async () => {
  customer('k2').telephoneList = [13900000021 as never];
  await openForm('k2');
  await screen.findByDisplayValue('13900000021');
  await confirm();
  await seeNot('修改客户');
  expect((await bodiesTo('/addCostomerUrl'))[0].phone).toEqual(['13900000021']);
  expect(callsTo('/checkRepeat')).toHaveLength(0);
});

test('a nature that is taken back is no longer read', async () => {
  await openForm('k1');
  await see('合作客户');
  await tapLabel('清空客户性质:');
  await see('请选择客户性质');
});

test('where the service lists no places, those of the app can be chosen', async () => {
  backend.faults.answer('/getAreaList', replyWith([]));
  await openForm();
  await pickPlace('浙江省', '宁波市', '慈溪市');
  await see('宁波经济圈');
});

test('who moves to where nobody sells yet is stored without a region', async () => {
  await openForm('k1');
  await pickPlace('杭州市', '舟山市', '定海区');
  await seeNot('杭州经济圈');
  await waitFor(() => expect(callsTo('/getEconomicRegion')).toHaveLength(1));
  await confirm();
  await seeNot('修改客户');
  const [sent] = await bodiesTo('/addCostomerUrl');
  expect(sent).toMatchObject({ city: '舟山市', economicRegion: '', economicCircle: '' });
});

test('who has no region where he lives gets that of a place each time that he is moved there', async () => {
  customer('k1').economicRegion = '';
  customer('k1').city = '舟山市';
  customer('k1').county = '定海区';
  await openForm('k1');
  await pickPlace('舟山市', '宁波市', '慈溪市');
  await see('宁波经济圈');
  await pickPlace('宁波市', '舟山市', '定海区');
  await seeNot('宁波经济圈');
  await pickPlace('舟山市', '宁波市', '慈溪市');
  await see('宁波经济圈');
  await confirm();
  await seeNot('修改客户');
  expect((await bodiesTo('/addCostomerUrl'))[0]).toMatchObject({ economicRegion: '浙江宁波片区' });
});

test('numbers in two rows and malformed ones are refused, also before there is another row', async () => {
  await openForm('k2');
  await tapLabel('添加联系电话');
  await tapLabel('添加联系电话');
  await see('请输入手机号码');
  const second = screen.getAllByPlaceholderText('必填').at(-2)!;
  fireEvent.change(second, { target: { value: '13900000021' } });
  fireEvent.blur(second);
  await see('13900000021已存在!');
  await confirm();
  await see('13900000021已存在！');
  await write('人民东路19号', '人民东路20号');
  fireEvent.change(second, { target: { value: '139' } });
  await confirm();
  await see('请输入11位手机号码!');
  await tapLabel('删除联系电话2');
  await confirm();
  await seeNot('修改客户');
  expect(callsTo('/checkRepeat')).toHaveLength(0);
});

test('a customer whose saving nobody answered is not stored twice', async () => {
  await openForm();
  await fillNew('慈溪新店', '13900000778');
  await pickPlace('浙江省', '宁波市', '慈溪市');
  await see('宁波经济圈');
  loseReplyTo('/addCostomerUrl');
  await confirm();
  await see(/网络中断/);
  await confirm();
  await tap('确定');
  await see('客户姓名已存在！');
  expect(customersOf(backend.world).filter(({ customerName }) => customerName === '慈溪新店')).toHaveLength(
    1,
  );
});

const openVisits = async (id: string) =>
  startApp({ as: 'u1', at: 'relationInfo', params: { urls: await files(), defaultData: { id } } });

test('removing the middle visit leaves the others their texts, and only a stored one is asked about', async () => {
  await openVisits('k2');
  await screen.findByDisplayValue('周敏');
  const visitors = () => screen.getAllByPlaceholderText('选填').filter((_, index) => index % 2 === 0);
  for (const name of ['二', '三']) {
    await tap('添加拜访记录');
    await act(async () => void fireEvent.change(visitors().at(-1)!, { target: { value: name } }));
  }
  await tapLabel('删除', 0);
  await confirm();
  await seeNot('关系维护信息');
  const [first] = await bodiesTo('/addRelationUrl');
  expect(first).toMatchObject([
    { customerId: 'k2', visitTime: '2026-12-18', visitWay: 2, visitUser: '周敏' },
    { customerId: 'k2', visitTime: '', visitWay: '', visitUser: '三' },
  ]);
  expect(first[1]).not.toHaveProperty('remark');
});

test('a removed visit is asked about, and a remark alone is no visit', async () => {
  await openVisits('k1');
  await screen.findByDisplayValue('刘芳');
  await tapLabel('删除', 0);
  await tap('添加拜访记录');
  await act(async () => {
    fireEvent.change(screen.getAllByPlaceholderText('选填').at(-1)!, { target: { value: '只有备注' } });
  });
  await tap('添加拜访记录');
  await see('请录入有效信息后再添加！');
  await confirm();
  await see('请录入有效的信息后再操作！');
  await tapLabel('删除');
  await confirm();
  await see('您删除了拜访记录,是否确认提交?');
  await tap('确定');
  await waitFor(() => expect(customer('k1').relations).toHaveLength(2));
});

test('visits can be entered where nothing is stored and no purposes are offered', async () => {
  backend.faults.answer('/relationDetailUrl', replyWith({ purpose_list: [], list: [] }));
  await openVisits('k1');
  await see('添加拜访记录');
});

test('visits that did not arrive are not replaced', async () => {
  backend.faults.answer('/relationDetailUrl', replyWith({ purpose_list: null, list: null }));
  await openVisits('k1');
  await see('数据格式错误');
  expect(screen.queryByText('确认')).toBeNull();
  await tap('点击刷新');
  await screen.findByDisplayValue('刘芳');
});

test('who was found without his id gets his sections by that of the search', async () => {
  const { id, ...defaultData } = asFile(customer('k3'));
  const params = { urls: await files(), customerId: id, defaultData };
  await startApp({ as: 'u1', at: 'newCusDetails', params });
  await tap('完善关系维护信息');
  await type('选填', '备注');
  await tap('日常拜访');
  await confirm();
  await see('日常拜访');
  await see('无拜访人员');
  // He has no number, so the reports would be everybody's.
  expect(screen.queryByText('客户报表中心')).toBeNull();
  expect((await bodiesTo('/addRelationUrl'))[0]).toMatchObject([{ customerId: 'k3', visitWay: 1 }]);
});

test('a deleted customer leaves the list', async () => {
  const urls = {
    queryurl: backend.world.at('/customer/files/routes'),
    tokenurl: backend.world.at('/order/token'),
  };
  await startApp({ as: 'u1', at: 'customerList', params: { urls } });
  await tapLabel('删除宁波鄞州专卖店');
  await tap('确定');
  await seeNot('宁波鄞州专卖店');
  expect(customersOf(backend.world).some(({ id }) => id === 'k2')).toBe(false);
});
