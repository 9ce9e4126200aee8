import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import {
  choose,
  freeButtons,
  scrollToEnd,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  type,
} from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { stockMenu } from '../../../tests/stock';

async function open(isDirect = false) {
  const mainData = await stockMenu();
  await startApp({
    as: 'u1',
    at: 'AcceptListIndex',
    params: { isDirect, mainData, searchUrls: mainData.suburl, pricingMethods: ['樘', '平方'] },
  });
  await see(isDirect ? 'CC2027100' : 'ZB2027200');
}

/** Both tabs have the same buttons. */
const press = async (text: string, tab = 0) => {
  await act(async () => void fireEvent.click(screen.getAllByText(text)[tab]!));
};

async function openGroup(text: string) {
  await press(text);
  await screen.findAllByText('编辑');
}

/** Searches among the goods; each of them has a number of its own. */
async function search(text: string) {
  await tapLabel('搜索');
  await type('输入搜索条件', text);
  await tap('搜索');
  await waitFor(() => expect(screen.getAllByText(/^数量:/)).toHaveLength(1));
}

const posts = (part: string) => callsTo(part).filter(({ method }) => method === 'POST');

test('accepted groups leave the list, and a double tap accepts them once', async () => {
  await open();
  await tapLabel('选择', 0);
  await see('已选 1');
  const release = backend.faults.hold('acceptGroups');
  await press('确认验收');
  await waitFor(() => expect(posts('acceptGroups')).toHaveLength(1));
  await press('确认验收');
  release(refuse('服务器繁忙'));
  await see('服务器繁忙');
  await see('已选 1');

  await press('确认验收');
  await see('验收成功');
  await seeNot('ZB2027200');
  expect(await bodiesTo('acceptGroups')).toEqual(
    Array(2).fill({ data: [{ invoice_number: 'ZB2027200', source_dept_name: '总部成品库' }] }),
  );
});

test('ticks outlast a lost answer, but for those of groups that were accepted', async () => {
  await open();
  await tapLabel('选择', 0);
  const lose = async (loads: number) => {
    loseReplyTo('acceptGroups');
    await press('确认验收');
    await see(/网络中断/);
    await waitFor(() => expect(callsTo('getHeadquartersList')).toHaveLength(loads));
  };
  // Nothing has reached the server.
  backend.faults.answer('acceptGroups', refuse('not for anybody'));
  await lose(2);
  await see('已选 1');
  await lose(3);
  await seeNot('ZB2027200');
  await seeNot('已选 1');
});

test('the customer of one group does not follow the next ones out of the stock', async () => {
  await open();
  await tap('经营部验收');
  const groups = await screen.findAllByText('金华经营部');
  expect(groups).toHaveLength(2);
  const tick = (row: number) => tapLabel('选择', row - 6);
  for (const rows of [[0], [1, 2]]) {
    for (const row of rows) await tick(row);
    await press('一键出库', 1);
    await tap('确定');
    await see('一键出库成功');
    await seeNot('一键出库成功');
  }
  const sent = await bodiesTo('one_click_delivery_dept_url');
  expect(sent.map(({ info }) => info.income_expend_customer)).toEqual(['陈国强', '']);
});

test('prices, the handler and ticks outlast a further page that fails, and go out with all goods', async () => {
  await open();
  await openGroup('ZB2027201');
  await press('编辑');
  await act(
    async () => void fireEvent.change(await screen.findByLabelText('销售价'), { target: { value: '888' } }),
  );
  await tap('确定');
  await see('888');
  await tap('选择经手人');
  await tap('李娟');
  await seeNot('选择经手人');
  await tap('选择仓位');
  await tap('B02');
  await tap('全选');
  await see('已选 10');

  backend.faults.answer('acceptLines', refuse('服务器繁忙'));
  await scrollToEnd(0);
  await see('服务器繁忙');
  await tap('加载失败，点击重试');
  await see('已选 20');
  await see('888');
  await tap('确认验收');
  await see('验收成功');
  const [{ data }] = await bodiesTo('acceptGoods');
  expect(data).toHaveLength(20);
  const chosen = { handled_by: '李娟', position_code: 'B02' };
  expect(data[0]).toMatchObject({ id: 'L210', sale_price: '888', accrued_freight: '', ...chosen });
  expect(data[19]).toMatchObject(chosen);
  await seeNot('888');
});

