import { screen } from '@testing-library/react';
import { asRecord, customersOf } from '../../../backend/customer/customers';
import { refuse } from '../../../backend/service';
import { press, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import type { CustomerRecord } from '../records';

const recordOf = (id: string) => asRecord(customersOf(backend.world).find((customer) => customer.id === id)!);

const openForm = async (rowData?: CustomerRecord) => {
  const callback = jest.fn();
  const urls = await enter('order', '/customer/manage', 'u1');
  await startApp({ as: 'u1', at: 'newCustomerAdd', params: { urls, rowData, callback } });
  return callback;
};

const openDetails = async (defaultData: CustomerRecord) => {
  const urls = await enter('order', '/customer/manage', 'u1');
  const params = { urls, defaultData, customerId: defaultData.id, auditStatus: 1 };
  await startApp({ as: 'u1', at: 'newCustomerDetails', params });
};

const confirm = () => press('确认');

test('another type keeps what it offers as well; until its lists are there nothing is lost or sent', async () => {
  await openForm(recordOf('k1'));
  await see('柘岭、云境');
  backend.faults.answer('/getCustomerParamByType', refuse('服务繁忙'));
  await tap('专卖店');
  await tap('工程客户');
  await see('服务繁忙');
  await see('临街门店');
  await confirm();
  await see('客户类型的选项未加载，请点击重试');

  await tap('临街门店');
  await seeNot('临街门店');
  await see('A级');
  await tap('请选择合作建立类型');
  await tap('招投标');
  await confirm();
  await see('修改成功');
  expect(await bodiesTo('/updateCustomerUrl')).toEqual([
    expect.objectContaining({
      id: 'k1',
      customerLevel: 1,
      businessPremises: '',
      businessEntity: '个体工商户',
      storeBrandList: ['柘岭', '云境'],
      cooperationType: '招投标',
    }),
  ]);
});

test('a stored customer keeps what an empty list would offer', async () => {
  const stored = recordOf('k1');
  const lists = {
    customerLevel: [{ label: 'A级', value: 1 }],
    businessEntity: [],
    cooperationType: [],
    cooperationMethod: [{ label: '招投标', value: '招投标' }],
  };
  backend.faults.answer('/getCustomerParamByType', replyWith(lists));
  await openForm(stored);
  await see('合作建立方式的原选项已失效，请重新选择！');
  await confirm();
  await see('修改成功');
  const { businessEntity, cooperationType } = stored;
  expect(await bodiesTo('/updateCustomerUrl')).toMatchObject([{ businessEntity, cooperationType }]);
});

test('another type leaves nothing that it has no options for', async () => {
  await openForm(recordOf('k1'));
  await see('临街门店');
  backend.faults.answer('/getCustomerParamByType', replyWith({ businessPremises: null }));
  await tap('专卖店');
  await tap('工程客户');
  await seeNot('临街门店');
  await seeNot('个体工商户');
});

test('the region is that of the newest address, and nothing is sent before the service has told it', async () => {
  await openForm(recordOf('k1'));
  backend.faults.answer('/getEconomicRegion', refuse('系统繁忙'));
  await tap('浙江省杭州市余杭区');
  await tap('杭州市');
  await tap('舟山市');
  await tap('定海区');
  await see('系统繁忙');
  await seeNot('浙江杭州片区');
  await confirm();
  await see('请将资料补充完整!');
  backend.faults.answer('/getEconomicRegion', replyWith('浙江海岛片区'));
  await tap('区域');
  await confirm();
  await see('修改成功');
  expect(await bodiesTo('/updateCustomerUrl')).toEqual([
    expect.objectContaining({ county: '定海区', economicRegion: '浙江海岛片区' }),
  ]);
});

test('a customer may live where nobody sells yet', async () => {
  await openForm({ ...recordOf('k1'), city: '舟山市', county: '定海区', economicRegion: '' });
  await confirm();
  await see('修改成功');
  expect(await bodiesTo('/updateCustomerUrl')).toMatchObject([{ city: '舟山市', economicRegion: '' }]);
});

test('a new customer begins with the usual choices, and the next one with none of his', async () => {
  const callback = await openForm();
  await see('杭州销售部');
  await see('合作客户');
  await tap('请选择级别');
  await see('请先选择客户类型');
  const choices = [
    ['请选择经手人', '刘芳'],
    ['请选择客户类型', '专卖店'],
    ['请选择级别', 'B级'],
    ['请选择行政分类', '乡镇'],
    ['请选择经营场所', '建材市场'],
  ];
  for (const [hint, option] of choices) {
    await tap(hint!);
    await tap(option!);
  }
  await tap('请选择主营品牌');
  await tap('锦宅');
  for (const name of ['请选择省市县', '江苏省', '苏州市', '昆山市']) await tap(name);
  await see('江苏苏州片区');
  await type('请输入客户姓名', "O'Neill & 陈记门业 ");
  await type('请输入手机号码', '13911112222');
  await type('请输入客户微信号', 'chenji');
  await type('请输入详细地址', '中山路1号');
  await type('无次客户,请直接填写客户名称', '陈记门业');
  await confirm();
  await see(/提交成功，请等待审核！/);
  await tap('确定');
  await see('请选择部门');
  await see('请选择客户性质');
  expect(callback).toHaveBeenCalledTimes(1);
  expect(screen.queryByDisplayValue('chenji')).toBeNull();
  expect(customersOf(backend.world)[0]).toMatchObject({
    customerName: "O'Neill & 陈记门业",
    customerDept: 101,
    handlerNo: 'g1002',
    status: 2,
    storeBrandList: ['锦宅'],
  });
});

test.each([
  [{}, ['余额明细', '业务出差管理', '入库结存', '客户报表中心']],
  [{ balanceAuthority: '2' }, ['业务出差管理', '入库结存', '客户报表中心']],
  [{ telephone: '' }, ['业务出差管理', '入库结存', '客户报表中心']],
  [{ customerNo: '' }, ['余额明细']],
])('a customer with %j leads only to figures of his own', async (changes, links) => {
  await openDetails({ ...recordOf('k1'), ...changes });
  await see('经营概况信息');
  const shown = screen.getAllByText(/^(余额明细|业务出差管理|入库结存|客户报表中心)$/);
  expect(shown.map(({ textContent }) => textContent)).toEqual(links);
});

test('a single further customer may come as a text', async () => {
  await openDetails({ ...recordOf('k1'), storeNameList: '恒泰分店' as never });
  await see('恒泰分店');
});

const fillInStore = async () => {
  await tap('完善门市库房信息');
  await tap('无库房');
  await tap('无门市');
  await confirm();
};

test('a section that was filled in from here is the one that is changed from here', async () => {
  await openDetails(recordOf('k3'));
  await fillInStore();
  await tap('门市库房信息');
  await see('无门市');
  await tap('修改');
  await tap('租用库房');
  await type('必填', '80');
  await confirm();
  await see('80');
  expect((await bodiesTo('/addMarketUrl')).map(({ id }) => id)).toEqual([undefined, 'store-k3']);
});

test('a section that was stored under an unknown id is not filled in again from here', async () => {
  await openDetails(recordOf('k3'));
  backend.faults.answer('/addMarketUrl', replyWith(null));
  await fillInStore();
  await seeNot('完善门市库房信息');
  expect(callsTo('/addMarketUrl')).toHaveLength(1);
});
