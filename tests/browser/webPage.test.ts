import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openApp } from './phone.ts';

let phone: Awaited<ReturnType<typeof openApp>>;

const pages: Record<string, string> = {
  '/h5/first': `<script>
      ReactNativeWebView.postMessage('第一页说话');
      greet = (text) => ReactNativeWebView.postMessage('收到' + text);
    </script><a href="/h5/second">下一页</a>`,
  '/h5/second': `<button onclick="ReactNativeWebView.postMessage('第二页说话')">说话</button>`,
};

before(async () => {
  phone = await openApp('showcase?section=WebView');
  await phone.page.route('**/h5/*', (route) => {
    const body = pages[new URL(route.request().url()).pathname];
    const headers = { 'Cross-Origin-Embedder-Policy': 'credentialless' };
    return route.fulfill({
      status: body ? 200 : 404,
      contentType: 'text/html; charset=utf-8',
      body,
      headers,
    });
  });
});
after(() => phone.close());

const tap = (text: string) => phone.page.getByText(text, { exact: true }).tap();
const see = (text: string | RegExp) => phone.page.getByText(text).waitFor();
const frame = (number: number) => phone.page.frameLocator('iframe').nth(number);
const open = async (address: string) => {
  await phone.page.getByPlaceholder('网址').fill(address);
  await phone.page.getByPlaceholder('网址').press('Enter');
};

test('a page and the app hear each other, and the page goes back by itself', async () => {
  await open('/h5/first');
  await see('第一页说话，打开完毕，第一页');
  await tap('问候');
  await see(/收到你好$/);
  await phone.page.evaluate(() => window.postMessage('别人说话', '*'));
  await frame(0).getByText('下一页').tap();
  await see(/收到你好，打开完毕，可以后退$/);
  await frame(0).getByText('说话').tap();
  await see(/第二页说话$/);
  await tap('后退');
  await frame(0).getByText('下一页').waitFor();
});

test('a page that is missing, or whose server is silent, is told', async () => {
  await open('/h5/missing');
  await see(/状态404，打开完毕/);
  await open('http://localhost:9/');
  await see(/无法连接$/);
});

test('an article is as high as its text, each text anew, and its links leave the app alone', async () => {
  const height = async () => (await phone.page.locator('iframe').last().boundingBox())!.height;
  const settled = async (isSettled: (height: number) => boolean) => {
    while (!isSettled(await height())) await phone.page.waitForTimeout(50);
    return height();
  };
  const short = await settled((now) => now > 200);
  await tap('长文');
  await settled((now) => now > 1000);
  await tap('短文');
  assert.equal(await settled((now) => now < 1000), short);

  const article = phone.page.frameLocator('iframe').last();
  // A headless browser makes no click of a tap inside a frame.
  await article.getByText('图片').click();
  await see('{"label":"img","src":"height.png"}');
  const browser = phone.page.context().waitForEvent('page');
  await article.getByText('查看细则').click();
  await browser;
  await see('{"label":"href","value":"https://example.com/rules"}');
});

test('a tapped picture of an article opens large, with the others beside it', async () => {
  const article = phone.page.locator('iframe').nth(-2).contentFrame();
  await article.locator('img').nth(1).click();
  await see('2 / 2');
});
