import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openApp } from './phone.ts';

let phone: Awaited<ReturnType<typeof openApp>>;
before(async () => void (phone = await openApp('showcase?section=Lists')));
after(() => phone.close());

const row = (text: string, list: number) => phone.page.getByText(text, { exact: true }).nth(list);

async function drag(from: ReturnType<typeof row>, right: number, down: number) {
  const fingers = await phone.page.context().newCDPSession(phone.page);
  const box = (await from.boundingBox())!;
  const [x, y] = [box.x + 200, box.y + box.height / 2];
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  for (const part of [0.2, 0.4, 0.6, 0.8, 1]) {
    const touchPoints = [{ x: x + right * part, y: y + down * part }];
    await fingers.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
    await phone.page.waitForTimeout(30);
  }
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('a finger pulls for fresh rows', async () => {
  const sign = phone.page.getByRole('progressbar');
  await drag(row('第1行', 0), 0, 180);
  await sign.first().waitFor();
  await sign.first().waitFor({ state: 'hidden' });
});

test('a row that slid open is deleted, and the next one in its place lies closed', async () => {
  const { page, failures } = phone;
  await drag(row('第2行', 1), -120, 0);
  await page.getByText('删除').nth(1).tap();
  await row('第3行', 1).tap();
  await page.getByText('第3行').nth(3).waitFor();
  assert.deepEqual(failures, []);
});

test('a mouse that slides a row open does not press it', async () => {
  const { page } = phone;
  const { x, y } = (await row('第4行', 1).boundingBox())!;
  await page.mouse.move(x + 200, y + 5);
  await page.mouse.down();
  await page.mouse.move(x + 60, y + 5, { steps: 8 });
  await page.mouse.up();
  await page.waitForTimeout(300);
  assert.equal(await page.getByText('第4行').count(), 3);
  await row('第5行', 1).click();
  await page.getByText('第5行').nth(3).waitFor();
});

test('a tap on the edge of a search box starts typing', async () => {
  const { page } = phone;
  const place = page.url().replace('Lists', 'Rows');
  await page.goto('about:blank');
  await page.goto(place);
  await page.getByText('生产基地', { exact: true }).tap();
  const input = page.getByPlaceholder(/搜索/);
  const { x, y } = (await input.locator('..').boundingBox())!;
  await page.touchscreen.tap(x + 100, y + 3);
  assert.ok(await input.evaluate((element) => element === document.activeElement));
});
