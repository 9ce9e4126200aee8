import { pending, success } from '@/base/outcome';
import { ownKey, setRecord, setStorage } from '@/base/storage/store';
import { keptReply } from './keptReply';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    keptForTest: string;
  }
}

test('while the answer is late the kept reply serves, and then it gives way', async () => {
  await setStorage('uid', 'u1');
  await setRecord(await ownKey('keptForTest'), 'older');
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate'] });
  let answer = (_: string) => {};
  const call = pending<string>(() => new Promise((done) => (answer = (text) => done(success(text)))));
  const late = jest.fn();
  const reply = keptReply('keptForTest', call, late);
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(await reply).toMatchObject({ data: 'older' });
  answer('newer');
  await new Promise((done) => setTimeout(done));
  expect(late).toHaveBeenCalledWith('newer');
});
