/*
 * Starts the whole app against the test backend and checks whom the face guard lets in while the
 * platform's answer is missing or late. `startAgain` sets up a login with or without an earlier
 * pass; the tests then tap, count the questions asked and look at which screen is open.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { pressBack, see, startApp, tap } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';
import { endPass } from './facePass';

const question = 'isNeedCompareFace';
/**
 * Each prepared answer serves one call; after `count` calls the backend answers by itself again. A
 * body can be read only once, hence a new `Response` each time.
 */
const loseAnswers = (count: number) => {
  for (let i = 0; i < count; i += 1) backend.faults.answer(question, new Response('', { status: 502 }));
};
const isAway = () => waitFor(() => expect(nav.current()).not.toBe('tabmain'));

/** Starts the app anew for one of the demo's people, who has passed with his login before, or not. */
async function startAgain(person: number, hasPassed: boolean) {
  const token = backend.world.login(backend.world.people[person]!);
  // The module's memory outlives a test, so the pass of the test before must be ended first.
  await endPass();
  await setStorage('token', token);
  // Only the storage is filled, not the memory, just as after a restart of the app.
  if (hasPassed) await setStorage('facePassToken', token);
  await startApp();
  await see('物流查询');
}

test('who has passed gets in without an answer, and is asked about until there is one', async () => {
  loseAnswers(3);
  await startAgain(1, true);
  // The start makes the first call, and the first two taps make calls 2 and 3, all lost. The third
  // tap gets an answer with call 4, so the fourth tap asks nothing.
  for (const calls of [2, 3, 4, 4]) {
    await tap('物流查询');
    await isAway();
    await waitFor(() => expect(callsTo(question)).toHaveLength(calls));
    expect(screen.queryByText(/获取人脸比对信息失败/)).toBeNull();
    await pressBack();
  }
});

test('who has never passed stays outside, whatever he taps', async () => {
  loseAnswers(3);
  await startAgain(1, false);
  await see(/获取人脸比对信息失败/);
  await tap('物流查询');
  await waitFor(() => expect(callsTo(question)).toHaveLength(2));
  // It leads to the orders.
  const banner = await waitFor(() => document.querySelector('img[src*="banner/2"]')!);
  await act(async () => void fireEvent.click(banner));
  await waitFor(() => expect(callsTo(question)).toHaveLength(3));
  expect(nav.current()).toBe('tabmain');
});

test('a web page opens nothing for him either', async () => {
  loseAnswers(3);
  await startAgain(1, false);
  await see(/获取人脸比对信息失败/);
  await act(async () => nav.push('commonWebPage', { url: 'http://localhost/demo/h5/first' }));
  await waitFor(() => expect(document.querySelector('iframe')).toBeTruthy());
  const source = document.querySelector('iframe')!.contentWindow;
  const data = JSON.stringify({ type: 'toPage', pageName: 'HttpDnsSetting', params: {} });
  await act(
    async () =>
      void window.dispatchEvent(new MessageEvent('message', { data, origin: 'http://localhost', source })),
  );
  // One call at the start and one for the page's message: the message went through the guard too.
  await waitFor(() => expect(callsTo(question)).toHaveLength(2));
  expect(nav.current()).toBe('commonWebPage');
});

test('a late answer counts as well: the pass is over, and the face is asked for where he is by then', async () => {
  const release = backend.faults.hold(question);
  await startAgain(2, true);
  await tap('物流查询');
  // Real time passes here. After four seconds the guard is still waiting for the answer, and only
  // later lets him in without it.
  await act(() => new Promise((done) => setTimeout(done, 4000)));
  expect(nav.current()).toBe('tabmain');
  await isAway();
  release();
  await see('立即拍照');
  // The late answer wanted a face, so the stored pass had to go.
  expect(await getAsyncStorage('facePassToken')).toBeNull();
});
