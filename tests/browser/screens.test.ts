import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openApp } from './phone.ts';

let phone: Awaited<ReturnType<typeof openApp>>;
let origin: string;

before(async () => {
  phone = await openApp('');
  ({ origin } = new URL(phone.page.url()));
  await phone.page.evaluate(() => localStorage.setItem('token', 'u1.1'));
});
after(() => phone.close());

const start = async (route: string, params: Record<string, string>) => {
  const place = `${route}?${new URLSearchParams(params)}`;
  await phone.page.goto('about:blank');
  await phone.page.goto(`${origin}/#${encodeURIComponent(place)}`);
};
const web = () => phone.page.frameLocator('iframe');
const tap = (text: string) => web().getByText(text, { exact: true }).tap();
const back = () => phone.page.evaluate(() => window.postMessage('back'));
const bar = () => phone.page.getByLabel('返回', { exact: true });

test('a page of the maker talks with the app; back leads through its history, then out', async () => {
  await start('commonWebPage', { url: `${origin}/demo/h5/bridge`, pageTitle: '网页功能' });
  await tap('应用版本');
  await web().getByText('getAppVer：').waitFor();
  assert.match((await phone.page.locator('iframe').getAttribute('src'))!, /token=u1\.1/);
  await tap('下一页');
  await bar().waitFor({ state: 'detached' });
  await back();
  await tap('读取');
  await web().getByText('getStorage：null').waitFor();
  await web().getByPlaceholder('内容').fill('五金包缺件');
  await tap('保存');
  await tap('读取');
  await web().getByText('getStorage："五金包缺件"').waitFor();
  await bar().waitFor();
  await back();
  await phone.page.locator('iframe').waitFor({ state: 'detached' });
});

test('a page of another host is only shown, also where a page of the maker leads to it', async () => {
  await start('commonWebPage', { url: `${origin}/demo/h5/bridge` });
  await tap('应用版本');
  await web().getByText('getAppVer：').waitFor();
  await tap('其他网站');
  const foreign = `${origin.replace('localhost', '127.0.0.1')}/demo/h5/bridge`;
  await phone.page.waitForFunction(() => !document.querySelector('iframe')?.contentDocument);
  await web().getByText('应用版本').waitFor();
  const frame = phone.page.frame({ url: foreign })!;
  const heard = await frame.evaluate(async () => {
    const messages: unknown[] = [];
    window.addEventListener('message', ({ data }) => messages.push(data));
    for (const type of ['getAppVer', 'exit']) window.parent.postMessage(JSON.stringify({ type }), '*');
    await new Promise((done) => setTimeout(done, 500));
    return messages;
  });
  assert.deepEqual(heard, []);
  assert.equal(await phone.page.locator('iframe').count(), 1);
});

test('a PDF file shows page by page; one that is none says so', async () => {
  await start('PdfView', { filePath: `${origin}/demo/h5/file/id/report.pdf`, fileName: '检测报告' });
  await phone.page.getByText('1/2').waitFor();
  await phone.page.locator('.pdf canvas').first().waitFor();
  await phone.page.locator('.pdf').evaluate((pages) => pages.scrollTo(0, pages.scrollHeight));
  await phone.page.getByText('2/2').waitFor();
  await start('PdfView', { filePath: `${origin}/demo/h5/file/id/notes.pdf` });
  await phone.page.getByText('文件读取失败！').waitFor();
});
