import assert from 'node:assert/strict';
import { road } from './phone.ts';

road('further products come when somebody scrolls to the end of the first', async ({ page }) => {
  await page.reload({ waitUntil: 'commit' });
  const products: string[] = [];
  page.on('request', (request) => {
    const part = /recommend.*\/page\/(\d+)/.exec(request.url());
    if (part) products.push(part[1]!);
  });
  await page
    .getByText(/防盗门/)
    .first()
    .waitFor();
  await page.waitForTimeout(500);
  assert.deepEqual(products, ['1']);
  // At rest nothing moves, not even out of sight.
  await page.waitForFunction(() => document.getAnimations().every(({ playState }) => playState === 'paused'));
  await page.mouse.move(200, 400);
  await Promise.all([page.waitForRequest(/page\/2/), page.mouse.wheel(0, 5000)]);
});

road('nothing lies on the search entry while something waits for approval', async ({ page }) => {
  await page.evaluate(() => localStorage.setItem('token', 'u1.1'));
  await page.reload();
  await page.getByText(/^待审批/).waitFor();
  const entry = page.getByText('搜索', { exact: true });
  await entry.scrollIntoViewIfNeeded();
  const { y, height } = (await entry.boundingBox())!;
  await page.touchscreen.tap(60, y + height / 2);
  await page.getByPlaceholder(/搜索/).waitFor();
});
