import { render, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { LayerHost } from '@/ui/overlay/LayerHost';
import { refuse } from '../../../backend/service';
import { see, seeNot, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import { BaseSelModal } from './BaseSelModal';

const select = (props: ComponentProps<typeof BaseSelModal>) => (
  <LayerHost>
    <BaseSelModal placeholder="请选择" {...props} />
  </LayerHost>
);

test('searches the customers of the server, page by page', async () => {
  const { dropdownCustome } = await enter('order', '/shipping', 'u1');
  const onSelect = jest.fn();
  const retDataKey = { list: 'list', total: 'total' };
  render(select({ url: dropdownCustome, label: 'customerName', retDataKey, onSelect }));
  await tap('请选择');
  await see('宁波鄞州恒泰门业');
  await type(/搜索/, '成都');
  await tapLabel('搜索');
  await seeNot('宁波鄞州恒泰门业');
  await tap('成都锦江安居门业');
  expect(onSelect.mock.lastCall![0]).toMatchObject({ id: 3, customerNo: 'KH1003' });
  const [, search] = await bodiesTo('/dropdownCustome');
  expect(search).toEqual({ name: '成都', pages: 1, page: 1, pageSize: 20 });
});

test('sends what alone decides, loads anew when that changes, and chooses the only option', async () => {
  const { dropDownSecondCustomer: url } = await enter('order', '/shipping', 'u1');
  const onSelect = jest.fn();
  const changeLoadingCallback = jest.fn();
  const common = { url, noPageParam: true, initFirstValue: true, label: 'secondCustomer' };
  const props = { ...common, onSelect, changeLoadingCallback };
  const { rerender, unmount } = render(select({ ...props, queryParams: [], disabled: true }));
  await see('请选择');
  expect(callsTo('/dropDownSecondCustomer')).toHaveLength(0);
  rerender(select({ ...props, queryParams: [1] }));
  await waitFor(() => expect(callsTo('/dropDownSecondCustomer')).toHaveLength(1));
  rerender(select({ ...props, queryParams: [2] }));
  await waitFor(() => expect(onSelect).toHaveBeenCalledWith({ secondCustomer: '恒泰江北分店' }));
  rerender(select({ ...props, queryParams: [2] }));
  expect(await bodiesTo('/dropDownSecondCustomer')).toEqual([[1], [2]]);
  expect(changeLoadingCallback.mock.calls.flat()).toEqual([true, false, true, false]);

  backend.faults.answer('/dropDownSecondCustomer', refuse('服务器繁忙'));
  rerender(select({ ...props, queryParams: [3] }));
  await see('服务器繁忙');
  expect(changeLoadingCallback.mock.lastCall).toEqual([false]);
  rerender(select({ ...props, queryParams: [1] }));
  unmount();
  expect(changeLoadingCallback.mock.lastCall).toEqual([false]);
});

test('several can be chosen one after the other', async () => {
  const onSelect = jest.fn();
  const data = ['上午', '下午', '晚上'];
  render(select({ data, multiCheck: true, currentValue: ['上午', '晚上'], onSelect }));
  await tap('上午,晚上');
  await tap('下午');
  await tap('晚上');
  expect(onSelect.mock.calls).toEqual([[['上午', '晚上', '下午']], [['上午']]]);
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
});
