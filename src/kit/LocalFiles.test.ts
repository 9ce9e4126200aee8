import { disk } from '@/base/files/disk';
import { doDownload } from '@/base/tools/files';
import { refuse } from '../../backend/service';
import { backend, requests } from '../../tests/backend';
import { shorten } from '../../tests/shorten';
import { LocalFiles } from './LocalFiles';

const download = 'http://localhost/demo/file/api/file/download?fileId=';
const files = new LocalFiles('测试');

test('a copy is fetched once, and files of one name have a copy each', async () => {
  const notes = { fileId: 'notes', downloadUrl: '', url: `${download}notes`, originalFilename: '附件.txt' };
  const report = { fileId: 'report', url: `${download}report`, originalFilename: '附件.txt' };
  expect(await files.find(notes)).toBeUndefined();
  const first = await files.fetch(notes);
  await files.fetch(report);
  expect(await files.fetch(notes)).toEqual(first);
  expect(requests).toHaveLength(2);
  expect(await disk.readText(files.pathOf(notes))).toMatch('安装说明');
  expect(await disk.list('/documents/柘岭掌册/测试')).toMatchObject([{ size: 94 }, { size: 81598 }]);
});

const page = (body: BodyInit, status = 200, type = 'text/html') =>
  new Response(body, { status, headers: { 'Content-Type': type } });

const cutOff = () =>
  new ReadableStream({
    start: (body) => body.enqueue(new Uint8Array(10)),
    pull: (body) => body.error(new Error('connection lost')),
  });

test.each([
  ['an envelope', () => refuse('文件已过期'), '文件已过期'],
  ['an envelope that calls itself a page', () => page('{"resultmsg":"请先登录"}'), '请先登录'],
  ['an error page', () => page('<html>', 404), '请求地址未找到'],
  ['an error page under the status of a success', () => page('\n<!DOCTYPE html>'), '下载失败！'],
  ['half a file', () => page(cutOff(), 200, 'application/pdf'), '文件保存失败'],
])('%s is no file: the older copy stays', async (_, answer, text) => {
  const path = '/documents/价格.pdf';
  await disk.write(path, 'older');
  backend.faults.answer('/api/file/download', answer());
  expect(await doDownload(`${download}report`, path)).toMatchObject({ ok: false, text });
  expect(await disk.readText(path)).toBe('older');
});

test('a script that calls every reply a page still delivers files', async () => {
  backend.faults.answer('/api/file/download', page('%PDF-1.4'));
  await doDownload(`${download}report`, '/documents/a.pdf');
  expect(await disk.readText('/documents/a.pdf')).toBe('%PDF-1.4');
});

test('a download ends with the last who wants it, and the next one begins anew', async () => {
  const file = { fileId: 'report', url: `${download}report`, originalFilename: '报告.pdf' };
  const release = backend.faults.hold('/api/file/download');
  const given = [files.fetch(file), files.fetch(file)];
  await files.find(file);
  given[0]!.abort();
  release();
  expect(await given[1]).toMatchObject({ ok: true });
  expect(requests).toHaveLength(1);

  await disk.remove(files.pathOf(file));
  backend.faults.hold('/api/file/download');
  const hanging = files.fetch(file);
  await new Promise((done) => setTimeout(done, 50));
  hanging.abort();
  expect(await files.fetch(file)).toMatchObject({ ok: true });
});

test('silence is a failure, slowness is none', async () => {
  const restore = shorten(180_000, 300);
  const pieces = (count: number) =>
    new ReadableStream({
      async pull(body) {
        await new Promise((done) => void setTimeout(done, count > 0 ? 100 : 1000));
        count -= 1;
        body.enqueue(new Uint8Array(10));
        if (count === 0) body.close();
      },
    });
  backend.faults.answer('/api/file/download', page(pieces(5), 200, 'application/pdf'));
  expect(await doDownload(`${download}report`, '/documents/slow.pdf')).toMatchObject({ ok: true });
  backend.faults.answer('/api/file/download', page(pieces(0), 200, 'application/pdf'));
  const silent = await doDownload(`${download}report`, '/documents/silent.pdf');
  expect(silent).toMatchObject({ ok: false, text: '网络请求超时' });
  restore();
});
