import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { road } from './phone.ts';

/** Sends the beginning of a file and then hangs up. */
const brokenFile = () =>
  new Response(
    new ReadableStream({
      start: (body) => body.enqueue(new Uint8Array(5000)),
      pull: (body) =>
        new Promise((done) => setTimeout(done, 200)).then(() => body.error(new Error('broken'))),
    }),
  );

road(
  'a whole download survives a reload, a broken one leaves nothing',
  async ({ page, failures, served, open, see, tap }) => {
    await open('showcase?section=Files');
    await tap('下载 安装说明.txt');
    await see('下载成功').waitFor();
    served.faults.answer('/api/file/download', brokenFile());
    await tap('下载 产品检测报告.pdf');
    await see('下载失败文件保存失败').waitFor();
    assert.match(failures.pop()!, /INCOMPLETE_CHUNKED/);
    await page.reload();
    await see(/删除 安装说明.*94B/).waitFor();
    assert.equal(await page.getByText(/删除 产品检测报告/).count(), 0);
  },
);

road('a picked picture reaches the file service under its name', async ({ page, open, see, tap }) => {
  await open('showcase?section=Files');
  await tap(/^选择图片$/);
  const chooser = page.waitForEvent('filechooser');
  await tap('图库');
  const buffer = readFileSync('backend/samples/door.jpg');
  await (await chooser).setFiles({ name: '大门 #1.jpg', mimeType: 'image/jpeg', buffer });
  await see(/768 × 1024/).waitFor();
  await tap('postImageList');
  await see(/"originalFilename": "大门 #1.jpg"/).waitFor();
});
