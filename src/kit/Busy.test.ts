import { Busy } from './Busy';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

/** Work that ends when the test says so. */
const held = () => {
  let end = () => {};
  const work = new Promise<void>((done) => (end = done));
  return { work, end };
};

test('a look-up gives the form back after a while; its answer leaves alone what is being sent by then', async () => {
  const busy = new Busy();
  const lookUp = held();
  const answer = busy.during(lookUp.work, '查询中');
  await jest.advanceTimersByTimeAsync(19_000);
  expect(busy.loadingWait).toBe(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(busy).toMatchObject({ loadingWait: false, isLookingUp: true });
  busy.show('提交中');
  lookUp.end();
  await answer;
  expect(busy).toMatchObject({ loadingWait: true, loadingWaitText: '提交中', isLookingUp: false });
});

test('a file may take its time and shows how much is here; the back key ends it, and nothing else', async () => {
  const busy = new Busy();
  void busy.until(held().work);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(busy).toMatchObject({ loadingWait: true });
  expect(busy.stop()).toBe(false);

  const abort = jest.fn();
  void busy.bring(Object.assign(held().work, { abort }), '下载中');
  await jest.advanceTimersByTimeAsync(60_000);
  busy.progress(0.12345);
  expect(busy.loadingWaitText).toBe('12.35%');
  expect(busy.stop()).toBe(true);
  busy.progress(0.5);
  expect(busy.loadingWait).toBe(false);
  expect(abort).toHaveBeenCalledTimes(1);
});
