import assert from 'node:assert/strict';
import { road } from './phone.ts';

road(
  'doors that were scanned in a cellar are entered later, and the chart shows them',
  async ({ page, see, tap, scan, back, logIn }) => {
    const doors = ['270001100000000001', '270001100000000002'];
    await logIn('13800000001');
    await tap('工程项目');
    await tap('工程门');
    await tap('金华万达广场二期');
    await tap('施工管理');
    await tap('楼栋施工');
    await tap('3号楼');
    await page.locator('textarea:focus').waitFor();
    await page.context().setOffline(true);
    await scan(...doors);
    await tap('确定');
    await see('网络请求失败').waitFor();
    await back();
    await see('已录入 2').waitFor();
    await back();
    await tap('确定保存');

    await page.context().setOffline(false);
    await tap('3号楼');
    await tap('离线扫码');
    await page.getByLabel(/^选择20/).tap();
    await tap('导入');
    await tap('删除');
    await see('删除成功').waitFor();
    await tap('确定');
    await see('匹配成功：2 条 / 匹配失败：0 条').waitFor();
    await tap('全选');
    await page.getByLabel('自检').tap();
    await tap('提交');
    await see('提交成功').waitFor();

    for (const title of ['已录入 2', '1号楼', '安装进度']) {
      await back();
      await see(title).waitFor();
    }
    await tap('安装进度');
    await tap('3号楼');
    await see('FM-2100').waitFor();
    assert.equal(await page.getByText('2', { exact: true }).locator('visible=true').count(), 1);
  },
);
