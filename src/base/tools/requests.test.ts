import { Tools } from '@/ui/Tools';
import { readCall } from '../../../backend/call';
import { backend, requests } from '../../../tests/backend';
import type { StorageKey } from '../storage/keys';
import { setRecord } from '../storage/store';

const address = 'http://localhost/demo/thing';

test.each([
  [
    'http://a.cn/x',
    { token: 't/1', key: '木 门&', page: 0, from: '' },
    '?token=t%2F1&key=%E6%9C%A8%20%E9%97%A8%26&page=0&from=',
  ],
  ['http://a.cn/x?token=', { id: 1 }, '&id=1'],
  ['http://a.cn/x?', { id: 1 }, 'id=1'],
  ['http://a.cn/x', { id: null, name: undefined }, ''],
])('buildUrl adds to %s', (url, values, query) => {
  expect(Tools.buildUrl(url, values)).toBe(url + query);
  expect(Tools.buildUrl(url, values, true)).toBe(url + query);
});

const sent = async (send: (done: () => void) => void) => {
  backend.faults.answer('/thing', Response.json({ code: 0 }));
  await new Promise<void>((done) => send(done));
  return requests.at(-1)!;
};

test('an empty record is still posted', async () => {
  const request = await sent((done) => Tools.post(address, {}, done, done));
  expect([request.method, await request.text()]).toEqual(['POST', '{}']);
});

test('the user centre reads what postBase64 sends', async () => {
  const data = { pwd: '密码é1', content: encodeURIComponent('很好') };
  const request = await sent((done) => Tools.postBase64(address, { data }, done, done));
  expect((await readCall(request, '')).body).toEqual({ data });
});

describe('the login', () => {
  const token = () => new Promise(Tools.getToken);
  const isLogin = () => new Promise(Tools.checkLogin);

  test('of nobody is a guest', async () => {
    expect([await token(), await isLogin()]).toEqual(['guest', false]);
    expect([undefined, null, '', 'guest', 't1'].map(Tools.isTokenLogin)).toEqual([
      ...[false, false, false, false, true],
    ]);
  });

  test('is the stored token', async () => {
    await Tools.setStorage('token', 't1');
    expect([await token(), await isLogin(), await Tools.getStorageToken('token')]).toEqual([
      't1',
      true,
      't1',
    ]);
  });
});

describe('the token of a backend', () => {
  test('comes with its record, or pending without a callback', async () => {
    const record = { token: 'o1', expiration: 5 };
    await setRecord('orderSysToken', record);
    const told = await new Promise((done) => Tools.getOrderSysToken((...told) => done(told)));
    expect(told).toEqual(['o1', record]);
    expect(await Tools.getOrderSysToken()).toBe('o1');
  });

  test('is a plain text for some', async () => {
    await Tools.setStorage('zhaoshangToken', 'z1');
    expect(await Tools.getZhaoshangToken()).toBe('z1');
  });

  test('is empty when nothing or something broken is stored', async () => {
    await Tools.setStorage('saleToken', '{"token":');
    expect([await Tools.getSaleToken(), await Tools.getKcToken()]).toEqual(['', '']);
  });

  test.each([
    [Date.now() + 3600_000, false],
    [Date.now() + 60_000, true],
    ['2999-01-01 00:00:00', false],
    ['2999-01-01T00:00:00.000+0000', false],
    ['2020/01/01', true],
    ['', true],
    [undefined, true],
  ])('with the end %p has expired: %p', (end, expired) => expect(Tools.isTokenExpire(end)).toBe(expired));
});

test('the case of a storage key never matters', async () => {
  await Tools.setStorage('saleParadigm5' as StorageKey, 'draft');
  expect(await Tools.getAsyncStorage('SALEparadigm5' as StorageKey)).toBe('draft');
  await Tools.removeStorage('saleparadigm5' as StorageKey);
  expect(await new Promise((done) => Tools.getStorage('saleParadigm5' as StorageKey, done))).toBeNull();
});
