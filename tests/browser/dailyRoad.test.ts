import assert from 'node:assert/strict';
import { test } from 'node:test';
import { logIn, openApp } from './phone.ts';

test('a guest logs in on his way to a module, searches one, and logs out again', async () => {
  const { page, failures, served, close } = await openApp('');
  const see = (text: string) => page.getByText(text, { exact: true }).locator('visible=true').last();
  try {
    await logIn(page, '13800000002');
    await page.keyboard.press('Escape');

    await see('搜索').click();
    await page.getByPlaceholder(/搜索/).fill('收藏');
    await see('我的收藏').click();
    await see('瑞安 甲级防盗门 1号').waitFor();
    await page.keyboard.press('Escape');
    await page.keyboard.press('Escape');

    await see('我的').click();
    await see('陈国强').click();
    await see('退出登录').click();
    await see('新用户请选择验证码登录').waitFor();
    assert.deepEqual(failures, []);
    assert.deepEqual(served.wrongCalls, []);
  } finally {
    await close();
  }
});
