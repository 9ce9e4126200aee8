import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { see, startApp, tap, tapTwice } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { urls } from './urls';

const open = async () => {
  await startApp({ as: 'u1', at: 'freightTable', params: { urls } });
  await see('YD20240301');
};

/** The boxes in front of the rows, then that of "全选". */
const boxes = () => screen.getAllByRole('checkbox');
const tick = (row: number) => act(async () => void fireEvent.click(boxes()[row]!));
const inputs = () => screen.getAllByPlaceholderText('请输入实付') as HTMLInputElement[];
const pay = (row: number, sum: string) =>
  act(async () => void fireEvent.change(inputs()[row]!, { target: { value: sum } }));

test('ticks and filled-in cells outlive a reload, and go out together', async () => {
  await open();
  await tick(0);
  await pay(1, '99');
  await tick(1);
  await see(/已选 2/);
  backend.faults.answer('/payFreights', refuse('余额不足'));
  await tap('付款');
  await see('余额不足');
  await see(/已选 2/);

  await tapTwice('付款');
  await see('付款成功');
  await waitFor(() => expect(callsTo('/freights')).toHaveLength(3));
  await see(/已选 0/);
  const [, sent] = await bodiesTo('/payFreights');
  expect(callsTo('/payFreights')).toHaveLength(2);
  expect(sent.data).toEqual([
    { code: 'YD20240301', paid: 180 },
    { code: 'YD20240302', paid: '99' },
  ]);
});
