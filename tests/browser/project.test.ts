import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fingerOn, logIn, openApp } from './phone.ts';

test('the doors of a building are ordered, arrive, and are fitted step by step', async () => {
  const { page, failures, served, close } = await openApp('');
  const shown = (text: string | RegExp) => page.getByText(text, { exact: true }).locator('visible=true');
  const see = (text: string | RegExp) => shown(text).first().waitFor();
  const tap = (text: string | RegExp) => shown(text).first().tap();
  const { submit } = fingerOn(page);
  const back = async (screens: number) => {
    for (let screen = 0; screen < screens; screen += 1) await page.keyboard.press('Escape');
  };
  const scan = async (...codes: string[]) => {
    const line = page.getByPlaceholder(/^手动输入条码/).last();
    for (const code of codes) {
      await line.fill(code);
      await line.press('Enter');
    }
  };
  try {
    await logIn(page, '13800000001');
    await back(1);
    await tap('工程项目');
    await tap('工程门');
    await tap('金华万达广场二期');

    await tap('订单管理');
    await tap('2号楼');
    await tap('未下单');
    await tap('添加订单');
    await tap('下一步');
    await tap('云境');
    await tap('霸王锁');
    await page.getByPlaceholder('手动输入墙体厚度').fill('240');
    await page.getByLabel('加', { exact: true }).tap();
    await tap('确定');
    await see('确认订单信息');
    await tap('确认');
    await tap('请选择收货地址');
    await tap(/^陈国强/);
    await tap('请选择业务经理');
    await tap('周敏');
    await submit('确定');
    await see('下单成功');
    await tap('2号楼');
    await see('2/2');
    await back(1);

    await tap('物流管理');
    await tap('发货单');
    await tap(/^FH\d+$/);
    const remark = await shown(/^条码从/)
      .first()
      .textContent();
    const [code = ''] = remark!.match(/\d+/) ?? [];
    await scan(code, String(BigInt(code) + 1n));
    await see(/已扫描 2$/);
    await submit('提交验收');
    await see('提交成功！');
    await see('已验收');
    await back(2);

    await tap('施工管理');
    await tap('楼栋施工');
    await tap('2号楼');
    await tap('单个扫码');
    await scan(code);
    // Every step before it is done as well.
    await tap('自检');
    await submit('提交');
    await see('提交成功');
    await back(2);
    await tap('安装进度');
    await tap('2号楼');
    await see('FM-2100');
    await see('1');
    assert.deepEqual(failures, []);
    assert.deepEqual(served.wrongCalls, []);
  } finally {
    await close();
  }
});
