import type { Browser } from 'playwright-core';
import { slowPage } from './slowPage.ts';

/** Pages a second are about 2, 5 and 10. */
const speeds = [1500, 4000, 8000];
/** The gap between two rows. */
const usual = 8;

/** The highest stretch without a row in a picture of the screen, along its right edge, where the rows are white. */
async function gapIn(picture: string) {
  const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${picture}`)).blob());
  const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
  canvas.drawImage(image, 0, 0);
  const edge = canvas.getImageData(image.width - 5, 0, 1, image.height).data;
  let [gap, highest] = [0, 0];
  for (let y = 60; y < image.height; y += 1) {
    gap = edge[4 * y] === 255 ? 0 : gap + 1;
    highest = Math.max(highest, gap);
  }
  return highest;
}

/** What the screen shows while a list of 5,000 rows scrolls: not what the page drew, but what came to be seen. */
export async function list(browser: Browser, app: string) {
  const page = await slowPage(browser, `${app}/#showcase?section=LongList`);
  const reader = await (await browser.newContext()).newPage();
  const session = await page.context().newCDPSession(page);
  await page.getByText('运单 W-1', { exact: true }).waitFor();
  await page.waitForTimeout(1000);

  const pictures: string[] = [];
  session.on('Page.screencastFrame', ({ data, sessionId }) => {
    pictures.push(data);
    void session.send('Page.screencastFrameAck', { sessionId });
  });
  const seen: Record<string, string> = {};
  for (const speed of speeds) {
    pictures.length = 0;
    await session.send('Page.startScreencast', { format: 'png' });
    const scroll = { x: 200, y: 700, yDistance: -2 * speed, speed, gestureSourceType: 'mouse' } as const;
    await session.send('Input.synthesizeScrollGesture', scroll);
    await session.send('Page.stopScreencast');
    const gaps: number[] = [];
    for (const picture of pictures) gaps.push(await reader.evaluate(gapIn, picture));
    const frames = gaps.filter((gap) => gap > usual + 2).length;
    seen[`${speed}/s`] = `${frames} of ${gaps.length} frames with a gap, at most ${Math.max(...gaps)} high`;
  }
  await page.context().close();
  await reader.context().close();
  return seen;
}
