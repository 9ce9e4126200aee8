import { waitFor } from '@testing-library/react';
import { failure, pending, success, type Failure, type Outcome } from '@/base/outcome';
import { setStorage } from '@/base/storage/store';
import { tellThrough } from '@/base/tell';
import { Actions, unansweredText, type ActionSteps, type Question } from './Actions';
import { Busy } from './Busy';
import { lastingDoubt, screenDoubt, sendInDoubt } from './doubts';

/** A screen that answers every question alike, and notes what happens on it. */
function start(answer = true) {
  const seen: string[] = [];
  const note = (text: string) => void seen.push(text);
  const busy = new Busy();
  busy.subscribe(() => note(busy.loadingWait ? `wait ${busy.loadingWaitText}` : 'free'));
  const ask = async (question: string | Question) => {
    note(String(question));
    return answer;
  };
  tellThrough(note);
  const doubt = screenDoubt('here');
  void doubt.write(false);
  const host = { busy, tell: note, ask, hold: () => () => {}, isAdmitted: async () => true, doubt };
  return { seen, note, host, actions: new Actions(host) };
}

const sends = <T>(outcome: ReturnType<typeof success<T>> | ReturnType<typeof failure>) => ({
  send: () => pending<T>(async () => outcome),
});

test.each<[string, boolean, ActionSteps<string, number>, string[]]>([
  ['what is wrong', true, { check: () => '请输入姓名', ...sends(success(1)) }, ['请输入姓名']],
  ['a question denied', false, { ask: '确定？', ...sends(success(1)) }, ['确定？']],
  [
    'success',
    true,
    {
      ask: (name) => `${name}？`,
      wait: '提交中..',
      ...sends(success(1, '已存')),
      done: (id, said) => said + id,
    },
    ['张三？', 'wait 提交中..', 'free', '已存1'],
  ],
  ['a failure', true, sends(failure('网络请求超时')), ['wait 加载中..', 'free', '网络请求超时']],
  [
    'a failed upload',
    true,
    { upload: async () => failure('文件不存在'), ...sends(success(1)), done: 'never' },
    ['wait 加载中..', 'free', '文件不存在'],
  ],
])('the user sees %s', async (_, answer, steps, expected) => {
  const { actions, seen } = start(answer);
  await actions.run(steps, '张三');
  expect(seen).toEqual(expected);
});

test('a reply without the record that it should hold is a failure like any other', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  const { actions, seen } = start();
  const send = async () => success((null as unknown as { url: string }).url);
  expect(await actions.run({ send, done: 'never' }, '')).toBe(false);
  expect(seen).toEqual(['wait 加载中..', 'free', '数据格式错误']);
  expect(logged).toHaveBeenCalledTimes(1);
  logged.mockRestore();
});

test('one at a time, but what follows a success may start the next', async () => {
  const { actions, seen, note } = start();
  const second = { ...sends(success(2)), done: 'second' };
  const first = { ...sends(success(1)), done: 'first', then: () => actions.run(second, '') };
  const runs = [actions.run(first, ''), actions.run({ ...first, check: () => void note('never') }, '')];
  expect(await Promise.all(runs)).toEqual([true, false]);
  expect(seen.filter((text) => /first|second|never/.test(text))).toEqual(['first', 'second']);
});

describe('what nobody has answered', () => {
  const lost: Failure = { ok: false, text: '网络请求超时', unanswered: true };
  const answers = (outcome: Outcome<number>) => ({ send: async () => outcome });
  const again = '上次操作没有收到答复，可能已经成功。仍要继续吗？';

  test('may have been done, whatever the action has to say of a failure', async () => {
    const { actions, host, seen, note } = start();
    const follows = {
      otherwise: (code?: number) => note(`failed: ${code}`),
      unanswered: () => note('unanswered'),
    };
    await actions.run({ ...answers({ ...lost, code: -1 }), failed: '保存失败', ...follows }, '');
    expect(seen.slice(2)).toEqual([unansweredText, 'failed: undefined', 'unanswered']);
    expect(await host.doubt.read()).toBe(true);
  });

  test.each<[string, Partial<ActionSteps<string, number>>, Outcome<number>, boolean, boolean]>([
    ['a success ends the doubt', {}, success(1), true, false],
    ['so does a refusal', {}, { ok: false, text: '已提交', code: -1 }, true, false],
    ['what never went out tells nothing', {}, failure('网络请求失败'), true, true],
    ['an upload tells nothing', { upload: async () => ({ ...lost, code: -1 }) }, success(1), true, true],
    ['what reads asks nothing', { reads: true }, success(1), false, true],
    ['nor what is tapped again and again', { repeats: true }, lost, false, true],
  ])('%s', async (_, steps, outcome, isAsked, inDoubt) => {
    const { actions, host, seen } = start();
    await host.doubt.write(true);
    await actions.run({ ...steps, ...answers(outcome) }, '');
    expect([seen.includes(again), await host.doubt.read()]).toEqual([isAsked, inDoubt]);
  });

  test('goes out once more only when the user wants it to', async () => {
    const { actions, host, seen } = start(false);
    await host.doubt.write(true);
    await actions.run({ ask: '提交？', ...answers(success(1)) }, '');
    expect(seen).toEqual([again]);
  });

  test('is written down before it goes out, for its user alone, until somebody answers', async () => {
    await setStorage('uid', 'u1');
    const isDoubted = () => lastingDoubt('goods').read();
    // The phone closes the app.
    void sendInDoubt(lastingDoubt('goods'), true, () => new Promise<never>(() => {}));
    await waitFor(async () => expect(await isDoubted()).toBe(true));
    await setStorage('uid', 'u2');
    expect(await isDoubted()).toBe(false);

    await setStorage('uid', 'u1');
    await sendInDoubt(lastingDoubt('goods'), true, async () => failure('没有网络'));
    expect(await isDoubted()).toBe(true);
    await sendInDoubt(lastingDoubt('goods'), true, async () => success(1));
    expect(await isDoubted()).toBe(false);
  });

  test('is what he leaves behind while it is sent; nothing follows an upload that he has left', async () => {
    const { actions, host } = start();
    const send = jest.fn(() => new Promise<never>(() => {}));
    const sending = actions.run({ send }, '');
    await new Promise((done) => setTimeout(done));
    expect(actions.leave()).toBe(true);
    expect([await sending, await host.doubt.read()]).toEqual([false, true]);

    const uploading = actions.run({ upload: () => new Promise<never>(() => {}), send }, '');
    await new Promise((done) => setTimeout(done));
    actions.leave();
    await uploading;
    expect(send).toHaveBeenCalledTimes(1);
  });
});
