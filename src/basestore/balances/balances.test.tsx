/*
 * Runs the balance screens in the whole app against the test backend and checks the bodies and
 * queries that arrive there. The first two tests act on whole groups in the list, the last on
 * single goods in the detail. Together they cover the remembered choices, the income types that
 * are loaded again after a failure, and changed goods on their way out.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { stockMenu } from '../../../tests/stock';

/**
 * Starts at the index with the menu data of the stock, and returns once a department is on screen,
 * so that the groups can be tapped.
 */
async function open() {
  const mainData = await stockMenu();
  const { suburl: urls } = mainData;
  await startApp({ as: 'u1', at: 'BalanceAcceptIndex', params: { mainData, urls, searchUrls: urls } });
  await screen.findAllByText('金华经营部');
}

/**
 * Reads what the detail field holds at the moment, to tell the two remembered choices apart.
 */
const noted = async () => (await screen.findByPlaceholderText<HTMLTextAreaElement>('输入收支明细')).value;

test('balances are taken out or sold, and each action remembers its own choice', async () => {
  await open();
  await tapLabel('选择', 0);
  await tap('一键出库', 0);
  await tap('其他支出');
  await tap('铺货转销售');
  await type('输入收支明细', "客户退回&'");
  await tap('确定');
  await see('一键出库成功');
  await seeNot('一键出库成功');

  await tapLabel('选择', 0);
  await tap('一键销售', 0);
  await tap('确定');
  await see('请选择销售方式');
  // The detail typed for taking out must not turn up in the sale, as each action keeps its own.
  expect(await noted()).toBe('');
  await tap('直销直卖');
  await tap('现款销售');
  await type('输入经手人', '李娟');
  await tap('确定');
  await see('一键销售成功');

  await tapLabel('选择', 0);
  await tap('一键出库', 0);
  expect(await noted()).toBe("客户退回&'");
  await pressBack();

  const [out] = await bodiesTo('deliverBalance');
  const { data, ...business } = out;
  // Compares the whole rest of the body: for taking out, `balanceOf` passes on three fields, so a
  // sales method here would fail the test.
  expect(business).toEqual({
    incomeExpendDetail: "客户退回&'",
    incomeExpendType: '其他支出',
    incomeType: '铺货转销售',
    pageType: 'list',
  });
  expect(data).toMatchObject([{ sourceDeptId: '102', customerName: '陈国强' }]);
  const [sale] = await bodiesTo('sellBalance');
  expect(sale).toMatchObject({
    salesMethod: '现款销售',
    incomeExpendType: '销售支出',
    incomeType: '铺货收回',
    handledBy: '李娟',
    operType: 11,
    pageType: 'list',
  });
  // The chosen `isInvoice` travels under the name `salesMethod`, so the old key must be gone.
  for (const name of ['isInvoice', 'typeName', 'classId', 'classType']) expect(sale).not.toHaveProperty(name);
  for (const [group] of [out.data, sale.data]) expect(group).not.toHaveProperty('detailUrl');
  expect(callsTo('Balance?').map(({ url }) => new URL(url).searchParams.get('type'))).toEqual(['2', '2']);
});

test('income types that did not come are asked for again where they are needed', async () => {
  // One refusal for each of the three tabs, which leaves the next request to be answered.
  for (let tab = 0; tab < 3; tab += 1) backend.faults.answer('getIncomeType', refuse('网络超时'));
  await open();
  await see('收入类别获取失败！网络超时');
  await tapLabel('选择', 0);
  await tap('一键出库', 0);
  await see('铺货收回');
  // Three refused requests and the one made by the one-key action.
  expect(callsTo('getIncomeType')).toHaveLength(4);
});

test('goods of a balance go out with what was changed of them, under the type of their tab', async () => {
  await open();
  await tap('暂存商品');
  await tap('杭州经营部');
  await screen.findAllByText(/^数量:/);
  await tap('编辑', 0);
  fireEvent.change(await screen.findByLabelText('计提安装费'), { target: { value: '45' } });
  await tap('确定');
  await tap('选择经手人');
  await tap('李娟');
  await tap('保存');
  await see('保存成功');
  const [saved] = await bodiesTo('saveBalance');
  expect(saved.data[0]).toMatchObject({ accruedIinstallFee: '45', handledBy: '李娟', positionCode: 'A01' });
  // The click is wrapped in an async `act`, so the updates it sets off are through before the
  // count is read.
  await act(async () => void fireEvent.click(screen.getAllByRole('checkbox')[0]!));
  await see('已选 1');
  await tap('一键销售');
  await see('其他收入');
  await tap('直销直卖');
  await tap('现款销售');
  await tap('确定');
  await see('一键销售成功');

  await waitFor(async () => expect(await bodiesTo('sellBalance')).toHaveLength(1));
  const [sale] = await bodiesTo('sellBalance');
  // This tab offers income types as objects with id and name, where the first test had plain
  // strings; either form is posted as it came.
  expect(sale).toMatchObject({
    pageType: 'detail',
    sourceDept: expect.any(String),
    incomeType: { id: 1, name: '正常收入' },
    handledBy: '李娟',
    customerId: '',
    salesMethod: '现款销售',
  });
  expect(sale.data).toMatchObject([{ accruedIinstallFee: '45', handledBy: '李娟', amount: 2 }]);
  // The type follows the tab: '4' for this one, '2' for the tab of the first test.
  expect(new URL(callsTo('sellBalance')[0]!.url).searchParams.get('type')).toBe('4');
});
