import { clearuserInfo } from '@/base/net/session';
import { getAsyncStorage } from '@/base/storage/store';
import { getProjectSysToken } from '@/base/tools/tokens';
import { refuse } from '../../backend/service';
import { backend, callsTo, replyWith } from '../../tests/backend';
import { logIn } from '../../tests/systems';
import { Api } from './Api';
import { enterBackend, ensureToken } from './enterBackend';

const origin = 'http://localhost/demo';
const tokenUrl = `${origin}/project/token`;
const hour = 3600_000;

const passTime = (time: number) => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + time);
afterEach(() => jest.restoreAllMocks());

describe('a token that was fetched once', () => {
  const list = () => new Api('project').get(`${origin}/project/list`, { page: 1, pagesize: 20 });
  const sentTokens = () => callsTo('/project/list').map(({ url }) => url.split('/token/')[1]);
  const enter = async (end?: number) => {
    const token = `project-${await logIn('u1')}`;
    backend.faults.answer('/project/token', replyWith({ token, expiration: end }));
    await ensureToken('project', { tokenUrl });
  };

  test.each<[string, () => number | undefined, number, number]>([
    ['that has ended is renewed once, for all calls that wait', () => Date.now() + hour, 2 * hour, 2],
    ['counts as good where it has no end', () => undefined, 2 * hour, 1],
    ['counts as good at first, on a phone whose clock is ahead', () => Date.now() - hour, 60_000, 1],
    ['is renewed there after a while', () => Date.now() - hour, 6 * 60_000, 2],
  ])('%s', async (_, end, time, fetched) => {
    await enter(end());
    passTime(time);
    const [one, token, other] = await Promise.all([list(), getProjectSysToken(), list()]);
    expect([one.ok, other.ok]).toEqual([true, true]);
    await list();
    expect(callsTo('/project/token')).toHaveLength(fetched);
    expect(sentTokens()).toEqual([token, token, token]);
  });

  test('is renewed for the next user, and for nobody who has logged out', async () => {
    await enter();
    await clearuserInfo();
    expect(await list()).toEqual({ ok: false, text: '登录失效,请重新登录' });
    expect(callsTo('/project/list')).toEqual([]);
    const login = await logIn('u2');
    expect(await list()).toMatchObject({ ok: true });
    expect(sentTokens()).toEqual([`project-${login}`]);
  });

  test('fails the calls that need it when it can not be renewed', async () => {
    await enter(Date.now() + hour);
    passTime(2 * hour);
    backend.faults.answer('/project/token', refuse('服务器繁忙'));
    expect(await Promise.all([list(), list()])).toMatchObject(
      Array(2).fill({ ok: false, text: '服务器繁忙' }),
    );
    expect(await list()).toMatchObject({ ok: true });
  });
});

test('who knows no address for a token uses the one that is there, and the way of others', async () => {
  await logIn('u1');
  expect(await ensureToken('sale', { tokenUrl: '' })).toMatchObject({ ok: false, text: 'url请求地址错误' });
  await ensureToken('project', { tokenUrl });
  expect(await ensureToken('project', { tokenUrl: '' })).toMatchObject({ ok: true });
  expect(callsTo('/project/token')).toHaveLength(1);
  const login = await logIn('u2');
  const entry = await ensureToken('project', { tokenUrl: '' });
  expect(entry).toMatchObject({ data: { token: `project-${login}` } });
});

describe('the endpoint table', () => {
  const way = {
    tokenUrl: `${origin}/order/token`,
    table: ({ k8s_order_route }: { k8s_order_route?: string }) => k8s_order_route,
  };

  test.each([
    ['was refused', refuse('服务器繁忙'), '服务器繁忙'],
    ['is empty', replyWith({}), '数据格式错误'],
    ['is missing', replyWith(null), '数据格式错误'],
  ])('when it %s the next try begins anew', async (_, answer, text) => {
    await logIn('u1');
    backend.faults.answer('/order/routes', answer);
    expect(await enterBackend('order', way)).toMatchObject({ ok: false, text });
    expect(await enterBackend('order', way)).toMatchObject({ ok: true, data: { urls: { is_kefu: 1 } } });
    expect(callsTo('/order/token')).toHaveLength(2);
  });

  test('can be asked for with the headers, or not at all', async () => {
    await logIn('u1');
    backend.faults.answer('/order/routes', replyWith({ list: 'x' }));
    await enterBackend('customer', { ...way, tableBy: 'headers' });
    const [{ url, headers }] = callsTo('/order/routes') as [Request];
    expect([new URL(url).search, headers.get('access_token')]).toEqual([
      '',
      expect.stringMatching(/^order-/),
    ]);
    expect(await enterBackend('customer', { ...way, table: () => ({}) })).toMatchObject({
      data: { urls: {} },
    });
    expect(callsTo('/order/token')).toHaveLength(1);
  });

  test('that comes empty with the token has failed as well', async () => {
    await logIn('u1');
    const entry = replyWith({ token: 'afterSale-u1.1', urls: {} });
    backend.faults.answer('/aftersale/doors/entry', entry);
    const doors = {
      tokenUrl: `${origin}/aftersale/doors/entry`,
      by: 'query',
      table: ({ urls }: any) => urls,
    } as const;
    expect(await enterBackend('afterSale', doors)).toMatchObject({ ok: false });
    expect(await getAsyncStorage('afterSaleToken')).toBeNull();
  });
});
