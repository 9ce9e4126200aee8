import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { PluginList } from '@/base/native/PluginList';
import { refuse } from '../../../backend/service';
import { press, scrollToEnd, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo } from '../../../tests/backend';
import { stockMenu, stockUrls } from '../../../tests/stock';
import type { ManualInputListParams } from './ManualInputList';

const sale = { typeName: '销售支出', oper_type: '11', sales_mode: '直销直卖', owe_fee: '20' };

async function open(params: ManualInputListParams = {}, as = 'u1') {
  await startApp({
    as,
    at: 'addParts',
    params: { urls: await stockUrls(), typedata: sale, ...params },
  });
  await screen.findAllByRole('checkbox');
}

const tick = async (index: number) => {
  const row = (await screen.findAllByRole('checkbox'))[index]!;
  await act(async () => void fireEvent.click(row));
};

/** Beside the scans, where the user can change what the goods are booked as. */
const openFromMenu = async () => {
  const { subitem, suburl } = await stockMenu();
  const customer = { customer_name: '安国强', customer_id: 'C1', customer_type: 1 } as const;
  const planInfo = { ...sale, ...customer, classId: 1, is_invoice: '现款销售', handled_by: '周敏' };
  await startApp({
    as: 'u1',
    at: 'invoicingindex',
    params: { mainData: { subitem, suburl }, urls: suburl, planInfo },
  });
  await tap('确定');
  await tap('手输');
};

test('what is ticked outlasts searches and failures, and is posted once', async () => {
  await open();
  await tick(0);
  await tick(1);
  await see('已选(2)');
  await tapLabel('加', 1);
  await tap('编辑');
  const price = await screen.findByLabelText('销售价格');
  await act(async () => void fireEvent.change(price, { target: { value: '800' } }));
  await tap('确定');

  // A text that was typed and not sent searches nothing.
  await type('请输入关键字搜索', '防火');
  await scrollToEnd();
  await type('请输入关键字搜索', 'PV204');
  await tapLabel('搜索');
  await seeNot('800');
  await see('已选(2)');
  backend.faults.answer('save_manual_url', refuse('库存不足'));
  await tap('提交');
  await see('库存不足');
  await see('已选(2)');
  await tap('提交');
  await see('提交成功');
  await seeNot('已选(2)');

  const [failed, body, ...others] = await bodiesTo('save_manual_url');
  expect(others).toEqual([]);
  expect(failed).toEqual(body);
  expect(callsTo('searchString=%E9')).toEqual([]);
  expect(body).toMatchObject({ type: 1, oper_type: '11', sales_mode: '直销直卖' });
  expect(body.data).toMatchObject([
    { amount: '1', sale_price: '850', allot_fee: '35', owe_fee: '20', qc_price: '560' },
    { amount: '2', sale_price: '800', accrued_taxes: '', total_sales_price: '0' },
  ]);
});

test('parts are handed back, and are marked when they are chosen again', async () => {
  const callback = jest.fn();
  const params = { type: '1', typedata: { typeName: '调拨收入', oper_type: '1' }, callback };
  await open(params);
  await tick(2);
  await act(async () => void fireEvent.change(screen.getByDisplayValue('1'), { target: { value: '' } }));
  await tap('提交');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  const [[parts, total]] = callback.mock.calls;
  expect(total).toBe(1);
  expect(parts).toMatchObject([{ amount: '1' }]);

  cleanup();
  callback.mockClear();
  await open({ ...params, oldData: [{ ...parts[0], amount: 4, qc_price: '77' }] });
  await see('已选(1)');
  await tick(0);
  await act(async () => void fireEvent.change(screen.getByDisplayValue('1'), { target: { value: '1.5' } }));
  await tap('提交');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  expect(callback.mock.calls).toMatchObject([[[{ amount: '4', qc_price: '77' }, { amount: '1' }], 5]]);
  expect(callsTo('save_manual_url')).toEqual([]);
});

