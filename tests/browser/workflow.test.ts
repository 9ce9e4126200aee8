import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import { road, type Hand } from './phone.ts';

/** A user who has opened the customs declarations on his phone. */
async function clerk(hand: Hand, phone: string) {
  const { page, tap } = hand;
  const choose = async (placeholder: string, option: string) => {
    await tap(placeholder);
    await tap(option);
  };
  let pressed = 0;
  /** After a press the buttons that add, save and send take no other one for three seconds. */
  const press = async (button: Locator) => {
    await page.waitForTimeout(Math.max(0, pressed + 3000 - Date.now()));
    await button.tap();
    pressed = Date.now();
  };

  await hand.logIn(phone);
  await tap('资金费用');
  await tap('报关申请');
  return { ...hand, choose, press };
}

road(
  'what one user applies for another approves, and the first one sees it',
  async ({ another, ...hand }) => {
    const zhou = await clerk(hand, '13800000001');
    await zhou.press(zhou.page.getByLabel('添加', { exact: true }));
    await zhou.choose('请选择业务类型', '一般贸易');
    await zhou.tap('永康基地');
    await zhou.tap('客户系统');
    await zhou.choose('请选择客户名称', '迪拜门业中心');
    await zhou.fill('请输入合同金额（元）', '3600');
    await zhou.tap('海运');
    await zhou.fill('请输入货物名称', '铜艺别墅门');
    await zhou.fill('请输入数量', '2');
    await zhou.fill('请输入单价', '1800');
    await zhou.fill('请输入申报说明', '客户催货');
    await zhou.press(zhou.see('保存'));
    await zhou.choose('请选择下一步', '部门经理审核');
    await zhou.choose('请选择下一步审核人', '孙丽(华东销售部)');
    await zhou.press(zhou.see('确认'));
    await zhou.see('操作成功').waitFor();

    const sun = await clerk(await another(), '13800000004');
    await sun.see('铜艺别墅门').waitFor();
    await sun.tap('审核', 0);
    await sun.tap('同意');
    await sun.fill('请输入会签意见', '价格无误');
    await sun.choose('请选择下一步', '财务审核');
    await sun.press(sun.see('确认'));
    await sun.see('操作成功').waitFor();

    await zhou.tap('审核中', 0);
    // Until the page has slid in, the browser would scroll it into view by itself.
    await zhou.page.waitForTimeout(800);
    await zhou.tap('铜艺别墅门');
    await zhou.see('价格无误').waitFor();
  },
);

road('what is missing far below comes into sight', async ({ page, see, open, logIn }) => {
  await logIn('13800000001');
  await open('showcase?section=Processes');
  await see('直接提交').tap();
  await see('修改').tap();
  await see('提交').tap();
  await see('请选择下一步').waitFor();
  await page.waitForTimeout(800);
  const [field, button] = await Promise.all([see(/^下一步/).boundingBox(), see('提交').boundingBox()]);
  assert.ok(field!.y > 0 && field!.y + field!.height < button!.y);
});
