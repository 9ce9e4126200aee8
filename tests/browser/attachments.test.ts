import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { openWithGestures, road } from './phone.ts';

road('a finger sorts the cells and opens none', async (hand) => {
  const { page } = hand;
  await openWithGestures(hand, 'Attachments');
  const cell = (name: string) => page.getByLabel(name).last();
  const middle = async (name: string) => {
    const { x, y, width, height } = (await cell(name).boundingBox())!;
    return { x: x + width / 2, y: y + height / 2 };
  };
  await cell('安装说明.txt').scrollIntoViewIfNeeded();
  const fingers = await page.context().newCDPSession(page);
  const [from, to] = [await middle('安装说明.txt'), await middle('防盗门样品.jpg')];
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [from] });
  await page.waitForTimeout(500);
  for (const part of [0.25, 0.5, 0.75, 1]) {
    const touchPoints = [{ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part }];
    await fingers.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
    await page.waitForTimeout(50);
  }
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await page.getByText(/^\[\{"fileId":"notes".*"door".*"report"/).waitFor();
  assert.equal(page.context().pages().length, 1);
});

road('a picked picture comes as data, and opens among the others', async ({ page, open }) => {
  await open('showcase?section=Attachments');
  await page.getByLabel('添加图片').nth(1).tap();
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('相册').tap();
  const buffer = readFileSync('backend/samples/door.jpg');
  await (
    await chooser
  ).setFiles(['1.jpg', '2.jpg'].map((name) => ({ name, mimeType: 'image/jpeg', buffer })));
  const data = 'data:image/jpeg;base64,/9j/';
  await page.getByText(data).waitFor();
  await page.locator(`img[src^="${data}"]`).nth(1).tap();
  await page.getByText('2 / 2').waitFor();
});
