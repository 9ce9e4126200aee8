import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { fingerOn, logIn, openApp, openPhone } from './phone.ts';

const openDoors = async (page: Page, phone: string) => {
  await logIn(page, phone);
  await page.keyboard.press('Escape');
  await fingerOn(page).choose('客户售后', '质量售后', '门产品');
};

test('a dealer reports a scratched door with photos, and sees where it stands until it is mended', async () => {
  const { page, failures, served, close } = await openApp('');
  const office = await openPhone(page.url());
  const { see, tap, choose, fill, submit, attach } = fingerOn(page);
  try {
    await openDoors(page, '13800000002');
    await fill('请输入申报人', '陈国强');
    await choose('项目地址', '浙江省', '杭州市', '余杭区');
    await fill('请输入项目详细地址', '临平大道 100 号');
    await choose('请选择质量问题', '外观问题', '门扇', '划伤');
    await fill('请输入质量问题描述', '门扇下沿有一道划痕');
    await fill('请输入申报数量', '1');
    await fill('请输入订单总量', '6');
    await fill('请输入期望解决办法', '上门补漆');
    await choose('业务审核', '孙丽', '提交');
    await see('请上传举证图片!').waitFor();
    await attach('backend/samples/door.jpg', 'backend/samples/site.jpg');
    await submit();

    await see('进度查询').waitFor();
    const number = await page.getByText(/^LX/).first().textContent();
    await tap(number!);
    await see('门扇下沿有一道划痕').waitFor();
    await page.keyboard.press('Escape');

    const reviewer = fingerOn(office.page);
    await openDoors(office.page, '13800000004');
    await reviewer.tap('零星问题');
    const review = async () => {
      await reviewer.see(number!).waitFor();
      await office.page.getByText('审核', { exact: true }).first().tap();
    };
    await review();
    await reviewer.tap('选择订单');
    await reviewer.tap(/^DD2027010010/);
    await reviewer.choose('保存', '同意');
    await reviewer.submit();
    await review();
    await office.page.getByPlaceholder('请输入销售承担费用').fill('80.5');
    await reviewer.choose('请选择质量问题', '外观问题', '门扇', '划伤', '销售财务审核', '周海燕');
    await reviewer.submit();
    await review();
    await reviewer.choose('同意', '冲抵售后基金');
    await reviewer.submit();
    await reviewer.see('冲抵售后基金').waitFor({ state: 'hidden' });

    // The list is as old as the declaration.
    await page.keyboard.press('Escape');
    await tap('进度查询');
    await page.getByText('验收', { exact: true }).first().tap();
    await tap('已解决');
    for (const rating of [0, 1, 2]) await page.getByLabel('5星').nth(rating).tap();
    await submit();
    await see('操作成功').waitFor();
    await tap(number!);
    await see('上门补漆').waitFor();
    await see('已解决').waitFor();
    assert.deepEqual([...failures, ...office.failures], []);
    assert.deepEqual(served.wrongCalls, []);
  } finally {
    await office.browser.close();
    await close();
  }
});