test('goods are split among customers, in parts that add up', async () => {
  await open();
  await openGroup('ZB2027201');
  await press('拆分', 4);
  const quantities = () => screen.getAllByPlaceholderText<HTMLInputElement>('数量');
  const fill = (row: number, text: string) =>
    fireEvent.change(quantities()[row]!, { target: { value: text } });
  await tapLabel('新增行');
  await tap('确定');
  await see('数量需大于0');
  fill(0, '2');
  fill(0, '2x');
  fill(1, '2');
  await tap('确定');
  await see('数量录入有误！');
  await tap('取消');
  await seeNot('拆分数量');
  expect(screen.queryByText('已拆分')).toBeNull();

  await press('拆分', 4);
  expect(quantities()).toHaveLength(1);
  await tapLabel('新增行');
  fill(0, '2');
  fill(1, '3');
  await type('销售单价', '12.');
  await tap('确定');
  await see('已拆分');
  // Fewer of them are left, as it seems.
  backend.faults.answer('acceptLines', replyWith({ list: [{ list_id: 'L2114', amount: 4 }], total: 1 }));
  await search('JH2414');
  await seeNot('已拆分');
  await tap('取消');
  await see('已拆分');
  await tap('全选');
  await tap('确认验收');
  await see('验收成功');
  const [{ data }] = await bodiesTo('acceptGoods');
  expect(data[4].quantity_split).toEqual([{ quantity: 2 }, { quantity: 3, sale_price: '12' }]);
});

test('a keeper puts away, splits and accepts a trip of 23 lines under a search', async () => {
  await open();
  await openGroup('ZB2027201');
  await choose('选择仓位', 'A02');
  await press('编辑');
  await choose('A02', 'B02');
  await tap('确定');
  await search('JH2414');
  await press('拆分');
  await tapLabel('新增行');
  for (const [row, value] of [2, 3].entries())
    fireEvent.change(screen.getAllByPlaceholderText('数量')[row]!, { target: { value } });
  await tap('确定');
  await press('保存');
  await see('保存成功');
  const [saved] = await bodiesTo('saveWarehouseAdditional');
  const positions = saved.data.map((line: { position_code: string }) => line.position_code);
  expect(positions).toEqual(['B02', ...Array(22).fill('A02')]);

  await choose('选择经手人', '李娟');
  await tap('全选');
  await tap('确认验收');
  await see('验收成功');
  await tap('取消');
  await see('李娟');
  await tap('全选');
  await scrollToEnd();
  await see('已选 20');
  await tap('确认验收');
  await waitFor(() => expect(posts('acceptGoods')).toHaveLength(2));
  const [found, others] = await bodiesTo('acceptGoods');
  const chosen = { handled_by: '李娟', position_code: 'A02' };
  expect(found.data).toMatchObject([
    { ...chosen, id: 'L2114', quantity_split: [{ quantity: 2 }, { quantity: 3 }] },
  ]);
  expect(others.data).toHaveLength(20);
  expect(others.data[0]).toMatchObject({ ...chosen, position_code: 'B02' });
  expect(others.data[19]).toMatchObject({ ...chosen, id: 'L2120' });
});

test('a position for all gives way to those of single goods once it is taken back', async () => {
  await open();
  await openGroup('ZB2027201');
  await press('编辑');
  await choose(/^[AB]0\d$/, 'B02');
  await tap('确定');
  await choose('选择仓位', 'A02');
  await choose('A02', '不指定');
  await tap('全选');
  await tap('确认验收');
  await see('验收成功');
  const [{ data }] = await bodiesTo('acceptGoods');
  expect(data[0]).toMatchObject({ id: 'L210', position_code: 'B02' });
});

