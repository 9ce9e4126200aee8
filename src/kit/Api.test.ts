import { backends, type AnyBackend } from '@/base/backends';
import { disk } from '@/base/files/disk';
import { sessionSettled } from '@/base/net/session';
import { getAsyncStorage, setRecord, setStorage } from '@/base/storage/store';
import { refuse } from '../../backend/service';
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

test.each(['.', '..'])('a search for "%s" leads to no other address', async (searchKey) => {
  const search = () => new Api('order').get(address, { searchKey });
  expect(await sent(search)).toBe(`/searchKey/${searchKey} /token/T`);
});

test.each<[AnyBackend, CallOptions | undefined, string]>([
  ['order', undefined, '/token/T {"id":1}'],
  ['order', tokenInBody, '{"id":1,"token":"T"}'],
  [shipping, undefined, '?token=T {"data":{"id":1}}'],
])('a POST: %j %j', async (name, options, expected) => {
  expect(await sent(() => new Api(name).post(address, { id: 1 }, options))).toBe(expected);
});

test('a list that is posted has the token in each element', async () => {
  const rows = [{ id: 1 }, { id: 2 }];
  const posted = await sent(() => new Api('order').post(address, rows, tokenInBody));
  expect(posted).toBe('[{"id":1,"token":"T"},{"id":2,"token":"T"}]');
});

describe('a file that is asked for by POST', () => {
  const load = () => new Api('sale').download(address, '业绩表.pdf', undefined, { body: { year: 2026 } });

  test('comes for what the body says', async () => {
    backend.faults.answer('/thing', new Response('%PDF'));
    const file = await load();
    expect(file.ok && (await disk.readText(file.data))).toBe('%PDF');
    const request = requests.at(-1)!;
    expect(request.headers.get('content-type')).toMatch('application/json');
    expect([request.method, await request.json()]).toEqual(['POST', { year: 2026 }]);
  });

  test('ends a login that is no longer good', async () => {
    backend.faults.answer('/thing', refuse('登录已过期', -2));
    expect(await load()).toEqual({ ok: false, text: '登录失效,请重新登录' });
    await sessionSettled();
    expect(await getAsyncStorage('token')).toBeNull();
  });
});

test('an address without a token is called as it stands', async () => {
  expect(await sent(() => openApi.get(`${address}/`))).toBe('/');
});