test('what is ticked goes out with the prices of the way in which it is sold at last', async () => {
  await openFromMenu();
  await tick(0);
  await tap('编辑');
  const price = await screen.findByLabelText('销售价格');
  await act(async () => void fireEvent.change(price, { target: { value: '800' } }));
  await tap('确定');
  const [first] = callsTo('get_manual_url');
  const reply = await (await backend.app.fetch(first!)).json();
  for (const product of reply.data.list) product.allot_fee = '99';
  backend.faults.answer('get_manual_url', refuse('服务器繁忙'));
  backend.faults.answer('get_manual_url', Response.json(reply));
  await tap('销售支出');
  await tap('半销半卖');
  await tap('代销');
  await tap('确定');
  await screen.findAllByText('99');
  await tap('提交');
  await see('提交成功');
  const [{ data }] = await bodiesTo('save_manual_url');
  expect(data).toMatchObject([{ sales_mode: '半销半卖', allot_fee: '99', sale_price: '800' }]);
});

test('nobody ticks valid goods while the invalid ones are on their way', async () => {
  await openFromMenu();
  const release = backend.faults.hold('get_manual_url');
  await tap('销售支出');
  await tap('无效数据');
  await tap('确定');
  await see('查询中…');
  release();
  await seeNot('查询中…');
});

test('goods that may have been booked are not booked again unasked', async () => {
  await open();
  await tick(0);
  loseReplyTo('save_manual_url');
  await tap('提交');
  await see(/网络中断/);
  await waitFor(() => expect(callsTo('get_manual_url')).toHaveLength(2));
  await press('提交');
  await see(/^这些商品此前的提交没有收到答复/);

  // The app was closed, and somebody else takes over the phone.
  cleanup();
  await open({}, 'u4');
  await tick(0);
  await press('提交');
  await see(/^这些商品此前的提交没有收到答复/);
  expect(callsTo('save_manual_url')).toHaveLength(1);
});

test('a debt that may have been booked goes out with other goods only as the user says', async () => {
  await openFromMenu();
  await tick(0);
  loseReplyTo('save_manual_url');
  await tap('提交');
  await see(/网络中断/);
  await tap('扫码');
  await tap('安国强', 0);
  await tap('白国强');
  await type('请扫描条码...', 'M10010001\n');
  await see('匹配成功/1');
  loseReplyTo('scan_save_url');
  await tap('完成');
  await see('此前的提交没有收到答复，欠费额20（安国强）可能已记入。是否再次记入？');
  await tap('再次记入');
  await see(/网络中断/);
  await tap('手输');
  await tap('清空选择');
  await tick(1);
  await press('提交');
  await tap('不再记入');
  await see('提交成功');
  // What others were booked with says nothing of the first.
  await tick(0);
  await press('提交');
  await see(/^这些商品此前的提交没有收到答复/);
  await tap('取消');
  const sent = [...(await bodiesTo('scan_save_url')), ...(await bodiesTo('save_manual_url'))];
  expect(sent.map(({ owe_fee }) => owe_fee)).toEqual(['20', '20', '']);
});

test('the same goods for another customer take no debt along unasked', async () => {
  await openFromMenu();
  await tick(0);
  loseReplyTo('save_manual_url');
  await tap('提交');
  await see(/网络中断/);
  await tap('安国强', 0);
  await tap('白国强');
  await press('提交');
  await see(/^这些商品此前的提交没有收到答复/);
  await tap('确定');
  await see('此前的提交没有收到答复，欠费额20（安国强）可能已记入。是否再次记入？');
  await tap('不再记入');
  await waitFor(() => expect(callsTo('save_manual_url')).toHaveLength(2));
  expect((await bodiesTo('save_manual_url'))[1]).toMatchObject({ customer_name: '白国强', owe_fee: '' });
});

test('a barcode that is scanned here is refused aloud, and is no number of pieces', async () => {
  const said = jest.spyOn(PluginList, 'speak').mockImplementation();
  await open();
  await waitFor(() => expect(document.activeElement?.tagName).toBe('TEXTAREA'));
  await act(
    async () => void fireEvent.change(document.activeElement!, { target: { value: 'M7203000001\n' } }),
  );
  await tick(0);
  const amount = screen.getByDisplayValue<HTMLInputElement>('1');
  await act(async () => void fireEvent.change(amount, { target: { value: '7203000001' } }));
  await act(async () => void fireEvent.keyDown(amount, { key: 'Enter' }));
  expect(amount.value).toBe('1');
  expect(said.mock.calls.flat()).toEqual(Array(2).fill('这里不能扫码，请先回到扫码页面'));
  said.mockRestore();
});
