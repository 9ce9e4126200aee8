import assert from 'node:assert/strict';
import { liftFinger, road, savedCode } from './phone.ts';

road(
  'a leaflet is made, passed, assigned, and shared with its watermark where the user dragged it',
  async ({ page, see, tap, choose, fill, submit, attach, back, logIn }) => {
    const tapLabel = async (label: string) => {
      await page.getByLabel(label).waitFor();
      await liftFinger(page);
      await page.getByLabel(label).tap();
    };
    const tapRadio = async (name: string) => {
      await liftFinger(page);
      await page.getByRole('radio', { name }).tap();
    };
    const tapFirst = async (text: string) => {
      await liftFinger(page);
      await tap(text, 0);
    };
    const choosePeriod = async () => {
      for (const end of ['开始日期', '截止日期']) {
        await tapLabel(end);
        await choose('确定');
      }
    };

    await logIn('13800000004');
    await choose('微传单');
    await tapLabel('传单制作');
    await choose('请选择分类', '新品');
    await fill('请输入名称', '春季新品');
    await attach('backend/samples/door.jpg', 'backend/samples/site.jpg');
    await choose('翻页式', '请选择背景音乐', '晨光', '按时间段');
    await choosePeriod();
    await choose('按区域选择', '请选择区域', '浙江省', '金华市', '永康市', '武义县');
    await back();

    // The second picture becomes the first.
    await choose('预览', '移到最后', '保存');
    const sending = page.waitForRequest(/addLeaflet/);
    await choose('提交');
    const { imageUrlList, areaList } = (await sending).postDataJSON();
    assert.deepEqual(
      areaList.map(({ area }: { area: string }) => area),
      ['永康市', '武义县'],
    );
    await see('提交成功,待审核').waitFor();

    await back();
    await tapLabel('我的传单');
    await tapRadio('待审核');
    await see('春季新品').waitFor();
    await tapFirst('审核');
    await choose('通过');
    await submit();
    await see('春季新品').waitFor({ state: 'hidden' });
    await tapRadio('待审核');
    await see('春季新品').waitFor();

    await tapFirst('指派');
    await choose('请选择部门(可多选)', '市场部');
    await back();
    await choose('请选择姓名(可多选)', '全选');
    await back();
    await choose('选择分享时段');
    await choosePeriod();
    await submit();
    await see('提交成功').waitFor();
    await back();

    await choose('春季新品');
    const label = see('孙丽 0004');
    await label.waitFor();
    await page.waitForTimeout(500);
    const { x, y } = (await label.boundingBox())!;
    await page.mouse.move(x + 20, y + 5);
    await page.mouse.down();
    await page.mouse.move(x + 110, y + 155, { steps: 5 });
    await page.mouse.up();
    await choose('分享');
    const link = new URL((await see(/leaflets\/page/).textContent())!);
    // A square as wide as the screen without its margins, and a label that began 10 from its corner.
    const side = 390 - 60;
    assert.deepEqual(
      [link.searchParams.get('x'), link.searchParams.get('y')],
      [(100 / side).toFixed(2), (160 / side).toFixed(2)],
    );
    const sentPage = await (await fetch(link)).text();
    const shown = [...sentPage.matchAll(/src="([^"]+)"/g)].map(([, address]) => address);
    assert.deepEqual(shown, imageUrlList);
    const code = await savedCode(page, () => choose('下载图片'));
    assert.equal(code?.text, link.href);
  },
);
