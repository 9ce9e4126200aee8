import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { Values } from '@/base/net/address';
import { LayerHost } from '@/ui/overlay/LayerHost';
import { see, seeNot, tap, type } from '../../../tests/app';
import { callsTo } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import { JoinStorageFilterModal } from './JoinStorageFilterModal';

async function start(pageName?: 'jidiPlan') {
  const urls = await enter('order', '/shipping', 'u1');
  const onOk = jest.fn<void, [Values]>();
  const panel = (open: boolean) => (
    <LayerHost>
      <JoinStorageFilterModal {...{ pageName, urls, open, onOk }} onClose={() => {}} />
    </LayerHost>
  );
  const { rerender } = render(panel(false));
  const open = async () => {
    rerender(panel(false));
    rerender(panel(true));
    await see('重置');
  };
  await open();
  const confirm = async () => void fireEvent.click(screen.getAllByText('筛选').at(-1)!);
  return { open, confirm, onOk };
}

const choose = async (title: string, option: string) => {
  await tap(title);
  await tap(option);
};

test('a keyword needs a base, and what was not confirmed is gone the next time', async () => {
  const { open, confirm, onOk } = await start('jidiPlan');
  await type('输入关键字', ' 云境 ');
  await confirm();
  await see('关键字筛选时，基地必选！');
  expect(onOk).not.toHaveBeenCalled();
  await choose('选择基地', '成都基地');
  await confirm();
  expect(onOk).toHaveBeenLastCalledWith({ keyWords: '云境', productBase: '成都基地' });

  await type('输入关键字', '别的');
  await open();
  expect(screen.getByPlaceholderText<HTMLInputElement>('输入关键字').value).toBe(' 云境 ');
  await tap('重置');
  await confirm();
  expect(onOk).toHaveBeenLastCalledWith({ checkStatus: '0' });
});

test('the attributes are those of the category, and another one empties them', async () => {
  const { confirm, onOk } = await start();
  expect(screen.getAllByText('请先选择产品类别')).toHaveLength(6);
  await choose('选择产品类别', '木门');
  await waitFor(() => expect(callsTo('MENKUANG').map(({ url }) => url)[0]).toContain('doorType=M4'));
  await choose('选择门框', '加厚框');
  await confirm();
  expect(onOk).toHaveBeenLastCalledWith({ productType: 'M4', doorFrame: '加厚框' });
  await choose('木门', '装甲门');
  await seeNot('加厚框');
  await confirm();
  expect(onOk).toHaveBeenLastCalledWith({ productType: 'M9' });
});
