import assert from 'node:assert/strict';
import { road, type Hand } from './phone.ts';

/** A user who opens web pages by a link from outside. */
async function guestOf({ page, open }: Hand) {
  const { origin } = new URL(page.url());
  await page.evaluate(() => localStorage.setItem('token', 'u1.1'));
  const web = page.frameLocator('iframe');
  return {
    page,
    origin,
    web,
    start: (route: string, params: Record<string, string>) =>
      open(encodeURIComponent(`${route}?${new URLSearchParams(params)}`)),
    tap: (text: string) => web.getByText(text, { exact: true }).tap(),
  };
}

road('a page of the maker talks with the app; back leads through its history, then out', async (hand) => {
  const { page, origin, web, start, tap } = await guestOf(hand);
  const back = () => page.evaluate(() => window.postMessage('back'));
  const bar = page.getByLabel('返回', { exact: true });
  await start('commonWebPage', { url: `${origin}/demo/h5/bridge`, pageTitle: '网页功能' });
  await tap('应用版本');
  await web.getByText('getAppVer：').waitFor();
  assert.match((await page.locator('iframe').getAttribute('src'))!, /token=u1\.1/);
  await tap('下一页');
  await bar.waitFor({ state: 'detached' });
  await back();
  await tap('读取');
  await web.getByText('getStorage：null').waitFor();
  await web.getByPlaceholder('内容').fill('五金包缺件');
  await tap('保存');
  await tap('读取');
  await web.getByText('getStorage："五金包缺件"').waitFor();
  await bar.waitFor();
  await back();
  await page.locator('iframe').waitFor({ state: 'detached' });
});

road('a page of another host is only shown, also where a page of the maker leads to it', async (hand) => {
  const { page, origin, web, start, tap } = await guestOf(hand);
  await start('commonWebPage', { url: `${origin}/demo/h5/bridge` });
  await tap('应用版本');
  await web.getByText('getAppVer：').waitFor();
  await tap('其他网站');
  const foreign = `${origin.replace('localhost', '127.0.0.1')}/demo/h5/bridge`;
  await page.waitForFunction(() => !document.querySelector('iframe')?.contentDocument);
  await web.getByText('应用版本').waitFor();
  const frame = page.frame({ url: foreign })!;
  const heard = await frame.evaluate(async () => {
    const messages: unknown[] = [];
    window.addEventListener('message', ({ data }) => messages.push(data));
    for (const type of ['getAppVer', 'exit']) window.parent.postMessage(JSON.stringify({ type }), '*');
    await new Promise((done) => setTimeout(done, 500));
    return messages;
  });
  assert.deepEqual(heard, []);
  assert.equal(await page.locator('iframe').count(), 1);
});

road('a PDF file shows page by page; one that is none says so', async (hand) => {
  const { page, origin, start } = await guestOf(hand);
  await start('PdfView', { filePath: `${origin}/demo/h5/file/id/report.pdf`, fileName: '检测报告' });
  await page.getByText('1/2').waitFor();
  await page.locator('.pdf canvas').first().waitFor();
  await page.locator('.pdf').evaluate((pages) => pages.scrollTo(0, pages.scrollHeight));
  await page.getByText('2/2').waitFor();
  await start('PdfView', { filePath: `${origin}/demo/h5/file/id/notes.pdf` });
  await page.getByText('文件读取失败！').waitFor();
});

road('a PDF file has its texts in the web view of an old phone, too', async (hand) => {
  const { page, origin, start } = await guestOf(hand);
  await page.addInitScript(() => {
    const younger: [object, string][] = [
      [window, 'structuredClone'],
      [ArrayBuffer.prototype, 'transferToFixedLength'],
      [AbortSignal, 'any'],
      [Promise, 'withResolvers'],
    ];
    for (const [owner, name] of younger) Reflect.deleteProperty(owner, name);
  });
  await start('PdfView', { filePath: `${origin}/demo/h5/file/id/report.pdf` });
  await page.waitForFunction(() => {
    const paper = document.querySelector<HTMLCanvasElement>('.pdf canvas');
    // The title stands alone there.
    const points = paper?.getContext('2d')?.getImageData(0, 0, paper.width, 60).data ?? [];
    return points.some((value, index) => index % 4 === 0 && value < 128 && points[index + 3] === 255);
  });
});
