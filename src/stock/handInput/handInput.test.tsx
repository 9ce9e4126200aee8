import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { scrollToEnd, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { stockUrls } from '../../../tests/stock';
import type { ManualInputListParams } from './ManualInputList';

const sale = { typeName: '销售支出', oper_type: '11', sales_mode: '直销直卖', owe_fee: '20' };

async function open(params: ManualInputListParams = {}) {
  await startApp({
    as: 'u1',
    at: 'addParts',
    params: { urls: await stockUrls(), typedata: sale, ...params },
  });
  await screen.findAllByRole('checkbox');
}

const tick = async (index: number) => {
  const row = (await screen.findAllByRole('checkbox'))[index]!;
  await act(async () => void fireEvent.click(row));
};

test('what is ticked outlasts searches and failures, and is posted once', async () => {
  await open();
  await tick(0);
  await tick(1);
  await see('已选 2');
  await tapLabel('加', 0);
  await tap('编辑');
  const price = await screen.findByLabelText('销售价格');
  await act(async () => void fireEvent.change(price, { target: { value: '800' } }));
  await tap('确定');

  // A text that was typed and not sent searches nothing.
  await type('请输入关键字搜索', '防火');
  await scrollToEnd();
  await type('请输入关键字搜索', 'PH103');
  await tapLabel('搜索');
  await seeNot('800');
  await see('已选 2');
  backend.faults.answer('save_manual_url', refuse('库存不足'));
  await tap('提交');
  await see('库存不足');
  await see('已选 2');
  await tap('提交');
  await see('提交成功');
  await see('已选 0');

  const [failed, body, ...others] = await bodiesTo('save_manual_url');
  expect(others).toEqual([]);
  expect(failed).toEqual(body);
  expect(callsTo('searchString=%E9')).toEqual([]);
  expect(body).toMatchObject({ type: 1, oper_type: '11', sales_mode: '直销直卖' });
  expect(body.data).toMatchObject([
    { amount: 2, sale_price: '0', allot_fee: '35', owe_fee: '20', qc_price: '60' },
    { amount: 1, sale_price: '800', accrued_taxes: '', total_sales_price: '0' },
  ]);
});

test('parts are handed back, and are marked when they are chosen again', async () => {
  const callback = jest.fn();
  const params = { type: '1', typedata: { typeName: '调拨收入', oper_type: '1' }, callback };
  await open(params);
  await tick(2);
  const amount = screen.getAllByRole('textbox').at(-1)!;
  await act(async () => void fireEvent.change(amount, { target: { value: '' } }));
  await tap('提交');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  const [[parts, total]] = callback.mock.calls;
  expect(total).toBe(1);
  expect(parts).toMatchObject([{ amount: 1, sale_price: '0', allot_fee: '0', owe_fee: '0' }]);

  cleanup();
  callback.mockClear();
  await open({ ...params, oldData: [{ ...parts[0], amount: 4, qc_price: '77' }] });
  await see('已选 1');
  await tick(0);
  const [, pieces] = screen.getAllByRole('textbox');
  await act(async () => void fireEvent.change(pieces!, { target: { value: '1.5' } }));
  await tap('提交');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  expect(callback.mock.calls).toMatchObject([[[{ amount: 4, qc_price: '77' }, { amount: 1 }], 5]]);
  expect(callsTo('save_manual_url')).toEqual([]);
});
