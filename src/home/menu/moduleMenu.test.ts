import { addLabels } from '@/base/labels';
import type { HomeMainData, MenuItem } from '@/base/records';
import { getRecord, ownKey, setRecord } from '@/base/storage/store';
import { ModuleMenu } from './ModuleMenu';
import { orderedModules } from './moduleOrder';

const aModule = (label: string, fields?: Partial<MenuItem>): MenuItem => ({ label, name: label, ...fields });
const page = { iswebview: 1 };

beforeEach(() => addLabels({ test: { a: {}, b: {}, c: {} } }));

const orderOf = async (data: HomeMainData) => (await orderedModules('test', data)).map(({ label }) => label);

test('the own order takes up new modules and keeps them', async () => {
  await setRecord(await ownKey('OrderMenus'), { test: ['b', 'a'], other: ['x'] });
  expect(await orderOf({ function: [aModule('c'), aModule('a'), aModule('b')] })).toEqual(['b', 'a', 'c']);
  expect(await getRecord(await ownKey('OrderMenus'))).toEqual({ test: ['b', 'a', 'c'], other: ['x'] });
});

test('a module without a code does not hide the web pages around it', async () => {
  await setRecord(await ownKey('OrderMenus'), { test: ['b'] });
  const modules = [aModule('page1', page), aModule(''), aModule('b'), aModule('page2', page)];
  expect((await orderOf({ function: modules })).sort()).toEqual(['b', 'page1', 'page2']);
});

test.each<[string, Partial<HomeMainData>, string[]]>([
  ['the server forbids an own order', { closeSelfSort: true }, ['a', 'b']],
  ['there is none', {}, []],
])("the server's order holds where %s", async (_, data, stored) => {
  await setRecord(await ownKey('OrderMenus'), { test: stored });
  const modules = [aModule('c'), aModule('unknown'), aModule('page3', page), aModule('a')];
  expect(await orderOf({ function: modules, ...data })).toEqual(['c', 'page3', 'a']);
});

test('a tag shows its modules, also after a reload, but never outlives its strip', async () => {
  const many = Array.from({ length: 16 }, (_, index) => aModule(`p${index}`, { ...page, tags: ['7'] }));
  const data: HomeMainData = {
    function: [aModule('a'), ...many],
    cg_module_recently: [{ viewmodel: 'a' }],
    cg_module_tag: [{ id: 7, name: '订货' }],
  };
  const menu = new ModuleMenu('test');

  await menu.updateSortMenu(data);
  expect(menu.tags.map(({ name }) => name)).toEqual(['全部模块', '常用模块', '订货']);
  menu.onTagClick(-1);
  expect(menu.shown).toHaveLength(1);
  menu.onTagClick(7);
  await menu.updateSortMenu(data);
  expect(menu.shown).toHaveLength(16);

  await menu.updateSortMenu({ function: [aModule('a')] });
  expect([menu.tags, menu.shown.length]).toEqual([[], 1]);
});
