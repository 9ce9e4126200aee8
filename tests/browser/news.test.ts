import assert from 'node:assert/strict';
import { liftFinger, road } from './phone.ts';

road('the pictures on top are swiped without the page below them', async ({ page, see, choose, logIn }) => {
  await logIn('13800000002');
  const title = '2027 春季订货会在杭州举行';
  await choose('资讯');
  await see(title).waitFor();
  await page.mouse.move(330, 180);
  await page.mouse.down();
  await page.mouse.move(30, 180, { steps: 10 });
  await page.mouse.up();
  await liftFinger(page);
  assert.ok((await see(title).boundingBox())!.x > 0);
});

road(
  'the achievements of one district are exported and opened',
  async ({ page, see, tap, choose, back, logIn }) => {
    await logIn('13800000002');
    await choose('资讯', '公司业绩', '省', '浙江省', '市', '金华市', '区县', '永康市');
    const narrowed = page.waitForRequest(/getInfoList/);
    await back();
    assert.deepEqual((await narrowed).postDataJSON().districts, ['永康市']);
    await see('浙江省-金华市-永康市').waitFor();
    const exported = page.waitForRequest(/exportInfoList/);
    const opened = page.waitForEvent('popup');
    await tap(/导出/);
    assert.equal((await exported).postDataJSON().city, '金华市');
    const table = await opened;
    assert.match(decodeURIComponent(table.url()), /柘岭门业业绩表\.pdf$/);
    // Behind it the app would rest.
    await table.close();
  },
);

road('a prize is shared, approved, and claimed to an address', async ({ page, see, tap, choose, logIn }) => {
  await logIn('13800000002');
  const activity = '春季焕新季 进店有礼';
  await choose('首页', '活动中心', '活动记录', activity);
  await tap('分享奖品', 0);
  await choose('微信好友');
  await see(/^内容已复制/).waitFor();
  await choose('取消');
  await liftFinger(page);
  await page.getByLabel('返回').locator('visible=true').last().tap();
  await choose(activity);
  await see('审核通过').waitFor();
  await tap('领取奖品', 0);
  await choose('浙江省宁波市鄞州区下应街道启明路 818 号');
  await see('领取奖品成功').waitFor();
  await see('已领取').waitFor();
});
