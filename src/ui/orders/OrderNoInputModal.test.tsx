/*
 * Walks one dialog through its rules: no new row while one is blank, no sixth row, no saving with
 * a blank, and a fresh start when it is opened again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { see, tap, type } from '../../../tests/app';
import { OrderNoInputModal } from './OrderNoInputModal';
import { LayerHost } from '../overlay/LayerHost';

test('typed orders are complete, and five at most', async () => {
  const modal = createRef<OrderNoInputModal>();
  const callback = jest.fn();
  render(
    <LayerHost>
      <OrderNoInputModal ref={modal} />
    </LayerHost>,
  );
  const open = () => act(async () => modal.current!.open({}, callback));
  const add = () => fireEvent.click(screen.getByLabelText('添加'));
  await open();
  add();
  await see('请输入第1个订单号！');
  for (const orderId of ['A', 'B', 'C', 'D', 'E']) {
    await type('请输入订单号..', orderId);
    add();
  }
  await see('最多输入5个订单号');
  // The first row carries the add mark, so the first delete mark belongs to the second row and B
  // goes. A, C, D and E remain, and the blank then replaces E as number 4.
  fireEvent.click(screen.getAllByLabelText('删除')[0]!);
  await type('请输入订单号..', ' ');
  await tap('确定');
  await see('请输入第4个订单号！');
  expect(callback).not.toHaveBeenCalled();
  await type('请输入订单号..', 'F');
  await tap('确定');
  expect(callback).toHaveBeenCalledWith(['A', 'C', 'D', 'F'].map((orderId) => ({ orderId })));
  await open();
  expect(screen.getAllByPlaceholderText('请输入订单号..')).toHaveLength(1);
});
