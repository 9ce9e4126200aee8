import { backends, type AnyBackend } from '@/base/backends';
import { setRecord, setStorage } from '@/base/storage/store';
import { backend, requests } from '../../tests/backend';
import { Api, openApi, tokenInBody, tokenInQuery, type CallOptions } from './Api';

const address = 'http://localhost/demo/thing';
const page = { page: 1, searchKey: '门' };

beforeEach(async () => {
  await setStorage('token', 'M');
  await setRecord('orderSysToken', { token: 'T' });
  await setRecord('saleToken', { token: 'S' });
  await setRecord('WorkflowToken', { token: 'W' });
});

const sent = async (call: () => Promise<unknown>) => {
  backend.faults.answer('/thing', Response.json({ code: 0 }));
  await call();
  const { url, headers, method } = requests.at(-1)!;
  const names = ['access-token', 'access_token', 'mark', 'workflow-token', 'token'];
  const carried = names.flatMap((name) => (headers.has(name) ? [`${name}=${headers.get(name)}`] : []));
  const body = method === 'POST' ? JSON.stringify(await requests.at(-1)!.json()) : '';
  return [decodeURIComponent(url.slice(address.length)), ...carried, body].filter(Boolean).join(' ');
};

/** As a module states it in its own folder. */
const shipping = { ...backends.order, token: { query: 'token' }, wrapsBody: true } as const;

test.each<[AnyBackend, CallOptions | undefined, string]>([
  ['order', undefined, '/page/1/searchKey/门/token/T'],
  ['order', tokenInQuery, '?page=1&searchKey=门&token=T'],
  ['order', { token: 'none' }, '/page/1/searchKey/门'],
  ['order', { token: { header: 'access-token' } }, '/page/1/searchKey/门 access-token=T'],
  ['order', { query: { classID: 5 } }, '/page/1/searchKey/门/token/T?classID=5'],
  ['sale', undefined, '?page=1&searchKey=门 access-token=S'],
  ['sale', { token: { path: 'token' } }, '/page/1/searchKey/门/token/S'],
  ['customer', undefined, '?page=1&searchKey=门 access_token=T mark=app'],
  ['workflow', undefined, '?page=1&searchKey=门&token=W workflow-token=W token=W'],
  [shipping, undefined, '?page=1&searchKey=门&token=T'],
])('the values of a GET stand beside its token: %j %j', async (name, options, expected) => {
  expect(await sent(() => new Api(name).get(address, page, options))).toBe(expected);
});

test.each<[AnyBackend, CallOptions | undefined, string]>([
  ['order', undefined, '/token/T {"id":1}'],
  ['order', tokenInBody, '{"id":1,"token":"T"}'],
  [shipping, undefined, '?token=T {"data":{"id":1}}'],
])('a POST: %j %j', async (name, options, expected) => {
  expect(await sent(() => new Api(name).post(address, { id: 1 }, options))).toBe(expected);
});

test('an address without a token is called as it stands', async () => {
  expect(await sent(() => openApi.get(`${address}/`))).toBe('/');
});
