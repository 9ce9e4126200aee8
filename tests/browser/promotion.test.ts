import assert from 'node:assert/strict';
import { road, savedCode } from './phone.ts';

const card = 'BEGIN:VCARD\r\nFN:周敏\r\nTEL;CELL;VOICE:13800000001\r\nADR:\r\nEND:VCARD';

road('the shared picture holds the code where the user moved it', async ({ page, tap, back, open }) => {
  await open('promotionQRCode');
  const input = (index: number) => page.locator('input').nth(index);
  const buttonAtRight = (index: number) => page.getByRole('button').nth(index);

  await page.getByPlaceholder('请输入姓名').fill('周敏');
  await page.getByPlaceholder('请输入电话').fill('13800000001');
  await tap('下一步');
  await page.getByText('请选择背景图片').waitFor();
  const chooser = page.waitForEvent('filechooser');
  await tap('选择文件');
  await (await chooser).setFiles('backend/samples/door.jpg');
  await page.locator('img').last().waitFor({ state: 'attached' });
  const report = page.waitForRequest(/emqr\/up\/\?fn=%E5%91%A8%E6%95%8F&tel=13800000001&adr=$/);
  await tap('下一步');
  await report;

  await page.mouse.move(195, 440);
  await page.mouse.down();
  await page.mouse.move(135, 320, { steps: 5 });
  await page.mouse.up();
  await buttonAtRight(2).tap();
  const code = await savedCode(page, () => tap('微信好友'));
  assert.equal(code?.text, card);
  assert.ok(code.position.topRight.x < 195, 'it stands left of the middle');

  await tap('取消');
  await page.waitForTimeout(500);
  await back();
  assert.equal(await input(0).inputValue(), '周敏');
});
