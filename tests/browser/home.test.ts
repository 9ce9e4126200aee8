import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openApp } from './phone.ts';

let phone: Awaited<ReturnType<typeof openApp>>;
const products: string[] = [];
before(async () => {
  phone = await openApp('');
  phone.page.on('request', (request) => {
    const page = /recommend.*\/page\/(\d+)/.exec(request.url());
    if (page) products.push(page[1]!);
  });
});
after(() => phone.close());

test('further products come when somebody scrolls to the end of the first', async () => {
  const { page } = phone;
  await page.reload();
  await page
    .getByText(/防盗门/)
    .first()
    .waitFor();
  await page.waitForTimeout(500);
  assert.deepEqual(products, ['1']);
  await page.mouse.move(200, 400);
  await Promise.all([page.waitForRequest(/page\/2/), page.mouse.wheel(0, 5000)]);
});

test('nothing lies on the search entry while something waits for approval', async () => {
  const { page } = phone;
  await page.evaluate(() => localStorage.setItem('token', 'u1.1'));
  await page.reload();
  await page.getByText(/^待审批/).waitFor();
  const entry = page.getByText('搜索', { exact: true });
  await entry.scrollIntoViewIfNeeded();
  const { y, height } = (await entry.boundingBox())!;
  await page.touchscreen.tap(60, y + height / 2);
  await page.getByPlaceholder(/搜索/).waitFor();
});
