import assert from 'node:assert/strict';
import { road } from './phone.ts';

road(
  'products become an album, which is sorted, shared, recommended, found by a colleague, thrown away and restored',
  async ({ page, see, tap, choose, fill, back, logIn, another }) => {
    const fingers = await page.context().newCDPSession(page);
    const touch = (
      type: 'touchStart' | 'touchMove' | 'touchEnd',
      ...touchPoints: { x: number; y: number }[]
    ) => fingers.send('Input.dispatchTouchEvent', { type, touchPoints });
    const turnPage = async () => {
      await page.mouse.move(300, 450);
      await page.mouse.down();
      await page.mouse.move(80, 450, { steps: 6 });
      await page.mouse.up();
      await page.waitForTimeout(400);
    };
    const add = async () => {
      await page.getByLabel('加入图册').first().tap();
      await see('添加成功！').waitFor();
      await page.waitForTimeout(500);
    };
    const sent = async (name: string, act: () => Promise<unknown>) => {
      const request = page.waitForRequest((one) => one.method() === 'POST' && one.url().includes(name));
      await act();
      return (await request).postDataJSON().data;
    };
    await logIn('13800000001');
    await choose('产品', '新产品库');
    for (let count = 0; count < 5; count++) await add();
    await page.getByLabel('电子图册').tap();

    // The third product becomes the first.
    await see('已选5个产品').waitFor();
    await page.waitForTimeout(500);
    const picture = async (name: RegExp) => {
      const { x, y } = (await page.getByText(name).locator('visible=true').last().boundingBox())!;
      return { x: x + 30, y: y - 40 };
    };
    const from = await picture(/^云境 /);
    const to = await picture(/^瑞安 /);
    await touch('touchStart', from);
    await page.waitForTimeout(700);
    for (let step = 1; step <= 10; step++) {
      await touch('touchMove', { x: from.x + ((to.x - from.x) * step) / 10, y: from.y });
      await page.waitForTimeout(30);
    }
    await page.waitForTimeout(300);
    await touch('touchEnd');
    await page.waitForTimeout(500);
    await back();
    await see(/确定离开吗/).waitFor();
    await choose('取消');
    assert.deepEqual(await sent('sortTempShare', () => choose('保存排序')), ['p3', 'p1', 'p2', 'p4', 'p5']);

    await choose('制作电子图册');
    await fill('请输入分享人姓名', '周敏');
    await fill('请输入备注', '滨江花园 & 3幢');
    await choose('预览');
    await page.waitForTimeout(500);
    for (let turned = 0; turned < 4; turned++) await turnPage();
    await see('3/5').waitFor();
    await choose('移到最前', '取消');
    await back();
    await choose('制作电子图册', '预览');
    await see('3/5').waitFor();
    await see(/^云境 /).waitFor();
    const sorted = await sent('sortTempShare', () => choose('添加产品', '保存'));
    assert.deepEqual(sorted, ['p2', 'p3', 'p1', 'p4', 'p5']);
    await choose('添加产品');
    await see('新产品库').waitFor();
    await add();
    await page.getByLabel('电子图册').tap();
    await see('已选6个产品').waitFor();

    await choose('制作电子图册', '请选择联系地址', '浙江省', '金华市', '永康市');
    await page.getByRole('switch').tap();
    await choose('请选择背景音乐', '晨光', '试听');
    const saved = await sent('saveShareData', () => choose('保存并分享'));
    assert.deepEqual(saved.productids, ['p2', 'p3', 'p1', 'p4', 'p5', 'p6']);
    assert.equal(saved.share_man, '周敏');
    assert.equal(saved.bgm_name, '晨光');
    await see('微信好友').waitFor();
    await choose('取消');
    await back();
    await page.getByLabel('移除图册').first().waitFor();
    await back();

    await choose('电子图册');
    const album = see('滨江花园 & 3幢');
    /** Slides the row of the album open, which is the first one. */
    const slideAndTap = async (action: string) => {
      await album.waitFor();
      const { x, y } = (await album.boundingBox())!;
      await page.mouse.move(x + 60, y + 5);
      await page.mouse.down();
      await page.mouse.move(x - 100, y + 5, { steps: 8 });
      await page.mouse.up();
      await page.waitForTimeout(500);
      await tap(action, 0);
    };
    await slideAndTap('推荐');
    await choose('请选择图册分类', '木门精选', '请选择发布范围', '本部门', '确定');
    await see('操作成功').waitFor();

    const colleague = await another();
    await colleague.logIn('13800000002');
    await colleague.choose('产品', '部门推荐图册', '全部分类', '木门精选');
    await colleague.tap('6', 0);
    await colleague.see('电子图册产品详情').waitFor();
    await colleague.see('云境 玻璃庭院双开门').waitFor();

    await slideAndTap('删除');
    await choose('确定');
    await album.waitFor({ state: 'hidden' });
    await choose('回收站');
    await album.waitFor();
    await tap('还原', 0);
    await album.waitFor({ state: 'hidden' });
    await back();
    await album.waitFor();
  },
);
