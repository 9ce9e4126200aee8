import { waitFor } from '@testing-library/react';
import { failureReports } from '../../../backend/system/report';
import { backend, requests } from '../../../tests/backend';
import { onEvent } from '../events';
import { logoutKeys } from '../storage/keys';
import { getAsyncStorage, setStorage } from '../storage/store';
import type { RequestBody, RequestHeader } from './exchange';
import { NetUtil } from './NetUtil';

const address = 'http://localhost/demo/thing';

/** The first call of either callback, with its arguments. */
const send = (url = address, data?: RequestBody, header?: RequestHeader, returnAll?: boolean) =>
  new Promise<unknown[]>((done) => {
    const succeed = (...told: unknown[]) => done(['ok', ...told]);
    const fail = (...told: unknown[]) => done(['failed', ...told]);
    NetUtil.request(url, data, succeed, fail, header, returnAll);
  });

const answer = (body: unknown, init?: ResponseInit) =>
  backend.faults.answer('/thing', new Response(typeof body === 'string' ? body : JSON.stringify(body), init));

/** The server may have done what it was asked for. */
const unanswered = (text: string) => ['failed', text, undefined, undefined, true];

const reported = () => failureReports(backend.world);

describe('a reply', () => {
  const both = { resultcode: -1, error: '库存', resultmsg: '不足', data: 7 };
  test.each<[string, unknown, unknown[]]>([
    [
      'text 0 as code',
      { code: '0', message: '好', data: 5 },
      ['ok', 5, '好', { code: '0', message: '好', data: 5 }],
    ],
    ['a null code', { resultcode: null, data: 5 }, ['ok', 5, '', { resultcode: null, data: 5 }]],
    ['error and message', both, ['failed', '库存；不足', 7, -1]],
    ['an error alone', { code: 5000 * -1, error: '库存' }, ['failed', '库存', undefined, -5000]],
    ['no text at all', { code: -1 }, ['failed', '数据格式错误', undefined, -1]],
    ['a reason without a code', { error: '库存' }, ['failed', '库存', undefined, -1]],
    ['neither code nor reason', { data: 5 }, ['failed', '数据格式错误', 5, -1, true]],
    ['nothing', '', ['failed', '请求返回为空，请联系客服！', null, -1, true]],
    ['a busy gateway', '<h1>503 Service Unavailable</h1>', ['failed', '服务器繁忙，请稍后重试']],
    ['a page', '<html>', unanswered('服务器解析错误')],
    ['half of it', '{"code":0,"da', unanswered('服务器解析错误')],
    ['a page that was not found', '<h1>Not Found</h1>', ['failed', '服务器访问失败，请稍后重试']],
  ])('with %s', async (_, body, expected) => {
    answer(body);
    expect(await send()).toEqual(expected);
  });

  test('whole, whatever its code', async () => {
    answer({ code: -1 });
    expect(await send(address, '', {}, true)).toEqual(['ok', { code: -1 }]);
  });
});

test.each(['', 'undefined/x', 'ftp://a.cn', '/demo/thing'])('"%s" is no address', (url) => {
  const fail = jest.fn();
  expect(NetUtil.request(url, '', jest.fn(), fail)).toBeUndefined();
  expect(fail).toHaveBeenCalledWith('url请求地址错误');
});

test('sends the fixed headers, those of the caller over them', async () => {
  answer({ code: 0 });
  await send(address, '{"a":1}', { method: 'put', timeout: 40000, 'Access-Token': 't1' });
  const [sent] = requests;
  expect([sent!.method, await sent!.text()]).toEqual(['PUT', '{"a":1}']);
  expect(Object.fromEntries(sent!.headers)).toMatchObject({
    accept: 'application/json',
    'content-type': 'application/json;charset=UTF-8',
    from: 'vkq',
    'access-token': 't1',
    timeout: '40000',
    versioninfo: expect.stringMatching(/^%E6%9F%98%E5%B2%AD%E6%8E%8C%E5%86%8C_android_\d+\.\d+\.\d+/),
    utdid: expect.stringMatching(/./),
  });
});

describe('a bad status', () => {
  test('has a text of its own and is reported', async () => {
    answer('x', { status: 404, statusText: 'Gone' });
    expect(await send()).toEqual(['failed', '请求地址未找到']);
    await waitFor(() => expect(reported()).toMatchObject([{ code: '404', content: 'Gone' }]));
  });

  test.each([408, 502, 504])('of %i is no answer of the server', async (status) => {
    answer('x', { status });
    expect((await send())[4]).toBe(true);
  });

  test('that stands for nothing is reported, and the reply counts', async () => {
    answer({ code: 0, data: 5 }, { status: 401 });
    expect((await send())[1]).toBe(5);
    await waitFor(() => expect(reported()).toMatchObject([{ code: '401' }]));
  });
});

