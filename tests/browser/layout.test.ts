import assert from 'node:assert/strict';
import { road } from './phone.ts';

road('a long remark stays in its cell of a table, and opens there', async ({ page, open }) => {
  const box = async (text: string | RegExp) => (await page.getByText(text).last().boundingBox())!;
  await open('showcase?section=Marks');
  await page.getByLabel('展开').waitFor();
  const isInside = async () => {
    const [before, remark, next] = [await box('永康门业'), await box(/^门框已复尺/), await box('已复尺')];
    return remark.x > before.x + before.width && remark.width > 20 && remark.x + remark.width < next.x;
  };
  assert.ok(await isInside());
  const { height } = await box(/^门框已复尺/);
  await page.getByLabel('展开').tap();
  await page.getByLabel('收起').waitFor();
  assert.ok(await isInside());
  assert.ok((await box(/^门框已复尺/)).height > 2 * height);
});

road('a long text leaves the title of its dialog alone', async ({ page, open }) => {
  await open('showcase?section=Dialogs');
  await page.getByText('tip, long').tap();
  const title = await page.getByText(/^永康基地与重庆基地/).boundingBox();
  const text = await page
    .getByText(/^本次发货计划/)
    .locator('../..')
    .boundingBox();
  assert.ok(title!.height > 40);
  assert.ok(title!.y + title!.height <= text!.y);
});
