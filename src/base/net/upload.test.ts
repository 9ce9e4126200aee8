import { shorten } from '../../../tests/shorten';
import { onEvent } from '../events';
import { postForm } from '../tools/requests';

const uploads: Upload[] = [];

/** An upload that goes on when the test says so. */
class Upload {
  status = 200;
  responseText = '{"code":0,"data":7}';
  upload: { onprogress?(event: object): void } = {};
  onload = () => {};
  open() {}
  setRequestHeader() {}
  getResponseHeader = () => null;
  abort = jest.fn();
  send = () => void uploads.push(this);
  reach = (loaded: number) => this.upload.onprogress?.({ loaded, total: 100 });
}

const wait = (time: number) => new Promise((done) => void setTimeout(done, time));
const video = { uri: 'data:video/mp4,a', name: 'a.mp4', type: 'video/mp4' };
const send = () =>
  new Promise((done) => postForm('http://localhost/up', { file: video }, done, (text) => done(text)));

test('three files go up at a time; slowness is no failure, silence is one, and makes room for the next', async () => {
  Object.assign(globalThis, { XMLHttpRequest: Upload });
  const restore = shorten(180_000, 300);
  const told = jest.fn();
  onEvent('uploading', told);
  const sent = [send(), send(), send(), send()];
  await wait(50);
  expect(uploads).toHaveLength(3);
  const [slow, quick, silent] = uploads;
  slow!.reach(20);
  expect(told).toHaveBeenLastCalledWith(0.05);
  quick!.onload();
  expect(await sent[1]).toBe(7);
  for (const loaded of [40, 60, 80, 100]) {
    await wait(100);
    slow!.reach(loaded);
    uploads[3]!.reach(loaded);
  }
  expect(await sent[2]).toBe('网络请求超时');
  expect(silent!.abort).toHaveBeenCalled();
  for (const upload of [slow, uploads[3]]) upload!.onload();
  expect(await Promise.all([sent[0], sent[3]])).toEqual([7, 7]);
  expect(told).toHaveBeenLastCalledWith(undefined);
  restore();
});
