import assert from 'node:assert/strict';
import { road } from './phone.ts';

road(
  'a message leads to a new notice, which is read with its attachment and kept',
  async ({ page, see, choose, back, logIn }) => {
    const title = '云境系列安装要点与配套资料';
    const dot = page.getByTestId('unread').locator('visible=true');
    await logIn('13800000002');
    await choose('消息');
    await see('新通知').waitFor();
    assert.equal(await dot.count(), 1);
    await choose('新通知');
    const viewer = page.waitForEvent('popup');
    await choose('产品检测报告.pdf');
    await (await viewer).close();
    await see('已下载').waitFor();
    await page.getByLabel('收藏', { exact: true }).tap();
    await page.locator('[aria-label="收藏"][aria-pressed="true"]').waitFor();
    await back();
    await see('系统消息').waitFor();
    assert.equal(await dot.count(), 0);

    await choose('我的', '我的收藏', '通知', title);
    await see('已下载').waitFor();
  },
);
