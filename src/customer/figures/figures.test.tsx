import { screen, waitFor } from '@testing-library/react';
import type { Routes } from '@/base/nav/routes';
import type { ChartProps } from '@/ui/chart/Chart';
import { refuse } from '../../../backend/service';
import { pressBack, scrollToEnd, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import { enter } from '../../../tests/systems';

jest.mock('@/ui/chart/Chart', () => ({
  __esModule: true,
  default: ({ option }: ChartProps) => JSON.stringify(option),
}));

/** The tables as those hand them on who open these screens. */
const tables = async (as: string) => {
  const urls = await enter('order', '/customer/figures', as);
  return { ...urls, tokenurl: backend.world.at('/order/token') };
};

const answer = (part: string, data: unknown) => backend.faults.answer(part, replyWith(data));

const askedFor = (part: string) => callsTo(part).map(({ url }) => new URL(url).searchParams);

const customer = '杭州余杭旗舰店';
const phone = '13800000002，0571-88886666';

test.each([
  ['his own', 'u2', 'NewBalanceDetail', {}],
  ['a customer, by type', 'u1', 'NewBalanceDetail', { fromCus: true, customer, phone, handler: '何志远' }],
  ['a customer, in the cash journal', 'u1', 'customerBalanceDetail', { customer, handler: '何志远' }],
] as const)('the balance of %s: every amount has its own sign', async (_, as, at, params) => {
  const urls = await tables(as);
  await startApp({ as, at, params: { ...params, ...(as === 'u2' ? { url: urls } : { urls }) } });
  await see('9300.50');
  await see(customer);
  for (const amount of ['+ 0.50', '- 35.00', '0', '+ 120.50', '- 1,280.00']) {
    expect((await screen.findAllByText(amount)).length).toBeGreaterThan(0);
  }
});

test('a dealer asks for himself without a number, and each type has somebody who looks after it', async () => {
  await startApp({ as: 'u2', at: 'NewBalanceDetail', params: { url: await tables('u2') } });
  await see('业务负责人：周敏');
  await tap('工程事业部');
  await see('业务负责人：刘芳');
  expect([...askedFor('yueCount')[0]!.keys()]).toEqual(['token']);
  expect(askedFor('movements').map((query) => [query.get('deptId'), query.has('phone')])).toEqual([
    ['0', false],
    ['1', false],
    ['2', false],
  ]);
});

test('a customer keeps the one who looks after him, and his number goes with every call', async () => {
  const params = { fromCus: true, customer, phone, handler: '何志远', urls: await tables('u1') };
  await startApp({ as: 'u1', at: 'NewBalanceDetail', params });
  await tap('工程事业部');
  await see('业务负责人：何志远');
  const asked = [...askedFor('yueCount'), ...askedFor('movements')];
  expect(asked.map((query) => query.get('phone'))).toEqual([phone, phone, phone, phone]);
});

test.each([
  ['NewBalanceDetail', 'yueCount', { fromCus: true, phone }],
  ['customerBalanceDetail', 'xsrbCashJournalUrl', {}],
] as const)('%s: what could not be loaded is no balance of nothing', async (at, call, params) => {
  const urls = await tables('u1');
  backend.faults.answer(call, refuse('余额服务繁忙'));
  await startApp({ as: 'u1', at, params: { ...params, customer, urls } });
  await see('余额服务繁忙');
  expect(screen.queryByText('0.00')).toBeNull();
  answer(call, null);
  await tap('点击刷新');
  await see('0.00');
  await see('暂无数据');
});

test.each([
  [
    'salesTrend',
    phone,
    '客户年度销售额趋势',
    '销售额',
    `/salesTrend/phone/${phone}/username/${customer}/token/`,
  ],
  [undefined, '', '客户利润走势', '利润', `/profitTrend/username/${customer}/token/`],
])('the trend %s has its own title, address and line', async (mark, numbers, title, name, address) => {
  const params = { mark, phone: numbers, customer, urls: await tables('u1') };
  await startApp({ as: 'u1', at: 'customerTrendChart', params });
  await see(title);
  await see('2026-12');
  expect(decodeURIComponent(callsTo('jxcCountUrl')[0]!.url)).toContain(address);
  await tap('图表');
  const { series, xAxis } = JSON.parse((await see(/"series"/)).textContent);
  expect([series[0].name, xAxis.data[0], xAxis.data.at(-1)]).toEqual([name, '2026-01', '2026-12']);
  await tap('数据');
  await see('2026-12');
});

const customerNo = 'KH20240';
const orderNo = 'DD2027030122';

test.each([
  [{ customerNo }, `customerNo=${customerNo}`, true],
  [{ customerNo, orderNo }, `customerNo=${customerNo}`, false],
  [{ orderNo }, `orderNo=${orderNo}`, false],
])('reports about %j lead to an order and back', async (subject, asked, isFromOther) => {
  const urls = { ...(await enter('order', '/order', 'u1')), ...(await tables('u1')) };
  await startApp({ as: 'u1', at: 'tableCenter', params: { ...subject, urls } });
  await tap('入库明细');
  expect(callsTo('reportMenu')[0]!.url).toContain(asked);
  expect(callsTo('reportCollect').every(({ url }) => url.includes(asked))).toBe(true);
  await tap(orderNo);
  await see('订单状态');
  await see('项次 1');
  expect(screen.queryByText('报表中心')).toBeNull();
  // Who comes from a customer has not been in the order system yet.
  expect(callsTo('/order/routes')).toHaveLength(isFromOther ? 1 : 0);
  await pressBack();
  await seeNot('订单状态');
  await see('入库明细');
});

const order = (number: number, items = 3) => ({
  dingdanh: `D${number}`,
  zmjc_amount: items,
  subitem: Array.from({ length: items }, (_, index) => ({ xiangci: `${number}.${index}`, zmjc: 1 })),
});

test('all orders unfold at once; one that is folded, and those that come later, leave the others open', async () => {
  const urls = await tables('u2');
  const orders = Array.from({ length: 20 }, (_, index) => order(index + 1, index ? 3 : 1));
  answer('queryPlanData', { list: orders, count: 21 });
  await startApp({ as: 'u2', at: 'StockInBanlance', params: { urls } });
  await see('项次1.0');
  await see('项次2.0');
  expect(screen.queryByText('项次2.1')).toBeNull();
  await tap('全部展开');
  await see('项次2.1');
  expect(screen.queryByText('更多')).toBeNull();
  await tap('收起');
  await see('全部展开');
  expect(screen.getAllByText('更多')).toHaveLength(1);
  await tap('更多');
  await see('全部收起');
  answer('queryPlanData', { list: [order(21)], count: 21 });
  await scrollToEnd();
  await see('项次21.0');
  await see('全部展开');
  await see('项次20.1');
  expect(screen.queryByText('项次21.1')).toBeNull();
  expect(askedFor('queryPlanData').map((query) => query.has('customerNo'))).toEqual([false, false]);
});

test('a trip that is handed over is open, and nothing is asked for', async () => {
  const rowData: Routes['businessTripList']['rowData'] = { customerName: customer, remark: '样品月底前到店' };
  await startApp({ as: 'u1', at: 'businessTripList', params: { rowData } });
  await see('详情');
  await see('样品月底前到店');
  expect(screen.queryByText('收起')).toBeNull();
  expect(callsTo('getTravelAudit')).toHaveLength(0);
});

test('the trips of a customer unfold', async () => {
  const params = { fromCus: true, customerNo, urls: await tables('u1') };
  await startApp({ as: 'u1', at: 'businessTripList', params });
  await see('业务出差管理');
  await waitFor(() => expect(screen.getAllByText('更多').length).toBeGreaterThan(2));
  await tap('更多');
  await see('沟通结果：');
});

test('a dealer finds his business managers without having been in the order system', async () => {
  const { managers } = backend.world.urls('/order/customerAccount');
  const params = { tokenUrl: backend.world.at('/order/token'), url: managers! };
  await startApp({ as: 'u2', at: 'HandlerManagerList', params });
  await see('周敏');
  await see('13800000001');
  expect(screen.getAllByLabelText('拨打电话')).toHaveLength(2);
});
