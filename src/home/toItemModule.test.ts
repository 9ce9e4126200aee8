import { addLabels } from '@/base/labels';
import { nav } from '@/base/nav/nav';
import { registerModules } from '@/base/nav/registry';
import type { MenuItem } from '@/base/records';
import { settings } from '@/base/settings';
import { ownKey, setRecord } from '@/base/storage/store';
import { requests } from '../../tests/backend';
import { logIn } from '../../tests/systems';
import { homeLabels } from './labels';
import { openings } from './openings';
import { toItemModule } from './toItemModule';

let opened: jest.SpyInstance;
beforeEach(() => (opened = jest.spyOn(nav, 'openModule').mockImplementation()));
afterEach(() => opened.mockRestore());

/** The routes that a tap opens, each with its parameters. */
async function tap(module: MenuItem, extra?: object) {
  toItemModule(module.label, module.url, module, extra);
  await new Promise((done) => setTimeout(done, 50));
  return opened.mock.calls;
}

const aModule = (fields: Partial<MenuItem>): MenuItem => ({ label: 'x', name: '模块', url: 'a', ...fields });

const routes = { commonWebPage: '', orderList: '' };
registerModules([{ screens: async () => ({}), routes }]);
addLabels({
  vkq: { free: { page: 'FreePage', noNeedLogin: true, params: { url: 'fixed', kind: 2, pageTitle: '' } } },
});

test('every module of the menu route table opens something, and the other way about', () => {
  const codes = Object.keys(homeLabels);
  expect(codes.filter((code) => !homeLabels[code]!.page && !openings[code])).toEqual([]);
  expect(Object.keys(openings).filter((code) => !codes.includes(code))).toEqual([]);
});

const webPage = (param: object) => ({
  name: 'commonWebPage',
  param: expect.objectContaining({ url: 'a', pageTitle: '模块', ...param }),
});

test.each<[string, Partial<MenuItem>, string, object]>([
  [
    'a web page over the whole screen logs in first',
    { module_type: '1' },
    'login',
    { routeObj: webPage({ noNav: true }) },
  ],
  ['so does one that says so', { iswebview: 1, needLogin: true }, 'login', { routeObj: webPage({}) }],
  ['any other web page opens at once', { iswebview: 1 }, 'commonWebPage', webPage({}).param],
  [
    'a module that is no web page by its first mark',
    { label: 'ddfw', iswebview: '0', module_type: 1 },
    'login',
    { routeObj: { name: 'orderList', param: { url: 'a' } } },
  ],
  [
    'fields of the module win over those of its page',
    { label: 'free' },
    'FreePage',
    { label: 'free', name: '模块', url: 'a', kind: 2, pageTitle: '模块' },
  ],
  [
    'a price list without its address',
    { label: 'cpdq', url: '' },
    'products',
    { url: '', pageTitle: '模块' },
  ],
])('a guest taps: %s', async (_, fields, name, param) => {
  expect(await tap(aModule(fields))).toEqual([[name, param]]);
});

test('only some modules get what the tap adds', async () => {
  await logIn();
  const extra = { workflowUndoNum: 3 };
  await tap(aModule({ label: 'kcgl', models: [1] }), extra);
  await tap(aModule({ label: 'customer', urls: {} }), extra);
  expect(opened.mock.calls).toEqual([
    ['invoicingMain', { seltypeurl: 'a', models: [1], pageTitle: '模块', workflowUndoNum: 3 }],
    ['customerList', { urls: {}, pageTitle: '模块' }],
  ]);
});

test('a piece of news lies on the list of all news', async () => {
  await setRecord(await ownKey('maindata_vkq'), {
    information: { more_information: 'list', new_zixun_gettype: 'types' },
  });
  expect(await tap(aModule({ label: 'newsDetail' }))).toEqual([
    ['newsList', { urls: { listUrl: 'list', typeUrl: 'types' }, pageTitle: '模块' }],
    ['newsDetail', { url: 'a' }],
  ]);
});

test('a use is reported by the name of the module, or where the module says', async () => {
  const own = `${settings.platformUrl}/vkq.php/api/PvLogs/addpv/own`;
  await tap(aModule({ label: 'lt', name: '擂台 1' }));
  await tap(aModule({ label: 'lt', urls: { pvlogurl: own } }));
  const [first, second] = requests.map(({ url }) => url.replace(/userphone=\w+/, 'userphone=ID'));
  expect(first).toContain('/addpv/viewmodel/%E6%93%82%E5%8F%B0%201/from/app/token/guest?userphone=ID');
  expect(second).toBe(`${own}/token/guest?userphone=ID`);
});
