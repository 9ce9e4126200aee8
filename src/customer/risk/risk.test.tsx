import { waitFor } from '@testing-library/react';
import { disk } from '@/base/files/disk';
import { getDownloadPath } from '@/base/files/downloadFolder';
import { PluginList } from '@/base/native/PluginList';
import { settings } from '@/base/settings';
import { refuse } from '../../../backend/service';
import { scrollToEnd, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, replyWith } from '../../../tests/backend';
import type { RiskEntry } from './risk';

const hint = '搜索关键字 ...';

const open = () =>
  startApp({
    as: 'u1',
    at: 'risk',
    params: { urls: { getRiskRoute: 'http://localhost/demo/risks/getRiskRoute' } },
  });

/** The type, the page and the search of every list that was asked for, since the last look. */
const newCalls = async () => {
  const bodies = (await bodiesTo('/risks/list')).slice(seen);
  seen += bodies.length;
  return bodies.map(({ type: kind, page, searchKey }) => [kind, page, searchKey].join(' ').trim());
};
let seen = 0;
beforeEach(() => (seen = 0));

test('a search is for all types, and ends in all of them', async () => {
  await open();
  await see(/付款节点.*第 1 例/);
  await see('回款风险');
  expect((await newCalls()).sort()).toEqual(['1 1', '2 1', '3 1']);
  await tapLabel('搜索');
  await type(hint, '吊装');
  await type(hint, '');
  await type(hint, ' 吊装 ');
  await scrollToEnd(0);
  await waitFor(async () => expect(await newCalls()).toEqual(['1 2']));

  await tapLabel('搜索');
  await seeNot(/付款节点/);
  expect(await newCalls()).toEqual(['1 1 吊装', '2 1 吊装', '3 1 吊装']);
  await tap('回款风险');
  await type(hint, '');
  await see(/付款节点.*第 1 例/);
  expect(await newCalls()).toEqual(['1 1', '2 1', '3 1']);
});

test.each([
  ['getRiskRoute', refuse('无权限'), '无权限'],
  ['types', replyWith({}), '获取类型错误'],
  ['types', replyWith([]), '获取类型错误'],
])('without %s there is nothing to search, until it is there', async (call, answer, text) => {
  backend.faults.answer(`/risks/${call}`, answer);
  await open();
  await see(text);
  expect(document.querySelector('input')).toBeNull();
  await tap('点击刷新');
  await see('合同风险');
});

describe('the file of a case', () => {
  const inside = `${settings.caseFilePrefix}site.jpg`;
  const outside = `${settings.caseFileUrl}site.jpg`;

  test.each<[string, RiskEntry, string]>([
    ['under the name of the case', { analogyCase: '../现场', analogyCaseUrl: outside }, '_现场.jpg'],
    ['under its own name', { analogyCaseUrl: outside }, 'site.jpg'],
    ['from the public host', { analogyCase: '现场', analogyCaseUrl: inside }, '现场.jpg'],
  ])('is downloaded %s', async (_, data, name) => {
    const openFile = jest.spyOn(PluginList, 'openFile').mockReturnValue();
    await startApp({ as: 'u1', at: 'riskDetail', params: { data } });
    await tap('下载');
    const path = getDownloadPath() + name;
    await waitFor(() => expect(openFile).toHaveBeenCalledWith(path));
    expect(await disk.info(path)).toBeDefined();
  });

  test('that cannot be shown can still be downloaded from its preview', async () => {
    const openFile = jest.spyOn(PluginList, 'openFile').mockReturnValue();
    const data = { analogyCase: '现场', analogyCaseUrl: inside };
    await startApp({ as: 'u1', at: 'riskDetail', params: { data } });
    await tap('现场');
    await see('不支持该格式的预览');
    await tap('下载');
    await waitFor(() => expect(openFile).toHaveBeenCalledWith(`${getDownloadPath()}现场.jpg`));
  });
});
