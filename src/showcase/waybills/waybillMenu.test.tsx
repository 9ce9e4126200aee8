import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { getRecord, ownKey, setRecord } from '@/base/storage/store';
import { nav } from '@/base/nav/nav';
import { pressBack, see, seeNot, startApp, tap, tapTwice } from '../../../tests/app';
import { urls } from './urls';

const open = (as?: string) => startApp({ as, at: 'waybillMenu', params: { urls } });
const tiles = () =>
  screen.getAllByText(/^(运单信息|运单状态|运费核对)$/).map(({ textContent }) => textContent);

test('a tile shows what waits behind it and hands on what its screen needs', async () => {
  await open('u1');
  await see('36');
  await see('99+');
  await tapTwice('运费核对');
  await see('YD20240301');
  await pressBack();
  await seeNot('YD20240301');
  await see('运单管理');
  await tap('线路档案');
  await see('模块暂未开放');
  await tap('承运商');
  expect((await see('运输合同待审核')).parentElement!.nextSibling!.textContent).toBe('3');
});

test('a guest logs in first, unless there is no such screen', async () => {
  await open();
  await tap('线路档案');
  await see('模块暂未开放');
  expect(nav.current()).toBe('waybillMenu');
  await tap('运单信息');
  await waitFor(() => expect(nav.current()).toBe('login'));
});

test("the user's own order holds, with what is new behind it, until he saves another one", async () => {
  await setRecord('waybillMenu_u1' as 'waybillMenu', ['freight', 'gone', 'all']);
  await open('u1');
  await see('运费核对');
  expect(tiles()).toEqual(['运费核对', '运单信息', '运单状态']);
  await tap('模块排序');
  await see(/长按模块并拖动/);
  const save = await see('保存');
  await act(async () => [1, 2].forEach(() => fireEvent.click(save, { clientX: 100, clientY: 100 })));
  await see('保存成功');
  await seeNot(/长按模块并拖动/);
  await see('运单管理');
  expect((await getRecord(await ownKey('waybillMenu')))!.slice(0, 4)).toEqual([
    'freight',
    'all',
    'onTheWay',
    'vehicles',
  ]);
});
