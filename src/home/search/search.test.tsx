import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { getRecord, setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { see, startApp, tap, type } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';
import type { FoundRecord } from './findings';
import { searchLocal } from './searchLocal';

const remote = 'Home/search';
const shop = '杭州余杭旗舰店/13800000002';
const asked = () => callsTo(remote);

const search = (text: string) => type('请输入关键词搜索', text);
/** A text of a row. What was searched for stands out in it, in an element of its own. */
const found = async (text: string) =>
  (await screen.findAllByText((_, element) => element?.textContent === text)).at(-1)!;
const open = async (text: string) => {
  const target = await found(text);
  await act(async () => void fireEvent.click(target));
};

const startSearch = async () => {
  await startApp({ as: 'u2' });
  await tap('搜索关键字');
  await see('暂无数据');
};

test('modules are found by their names and words, and open like on the home', async () => {
  await startSearch();
  await search('物流');
  await found('发货管理');
  await open('物流查询');
  await see('输入运单号，查询货物到了哪里');
});

test('entries of the account are found by what they are for', async () => {
  await startSearch();
  await search('密码');
  await open('密码修改-注销');
  await see('登录密码修改');
});

test('two words are typed one letter after the other', async () => {
  await startSearch();
  const box = screen.getByPlaceholderText<HTMLInputElement>('请输入关键词搜索');
  for (const letter of '云境 甲') await search(box.value + letter);
  expect(box.value).toBe('云境 甲');
  await found('云境 甲级防盗门');
});

test('after a failure the text before it is searched again', async () => {
  await startSearch();
  await search('云境');
  await found('云境 甲级防盗门');
  backend.faults.answer(remote, refuse('服务器繁忙'));
  await search('云境门');
  await see('点击刷新');
  await search('云境');
  await found('云境 甲级防盗门');
  expect(asked()).toHaveLength(3);

  // What is shown already needs no request, and neither does an empty box.
  await search(' 云境 ');
  await search('');
  await see('暂无数据');
  expect(asked()).toHaveLength(3);

  backend.faults.answer(remote, refuse('服务器繁忙'));
  await search('余杭');
  await tap('点击刷新');
  await found(shop);
});

test('a late reply changes nothing', async () => {
  await startSearch();
  const release = backend.faults.hold(remote);
  await search('防');
  await see('搜索中');
  await search('杭州');
  await found(shop);
  release(refuse('迟到的失败'));
  await search('余杭');
  await found(shop);
  expect(screen.queryByText('迟到的失败')).toBeNull();
});

test('a customer opens with a fresh token of the order system', async () => {
  await startSearch();
  await setRecord('orderSysToken', { token: 'old', expiration: 1 });
  const opened = jest.spyOn(nav, 'openModule').mockImplementation();
  await search('旗舰');
  backend.faults.answer('/order/token', refuse('暂无权限'));
  await open(shop);
  await see('暂无权限');
  await open(shop);
  await waitFor(() =>
    expect(opened).toHaveBeenCalledWith('newCusDetails', {
      urls: expect.objectContaining({ tokenurl: expect.stringMatching(/order\/token$/) }),
      customerId: 'k1',
      defaultData: expect.objectContaining({ customerName: '杭州余杭旗舰店' }),
    }),
  );
  expect(opened).toHaveBeenCalledTimes(1);
  expect((await getRecord('orderSysToken'))!.token).toMatch(/^order-u2/);
  opened.mockRestore();
});

test('what the server and the app find becomes one list', () => {
  const module = (label: string, ...search_word: string[]) => ({ label, name: `模块${label}`, search_word });
  const records: FoundRecord[] = [
    { type: 'module', label: 'a' },
    { type: 'module', label: 'notOnTheHome' },
    { type: 'customer', label: 'billcheck', name: '对账' },
    { type: 'customer', name: '张门' },
    { type: 'customer', name: '张门', phone: '139' },
    { type: 'product', productname: '' },
    { type: 'news', title: '新门' },
  ];
  const known = {
    modules: [module('a', '木门'), module('b', '窗', '防火门', '木门'), module('c', '窗'), module('d')],
    entries: [
      { label: 'x', name: '门卡', icon: 'apps' as const },
      { label: 'y', name: '设置', subName: '开门', icon: 'apps' as const },
      { label: 'z', name: '设置', icon: 'apps' as const },
    ],
  };
  const list = searchLocal('门', records, known, () => {});
  expect(list.map(({ type, name, subName }) => [type, name, subName])).toEqual([
    ['module', '模块a', undefined],
    ['customer', '张门', undefined],
    ['customer', '张门/139', undefined],
    ['news', '新门', undefined],
    ['module', '模块b', '防火门'],
    ['module', '门卡', undefined],
    ['module', '设置', '开门'],
  ]);
});
