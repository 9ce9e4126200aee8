import assert from 'node:assert/strict';
import { road } from './phone.ts';

road(
  'a dealer finds a door by base and filter, puts it into his album, follows it and copies its link',
  async ({ page, see, choose, back, logIn }) => {
    const door = '云境Ⅲ 玻璃庭院双开门';
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    await logIn('13800000002');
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

    await back();
    await page.getByLabel('移除图册').waitFor();
    assert.equal(
      await page
        .getByLabel('电子图册')
        .innerText()
        .then((text) => text.replace(/\D/g, '')),
      '1',
    );
    await back();
    await choose('我关注的', door);
    await see('取消关注').waitFor();
  },
);
