import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { openWithGestures, road } from './phone.ts';

async function drag(page: Page, from: Locator, right: number, down: number) {
  const fingers = await page.context().newCDPSession(page);
  const box = (await from.boundingBox())!;
  const [x, y] = [box.x + 200, box.y + box.height / 2];
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  for (const part of [0.2, 0.4, 0.6, 0.8, 1]) {
    const touchPoints = [{ x: x + right * part, y: y + down * part }];
    await fingers.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
    await page.waitForTimeout(30);
  }
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

road('a finger pulls for fresh rows', async (hand) => {
  const { page, see } = hand;
  await openWithGestures(hand, 'Lists');
  const sign = page.getByRole('progressbar');
  await drag(page, see('第1行', 0), 0, 180);
  await sign.first().waitFor();
  await sign.first().waitFor({ state: 'hidden' });
});

road('a row that slid open is deleted, and the next one in its place lies closed', async (hand) => {
  const { page, see } = hand;
  await openWithGestures(hand, 'Lists');
  await drag(page, see('第2行', 1), -120, 0);
  await page.getByText('删除').nth(1).tap();
  await see('第3行', 1).tap();
  await page.getByText('第3行').nth(3).waitFor();
});

road('a mouse that slides a row open does not press it', async (hand) => {
  const { page, see } = hand;
  await openWithGestures(hand, 'Lists');
  const { x, y } = (await see('第4行', 1).boundingBox())!;
  await page.mouse.move(x + 200, y + 5);
  await page.mouse.down();
  await page.mouse.move(x + 60, y + 5, { steps: 8 });
  await page.mouse.up();
  await page.waitForTimeout(300);
  assert.equal(await page.getByText('第4行').count(), 3);
  await see('第5行', 1).click();
  await page.getByText('第5行').nth(3).waitFor();
});

road('a tap on the edge of a search box starts typing', async ({ page, open }) => {
  await open('showcase?section=Rows');
  await page.getByText('生产基地', { exact: true }).tap();
  const input = page.getByPlaceholder(/搜索/);
  const { x, y } = (await input.locator('..').boundingBox())!;
  await page.touchscreen.tap(x + 100, y + 3);
  assert.ok(await input.evaluate((element) => element === document.activeElement));
});
