import { createBackend } from './index';

/** What a new backend replies, and what it has to say against the call. */
async function call(address: string, body?: object, backend = createBackend()) {
  const request = new Request(`http://localhost/demo/${address}`, {
    method: body ? 'POST' : 'GET',
    body: body && JSON.stringify(body),
  });
  const reply = await (await backend.app.fetch(request)).json();
  return { ...reply, wrong: backend.wrongCalls };
}

test.each([
  ['showcase/waybills?page=1', undefined, 'page: in the query instead of the path'],
  ['showcase/sign/code/YD20240301', {}, 'code: in the path instead of the body'],
  ['showcase/waybills/page/1?token=u1.1', undefined, 'no token in the path as token'],
  ['order/statistics?page=1&token=u1.1', undefined, 'the platform token, not the order token'],
])('%s is refused', async (address, body, mistake) => {
  const { resultcode, resultmsg, wrong } = await call(address, body);
  expect(resultcode).toBe(-1);
  expect(resultmsg).toContain(mistake);
  expect(wrong).toEqual([resultmsg]);
});

test.each([
  ['of an earlier demo ends', 'new13900000000.17', -2],
  ['of a real service stays', 'eyJhbGciOi.eyJ1aWQiOj.c2lnbmF0dXJl', -1],
])('a login %s', async (_, token, code) => {
  expect(await call(`workflow/api/instance/statusList?token=${token}`)).toMatchObject({ resultcode: code });
});

test('what was changed shows at the next call, in this backend alone', async () => {
  const backend = createBackend();
  const code = 'YD20240301';
  const signed = async (from = backend) => {
    const { data } = await call(
      'showcase/waybills/page/1/pagesize/5/state/已签收/token/u1.1',
      undefined,
      from,
    );
    return data.list.map((waybill: { code: string }) => waybill.code);
  };
  expect((await call('showcase/sign/token/u1.1', { code }, backend)).wrong).toEqual([]);
  expect((await signed())[0]).toBe(code);
  expect(await signed(createBackend())).not.toContain(code);
});

test('who finds the backend at another address than the first caller gets that one everywhere', async () => {
  const { app } = createBackend();
  const newsAt = async (origin: string) => {
    const address = `${origin}/demo/platform/news/list/typeid/1/page/1/pagesize/5/token/guest`;
    return (await app.fetch(new Request(address))).text();
  };
  const news = await newsAt('http://localhost:8090');
  expect(news).toContain('http://localhost:8090/demo/');
  expect(await newsAt('http://192.168.1.5:8090')).toBe(news.replaceAll('localhost', '192.168.1.5'));
});

test('every web page that the home leads to is there', async () => {
  const backend = createBackend();
  const token = backend.world.login(backend.world.people[0]!);
  const { data } = await call(`platform/vkq.php/api/Home/index/token/${token}`, undefined, backend);
  const pages = JSON.stringify(data).match(/http:[^"]*\/h5\/[^"]+/g)!;
  const replies = await Promise.all(pages.map((page) => backend.app.fetch(new Request(page))));
  expect(replies.map(({ status }) => status)).toEqual(pages.map(() => 200));
});
