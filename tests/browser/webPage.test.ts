import assert from 'node:assert/strict';
import { liftFinger, road, type Hand } from './phone.ts';

const pages: Record<string, string> = {
  '/h5/first': `<script>
      ReactNativeWebView.postMessage('第一页说话');
      greet = (text) => ReactNativeWebView.postMessage('收到' + text);
    </script><a href="/h5/second">下一页</a>`,
  '/h5/second': `<button onclick="ReactNativeWebView.postMessage('第二页说话')">说话</button>`,
};

/** Opens the web pages of the showcase, with those above in place of a server's. */
async function openPages({ page, open, ...finger }: Hand) {
  await page.route('**/h5/*', (route) => {
    const body = pages[new URL(route.request().url()).pathname];
    const headers = { 'Cross-Origin-Embedder-Policy': 'credentialless' };
    return route.fulfill({
      status: body ? 200 : 404,
      contentType: 'text/html; charset=utf-8',
      body,
      headers,
    });
  });
  await open('showcase?section=WebView');
  const goTo = async (address: string) => {
    await page.getByPlaceholder('网址').fill(address);
    await page.getByPlaceholder('网址').press('Enter');
  };
  const hear = (text: string | RegExp) => page.getByText(text).waitFor();
  return { ...finger, page, goTo, hear };
}

road('a page and the app hear each other, and the page goes back by itself', async (hand) => {
  const { page, tap, goTo, hear } = await openPages(hand);
  const frame = page.frameLocator('iframe').first();
  await goTo('/h5/first');
  await hear('第一页说话，打开完毕，第一页');
  await tap('问候');
  await hear(/收到你好$/);
  await page.evaluate(() => window.postMessage('别人说话', '*'));
  await frame.getByText('下一页').tap();
  await hear(/收到你好，打开完毕，可以后退$/);
  await frame.getByText('说话').tap();
  await hear(/第二页说话$/);
  await tap('后退');
  await frame.getByText('下一页').waitFor();
  // In a browser the page that comes back finds nobody to talk to.
  assert.match(hand.failures.pop()!, /ReactNativeWebView is not defined/);
});

road('a page that is missing, or whose server is silent, is told', async (hand) => {
  const { goTo, hear } = await openPages(hand);
  await goTo('/h5/missing');
  await hear(/状态404，打开完毕/);
  assert.match(hand.failures.pop()!, /404/);
  await goTo('http://localhost:9/');
  await hear(/无法连接$/);
  assert.match(hand.failures.pop()!, /UNSAFE_PORT/);
});

road('an article is as high as its text, each text anew, and its links leave the app alone', async (hand) => {
  const { page, see, tap, hear } = await openPages(hand);
  const settled = async (isSettled: (height: number) => boolean, which = -1) => {
    const height = async () => (await page.locator('iframe').nth(which).boundingBox())!.height;
    while (!isSettled(await height())) await page.waitForTimeout(50);
    return height();
  };
  const short = await settled((now) => now > 200);
  // The article above has pictures, and pushes all below it down once they are there.
  await settled((now) => now > 700, -2);
  // Right after a scroll the browser still sends a tap to the frame that lay there before.
  await see('长文').scrollIntoViewIfNeeded();
  await liftFinger(page);
  await tap('长文');
  await settled((now) => now > 1000);
  await tap('短文');
  assert.equal(await settled((now) => now < 1000), short);

  const article = page.frameLocator('iframe').last();
  // A headless browser makes no click of a tap inside a frame.
  await article.getByText('图片').click();
  await hear('{"label":"img","src":"height.png"}');
  const browser = page.context().waitForEvent('page');
  await article.getByText('查看细则').click();
  await browser;
  await hear('{"label":"href","value":"https://example.com/rules"}');
});

road('a tapped picture of an article opens large, with the others beside it', async (hand) => {
  const { page, hear } = await openPages(hand);
  const article = page.locator('iframe').nth(-2).contentFrame();
  await article.locator('img').nth(1).click();
  await hear('2 / 2');
});
