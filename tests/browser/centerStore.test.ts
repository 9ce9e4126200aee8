import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { logIn, openApp, openPhone } from './phone.ts';

/** Taps the first thing in sight that has a text. */
const fingerOn = (page: Page) => {
  const see = (text: string | RegExp) =>
    page.getByText(text, { exact: true }).locator('visible=true').first();
  return { see, tap: (text: string | RegExp) => see(text).tap() };
};

const openPlans = async (page: Page, phone: string) => {
  const { see, tap } = fingerOn(page);
  await logIn(page, phone);
  await page.keyboard.press('Escape');
  await tap('库房物流');
  await tap('中心库房');
  await tap('发货需求计划单');
  await see(/^XQ\d+$/).waitFor();
};

test('an office makes a plan from central stock, and the base audits it and adds its papers', async () => {
  const { page, failures, served, close } = await openApp('');
  const base = await openPhone(page.url());
  const { see, tap } = fingerOn(page);
  try {
    await openPlans(page, '13800000001');
    await page.getByLabel('添加').tap();
    await tap('象牙白/右内开/2350*1200');
    await tap('按樘计价');
    for (const statement of [0, 1, 2]) await page.getByText('是', { exact: true }).nth(statement).tap();
    await page.getByPlaceholder('成品销售单价').first().fill('1500');
    await page.getByLabel('加', { exact: true }).first().tap();
    // The service works out what the office gets for it.
    await see('1200.00').waitFor();
    await tap('提交');
    await page.getByLabel('关闭').tap();
    await see('仅供中转需求时选择').waitFor({ state: 'hidden' });

    await tap('公司车配送');
    await tap('请选择客户');
    await tap(/^余杭旗舰店\s+1380/);
    await page.getByPlaceholder('请输入收货人姓名').fill('李秀英');
    await tap('提交');
    await see('新增成功').waitFor();
    const plan = await see(/^XQ202701011\d+$/).textContent();

    const keeper = fingerOn(base.page);
    await openPlans(base.page, '13800000004');
    await keeper.see(plan!).waitFor();
    await keeper.tap('审核');
    await base.page.getByPlaceholder(/审核意见/).fill('同意');
    await keeper.tap('确定');
    await keeper.see('通过（同意）').waitFor();
    await keeper.tap('上传单据');
    await base.page.getByLabel('添加图片').tap();
    const chooser = base.page.waitForEvent('filechooser');
    await keeper.tap('相册');
    await (await chooser).setFiles('backend/samples/door.jpg');
    await base.page.getByLabel('删除').waitFor();
    await keeper.tap('确定');
    await keeper.see('上传成功').waitFor();
    await keeper.tap(plan!);
    await keeper.see('提交需求').waitFor();
    assert.deepEqual([...failures, ...base.failures], []);
    assert.deepEqual(served.wrongCalls, []);
  } finally {
    await base.browser.close();
    await close();
  }
});
