import assert from 'node:assert/strict';
import { test } from 'node:test';
import { liftFinger, logIn, openApp } from './phone.ts';

test('a guest logs in on his way to a module, searches one, and logs out again', async () => {
  const { page, failures, served, close } = await openApp('');
  const see = (text: string) => page.getByText(text, { exact: true }).locator('visible=true').last();
  const press = async (text: string) => {
    await liftFinger(page);
    await see(text).click();
  };
  try {
    await logIn(page, '13800000002');
    await page.keyboard.press('Escape');

    await press('搜索');
    await page.getByPlaceholder(/搜索/).fill('收藏');
    await press('我的收藏');
    await see('瑞安 甲级防盗门').waitFor();
    await page.keyboard.press('Escape');
    await page.keyboard.press('Escape');

    await press('我的');
    await press('陈国强');
    await press('退出登录');
    await see('新用户请选择验证码登录').waitFor();
    assert.deepEqual(failures, []);
    assert.deepEqual(served.wrongCalls, []);
  } finally {
    await close();
  }
});
