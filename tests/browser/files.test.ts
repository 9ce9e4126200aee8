import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { after, before, test } from 'node:test';
import { serveApp } from '../../backend/serve.ts';
import { buildForBrowser } from '../../scripts/build.ts';
import { openPhone } from './phone.ts';

const port = 8198;
let served: Awaited<ReturnType<typeof serveApp>>;
let phone: Awaited<ReturnType<typeof openPhone>>;

before(async () => {
  buildForBrowser('dist');
  served = await serveApp(port, 'dist');
  phone = await openPhone(`http://localhost:${port}/#showcase?section=Files`);
});
after(async () => {
  await phone.browser.close();
  served.server.close();
});

const tap = (text: string | RegExp) => phone.page.getByText(text).last().tap();
const see = (text: string | RegExp) => phone.page.getByText(text).last().waitFor();

/** Sends the beginning of a file and then hangs up. */
const brokenFile = () =>
  new Response(
    new ReadableStream({
      start: (body) => body.enqueue(new Uint8Array(5000)),
      pull: (body) =>
        new Promise((done) => setTimeout(done, 200)).then(() => body.error(new Error('broken'))),
    }),
  );

test('a whole download survives a reload, a broken one leaves nothing', async () => {
  await tap('下载 安装说明.txt');
  await see('下载成功');
  served.faults.answer('/api/file/download', brokenFile());
  await tap('下载 产品检测报告.pdf');
  await see('下载失败文件保存失败');
  await phone.page.reload();
  await see(/删除 安装说明.*94B/);
  assert.equal(await phone.page.getByText(/删除 产品检测报告/).count(), 0);
});

test('a picked picture reaches the file service under its name', async () => {
  await tap(/^选择图片$/);
  const chooser = phone.page.waitForEvent('filechooser');
  await tap('图库');
  const buffer = readFileSync('backend/samples/door.jpg');
  await (await chooser).setFiles({ name: '大门 #1.jpg', mimeType: 'image/jpeg', buffer });
  await see(/768 × 1024/);
  await tap('postImageList');
  await see(/"originalFilename": "大门 #1.jpg"/);
});
