import { failure, pending, success } from '@/base/outcome';
import { Actions, type ActionSteps, type Question } from './Actions';
import { Busy } from './Busy';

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
  return { seen, note, actions: new Actions({ busy, tell: note, ask, hold: () => () => {} }) };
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
