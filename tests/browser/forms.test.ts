import assert from 'node:assert/strict';
import { road } from './phone.ts';

road('a gap below the fold is told once and scrolled to', async ({ page, see, open }) => {
  await open('showcase?section=Vehicles');
  await see('修改车辆').click();
  await see('车牌号').waitFor();
  const photos = page.getByText(/^照片/);
  const submit = page.getByText('提交', { exact: true });
  const middleOf = async (place: typeof photos) => {
    const { y, height } = (await place.boundingBox())!;
    return y + height / 2;
  };
  const fold = await middleOf(submit);
  assert.ok((await middleOf(photos)) > fold, 'the row is hidden at first');
  await submit.click();
  await see('请上传照片').waitFor();
  assert.equal(await page.getByText('请上传照片', { exact: true }).count(), 1);
  await page.waitForTimeout(600);
  const place = await middleOf(photos);
  assert.ok(place > 48 && place < fold, `the row stands at ${place}`);
});
