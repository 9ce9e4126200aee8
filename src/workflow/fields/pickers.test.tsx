import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { LayerHost } from '@/ui/overlay/LayerHost';
import { see, seeNot, tap, type } from '../../../tests/app';
import { CusAddButton } from './CusAddButton';
import { CusBottomButton } from './CusBottomButton';
import { kitLock } from './kitLock';
import { OrderNoInputModal } from './OrderNoInputModal';
import { QualityProblemPicker } from './QualityProblemPicker';

describe('QualityProblemPicker', () => {
  const tree = [
    { name: '门扇', subitem: [{ name: '变形' }, { name: '色差', subitem: [{ name: '正面' }] }] },
    { name: '其他', subitem: [{}] },
  ];
  const open = async (chosen?: object) => {
    const picker = createRef<QualityProblemPicker>();
    const callback = jest.fn();
    render(<QualityProblemPicker ref={picker} />);
    await act(async () => picker.current!.onShow(tree, chosen, callback));
    return callback;
  };

  test('opens at the earlier choice and ends at a leaf of any column', async () => {
    const callback = await open({ name: '门扇', subitem: { name: '色差', subitem: { name: '反面' } } });
    await see('正面');
    await tap('变形');
    await seeNot('选择质量问题');
    expect(callback.mock.calls).toEqual([
      [
        {
          selArray: [
            { name: '门扇', index: 0 },
            { name: '变形', index: 0 },
          ],
          selData: { name: '门扇', subitem: { name: '变形' } },
          selObj: { name: '变形' },
        },
      ],
    ]);
  });

  test('takes an entry whose children have no name for a leaf', async () => {
    const callback = await open();
    await tap('其他');
    expect(callback).toHaveBeenCalledWith(expect.objectContaining({ selData: { name: '其他' } }));
  });
});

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

test('the buttons of the kit share a lock, which holds as long as the one that took it says', () => {
  let now = 10_000;
  jest.spyOn(performance, 'now').mockImplementation(() => now);
  const heard: string[] = [];
  render(
    <>
      <CusBottomButton onClick={() => heard.push('确认')} />
      <CusBottomButton text="停用" disabled onClick={() => heard.push('停用')} />
      <CusAddButton onClick={() => heard.push('添加')} />
    </>,
  );
  const press = (button: HTMLElement, after: number) => {
    now += after;
    fireEvent.click(button);
  };
  const [confirm, disabled, add] = [
    screen.getByText('确认'),
    screen.getByText('停用'),
    screen.getByLabelText('添加'),
  ];
  press(disabled, 0);
  press(confirm, 0);
  press(add, 2000);
  press(add, 1000);
  press(confirm, 900);
  press(confirm, 100);
  expect(heard).toEqual(['确认', '添加', '确认']);
  kitLock.free();
  jest.restoreAllMocks();
});