const fillInDebt = async () => {
  await tap('选择客户');
  await tap('安国强');
  await tap('直销直卖');
  await tap('现款销售');
  await type('输入欠费额', '500');
  await type('输入经手人', '周敏');
};

test('goods that are sold to one customer after another owe nothing of each other', async () => {
  await open();
  await openGroup('ZB2027201');
  const sell = async (fill: () => Promise<void>) => {
    await tap(/^数量:/, 0);
    await tap('一键销售');
    await see('选择客户');
    await fill();
    await tap('确定');
    await see('一键销售成功');
    await seeNot('刷新中');
  };
  await choose('选择客户姓名', '安国强');
  await sell(fillInDebt);
  await choose('安国强', '白国强');
  await sell(() => type('输入经手人', '周敏'));
  const [first, second] = await bodiesTo('one_click_sales');
  expect(first.info).toMatchObject({ customer_id: 'C1', customer_tel: '13900001000', owe_fee: '500' });
  expect(second.info).toMatchObject({
    customer_id: 'C4',
    customer_tel: '',
    owe_fee: '',
    is_invoice: '现款销售',
  });
});

test('a refused sale is tried again with all that was chosen, and the next goods owe nothing of it', async () => {
  await open();
  await openGroup('ZB2027201');
  const sell = async (fill?: () => Promise<void>) => {
    freeButtons();
    await tap('一键销售');
    await see('选择客户');
    await fill?.();
    await tap('确定');
  };
  await tap(/^数量:/, 0);
  backend.faults.answer('one_click_sales', refuse('服务器繁忙'));
  await sell(fillInDebt);
  await see('服务器繁忙');
  loseReplyTo('one_click_sales');
  await sell();
  await see(/网络中断/);
  await seeNot('已选 1');
  await tap(/^数量:/, 0);
  await sell(async () => {
    await tap('选择客户');
    await tap('白国强');
    await type('输入经手人', '周敏');
  });
  await see('一键销售成功');
  const infos = (await bodiesTo('one_click_sales')).map(({ info }) => info);
  expect(infos[0]).toMatchObject({ customer_name: '安国强', owe_fee: '500', handled_by: '周敏' });
  expect(infos[1]).toEqual(infos[0]);
  expect(infos[2]).toMatchObject({ customer_name: '白国强', owe_fee: '' });
});

test('goods that came directly are sent all at once, also from a search', async () => {
  await open(true);
  await openGroup('CC2027104');
  await press('编辑');
  await press('选择');
  await tap('开票销售');
  await tap('确定');
  await search('JH2412');
  await press('编辑');
  fireEvent.change(await screen.findByLabelText('销售单价'), { target: { value: '999' } });
  await tap('确定');
  await press('保存销售单价');
  await see('保存成功');
  const [{ data }] = await bodiesTo('post_sales_price_url');
  expect(data).toHaveLength(13);
  expect(data[12]).toMatchObject({ record_id: 'R1812', sale_price: '999' });

  await search('JH2406');
  await press('验收入库');
  await see('请选择第5项的销售方式！');
  expect(screen.getAllByText(/^数量:/).length).toBeGreaterThan(4);
  expect(screen.queryByPlaceholderText('输入搜索条件')).toBeNull();
});

test('goods that came directly go to the customer of their group, but for those with one of their own', async () => {
  await open(true);
  await tapLabel('编辑客户', 0);
  await tap('白丽华');
  await see('白丽华');
  await openGroup('防盗门一厂');
  await tap('验收入库');
  await see('请选择第1项的销售方式！');

  await press('编辑');
  await press('选择');
  await tap('开票销售');
  await tap('确定');
  await press('编辑', 1);
  await tapLabel('客户');
  await tap('白国强');
  await tap('确定');
  await tap('验收入库');
  await see('确认是否验收?');
  await tap('确定');
  await see('验收成功');
  const [{ data }] = await bodiesTo('acceptGoods');
  expect(data.map((line: { customer_name: string }) => line.customer_name)).toEqual(['白丽华', '白国强']);
  expect(data[0].is_invoice).toBe('开票销售');
});
