import { screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { logInAs, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import { scan, stockUrls } from '../../../tests/stock';
import { logIn } from '../../../tests/systems';

const callback = jest.fn();

async function open(params: { effectiveType?: number; fromPage?: string } = {}) {
  callback.mockClear();
  const { query_url } = await stockUrls();
  await startApp({ as: 'u1', at: 'invoicinghistory', params: { queryUrl: query_url, callback, ...params } });
}

/** A scan of which the server knows nothing yet. */
async function scanInVain(...codes: string[]) {
  codes.forEach(() => backend.faults.answer('query_url', refuse('网络超时')));
  await scan(codes);
}

beforeEach(() => logIn());

test('codes whose lookup failed are entered again, with all others of their type', async () => {
  await scanInVain('M10010001', 'M10010002');
  await scan(['F10010001', 'X10010001']);
  await open();
  await see('X10010001');
  await tap('查询失败');
  await see('M10010002');
  await tap('录入');
  await see('请选择要录入的条码！');

  await tap('全选');
  await see('已选:3/条');
  await tap('M10010002');
  await see('已选:2/条');
  await tap('录入');
  await see('查询失败服务器繁忙');
  await seeNot('M10010001');
  expect(screen.queryByText('M10010002')).toBeNull();
  await see('F10010001');
  await see('已选:0/条');
  expect(callback).toHaveBeenCalledTimes(1);

  await tap('匹配成功');
  await see('数量：2');
  await tap('展开');
  await see('M10010002');
  await see('M10010001');
});

test('codes that are entered again after the login has ended wait for the next one', async () => {
  await scanInVain('M10010001');
  await open();
  await tap('查询失败');
  await tap('M10010001');
  backend.faults.answer('query_url', refuse('', -2));
  await tap('录入');
  await logInAs('13800000001');
  await seeNot('M10010001');
});

test('who leaves while codes are looked up finds them entered', async () => {
  await scanInVain('M10010001');
  await open();
  await tap('查询失败');
  await tap('M10010001');
  const release = backend.faults.hold('query_url');
  await tap('录入');
  await see('查询中');
  release();
  await waitFor(() => expect(callback).toHaveBeenCalled());
  expect(callsTo('query_url')).toHaveLength(2);
});

test.each([
  [{ effectiveType: 0 }, 'M20010001', 'M10010001'],
  [{ fromPage: 'basestore' }, 'M30010001', 'M10010001'],
])('%j shows its own scans alone', async (params, own, other) => {
  await scan(['M10010001']);
  await scan(['M20010001'], 0);
  backend.faults.answer(
    'query_url',
    replyWith({ product: { productMd5: 'k', suit: '古铜', grade: '甲级' } }),
  );
  await scan(['M30010001'], 1, 'basestore');
  await open(params);
  await tap('匹配成功');
  await see(own);
  expect(screen.queryByText(other)).toBeNull();
});
