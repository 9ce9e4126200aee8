import assert from 'node:assert/strict';
import type { AddressInfo } from 'node:net';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { logIn, openApp, openPhone } from './phone.ts';

/** A user who has opened the customs declarations on his phone. */
async function clerk(page: Page, phone: string) {
  const see = (text: string) => page.getByText(text, { exact: true }).locator('visible=true').last();
  const fill = (placeholder: string, text: string) => page.getByPlaceholder(placeholder).fill(text);
  const choose = async (placeholder: string, option: string) => {
    await see(placeholder).tap();
    await see(option).tap();
  };
  let pressed = 0;
  /** After a press the buttons that add, save and send take no other one for three seconds. */
  const press = async (button: Locator) => {
    await page.waitForTimeout(Math.max(0, pressed + 3000 - Date.now()));
    await button.tap();
    pressed = Date.now();
  };

  await logIn(page, phone);
  await page.keyboard.press('Escape');
  await see('资金费用').tap();
  await see('报关申请').tap();
  return { see, fill, choose, press };
}

test('what one user applies for another approves, and the first one sees it', async () => {
  const app = await openApp('');
  const { port } = app.served.server.address() as AddressInfo;
  const other = await openPhone(`http://localhost:${port}/`);
  try {
    const zhou = await clerk(app.page, '13800000001');
    await zhou.press(app.page.getByLabel('添加', { exact: true }));
    await zhou.choose('请选择业务类型', '一般贸易');
    await zhou.see('永康基地').tap();
    await zhou.see('客户系统').tap();
    await zhou.choose('请选择客户名称', '迪拜门业中心');
    await zhou.fill('请输入合同金额（元）', '3600');
    await zhou.see('海运').tap();
    await zhou.fill('请输入货物名称', '铜艺别墅门');
    await zhou.fill('请输入数量', '2');
    await zhou.fill('请输入单价', '1800');
    await zhou.fill('请输入申报说明', '客户催货');
    await zhou.press(zhou.see('保存'));
    await zhou.choose('请选择下一步', '部门经理审核');
    await zhou.choose('请选择下一步审核人', '孙丽(华东销售部)');
    await zhou.press(zhou.see('确认'));
    await zhou.see('操作成功').waitFor();

    const sun = await clerk(other.page, '13800000004');
    await sun.see('铜艺别墅门').waitFor();
    await other.page.getByText('审核', { exact: true }).first().tap();
    await sun.see('同意').tap();
    await sun.fill('请输入会签意见', '价格无误');
    await sun.choose('请选择下一步', '财务审核');
    await sun.press(sun.see('确认'));
    await sun.see('操作成功').waitFor();

    await app.page.getByText('审核中', { exact: true }).first().tap();
    // Until the page has slid in, the browser would scroll it into view by itself.
    await app.page.waitForTimeout(800);
    await zhou.see('铜艺别墅门').tap();
    await zhou.see('价格无误').waitFor();
    assert.deepEqual([...app.failures, ...other.failures], []);
    assert.deepEqual(app.served.wrongCalls, []);
  } finally {
    await other.browser.close();
    await app.close();
  }
});

test('what is missing far below comes into sight', async () => {
  const app = await openApp('');
  const { page } = app;
  const see = (text: string | RegExp) => page.getByText(text, { exact: true }).locator('visible=true').last();
  try {
    const home = page.url();
    await logIn(page, '13800000001');
    // A mere change behind the # would not start the app anew.
    await page.goto('about:blank');
    await page.goto(`${home.split('#')[0]}#showcase?section=Processes`);
    await see('直接提交').tap();
    await see('修改').tap();
    await see('提交').tap();
    await see('请选择下一步').waitFor();
    await page.waitForTimeout(800);
    const [field, button] = await Promise.all([see(/^下一步/).boundingBox(), see('提交').boundingBox()]);
    assert.ok(field!.y > 0 && field!.y + field!.height < button!.y);
  } finally {
    await app.close();
  }
});