describe('a redirect', () => {
  test('is followed once, with the same data', async () => {
    answer('', { status: 302, headers: { Location: '/demo/thing/new' } });
    answer({ code: 0, data: 5 });
    expect((await send(address, '{}'))[1]).toBe(5);
    expect(requests.map(({ method, url }) => `${method} ${url}`)).toEqual([
      `POST ${address}`,
      `POST ${address}/new`,
    ]);
  });

  test('a second time is a failure without an address in its text', async () => {
    const status = { status: 302, headers: { Location: `${address}?token=t1` } };
    answer('', status);
    answer('', status);
    expect(await send()).toEqual(['failed', '请求的页面已临时转移']);
  });
});

test('silence ends with the time-out, which is reported without the secrets of the request', async () => {
  await setStorage('phone', '13800000001');
  backend.faults.hold('/thing');
  expect(await send(`${address}/token/t1`, '{"pwd":"abc","id":5}', { timeout: 20 })).toEqual(
    unanswered('网络请求超时'),
  );
  await waitFor(() => expect(reported()).toHaveLength(1));
  expect(reported()[0]).toMatchObject({
    url: encodeURIComponent(`${address}/token/***`),
    app_name: '柘岭掌册',
    code: '408',
    ext: `{error:${encodeURIComponent('Error: 网络请求超时')},user:13800000001,postData:{"pwd":"***","id":5}}`,
  });
});

test('a lost connection may have carried the request; without one nothing has gone out', async () => {
  globalThis.fetch = () => Promise.reject(new TypeError('Network request failed'));
  expect(await send()).toEqual(unanswered('网络请求失败'));
  const online = jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  expect(await send()).toEqual(['failed', '网络请求失败']);
  online.mockRestore();
});

test.each(['the request', 'its redirect'])('nothing is told after an abort of %s', async (which) => {
  if (which === 'its redirect') answer('', { status: 302, headers: { Location: address } });
  const release = backend.faults.hold('/thing');
  const told = jest.fn();
  const request = NetUtil.request(address, '', told, told)!;
  await waitFor(() => expect(requests).toHaveLength(which === 'its redirect' ? 2 : 1));
  request.abort();
  release(Response.json({ code: 0 }));
  await request;
  expect(told).not.toHaveBeenCalled();
});

test('a callback that breaks is told as a failure', async () => {
  answer({ code: 0 });
  const fail = jest.fn();
  await NetUtil.request(
    address,
    '',
    () => {
      throw new Error('坏了');
    },
    fail,
  );
  expect(fail.mock.calls).toEqual([['服务器请求错误坏了']]);
});

describe('an expired login', () => {
  const tokenNow = () => getAsyncStorage('token');
  const expired = { code: -2, data: null };

  test('is cleaned up', async () => {
    for (const key of [...logoutKeys, 'WorkflowToken', 'maincfg'] as const) await setStorage(key, 'x');
    const told = jest.fn();
    const stop = onEvent('refreshHomeLogin', told);
    answer(expired);
    expect(await send()).toEqual(['failed', '登录失效,请重新登录']);
    await waitFor(() => expect(told).toHaveBeenCalledTimes(1));
    stop();
    expect(await Promise.all(logoutKeys.map(getAsyncStorage))).toEqual(logoutKeys.map(() => null));
    expect([await getAsyncStorage('WorkflowToken'), await getAsyncStorage('maincfg')]).toEqual(['x', 'x']);
  });

  test('is told once, and never of a guest', async () => {
    const told = jest.fn();
    const stop = onEvent('refreshHomeLogin', told);
    for (const token of ['x', '']) {
      await setStorage('token', token);
      answer(expired);
      answer(expired);
      await Promise.all([send(), send()]);
      await new Promise((done) => setTimeout(done, 20));
    }
    stop();
    expect(told).toHaveBeenCalledTimes(1);
  });

  test('leaves a newer login alone', async () => {
    await setStorage('token', 'old');
    const release = backend.faults.hold('/thing');
    const reply = send();
    await waitFor(() => expect(requests).toHaveLength(1));
    await setStorage('token', 'new');
    release(Response.json(expired));
    expect((await reply)[1]).toBe('登录失效,请重新登录');
    await new Promise((done) => setTimeout(done, 20));
    expect(await tokenNow()).toBe('new');
  });
});

test('a form has a part for each element of a list, and none for what is missing', async () => {
  answer({ code: 0 });
  await new Promise((done) =>
    NetUtil.requestForm(address, { app: 'x', ids: [1, 2], remark: undefined }, done, done),
  );
  const parts = [...((await requests[0]!.formData()) as unknown as Iterable<[string, string]>)];
  expect(parts).toEqual([
    ['app', 'x'],
    ['ids', '1'],
    ['ids', '2'],
  ]);
});
