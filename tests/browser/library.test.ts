import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fingerOn, logIn, openApp } from './phone.ts';

test('a dealer finds a door by base and filter, puts it into his album, follows it and copies its link', async () => {
  const { page, failures, served, close } = await openApp('');
  const { see, choose } = fingerOn(page);
  const door = '云境Ⅲ 玻璃庭院双开门';
  try {
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    await logIn(page, '13800000002');
    await page.keyboard.press('Escape');
    await choose('产品', '新产品库', '全部基地', '永康基地');
    await see('木门').waitFor({ state: 'hidden' });
    await choose('筛选', '请选择花色', '花色 05', '筛选');
    await see('取消筛选').waitFor();
    await choose(door, '加入图册');
    await see('移除图册').waitFor();
    await choose('关注');
    await see('取消关注').waitFor();
    await page.getByLabel('更多').tap();
    await choose('复制链接地址');
    await see('复制成功').waitFor();
    const link = await page.evaluate(() => navigator.clipboard.readText());
    assert.match(link, /^http.*\?productid=p\d+$/);

    await page.keyboard.press('Escape');
    await page.getByLabel('移除图册').waitFor();
    assert.equal(
      await page
        .getByLabel('电子图册')
        .innerText()
        .then((text) => text.replace(/\D/g, '')),
      '1',
    );
    await page.keyboard.press('Escape');
    await choose('我关注的', door);
    await see('取消关注').waitFor();
    assert.deepEqual(failures, []);
    assert.deepEqual(served.wrongCalls, []);
  } finally {
    await close();
  }
});
