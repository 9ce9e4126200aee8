import assert from 'node:assert/strict';
import { road } from './phone.ts';

road('a scanner loses no key to buttons and dialogs', async ({ page, open }) => {
  await open('showcase?section=Scanning');
  const sent: string[] = [];
  /** As fast as the browser takes keys, which is faster than any scanner. */
  const scan = (text: string) => {
    sent.push(text);
    return page.keyboard.type(text);
  };
  await page.getByText('扫码录入').click();
  await page.locator('textarea:focus').waitFor();
  for (let round = 1; round <= 3; round += 1) {
    await page.getByLabel('蓝牙').click();
    await scan(`M123000${round}\nM45`);
    await page.getByText('确定打开蓝牙？').waitFor();
    await scan(`6000${round}\nM789000${round}\nM99`);
    await page.getByText('取消').click();
    await scan(`9000${round}\n`);
    await page.getByText('确定打开蓝牙？').waitFor({ state: 'detached' });
  }
  await page.getByText('已录入 12').waitFor();
  const listed = await page.getByText(/^M\d{7}$/).allTextContents();
  assert.deepEqual(listed.reverse(), sent.join('').trim().split('\n'));
});
