import assert from 'node:assert/strict';
import { road } from './phone.ts';

/** The way to each kind of business, and how its goods are submitted. */
const businesses = [
  { kind: '送货收回', way: ['扫码录入', '送货收回', '确定'], submit: ['完成'] },
  { kind: '销售支出', way: ['扫码录入', '销售', '直销直卖', '现款销售', '确定'], submit: ['完成'] },
  { kind: '库存盘点', way: ['扫码录入', '盘点', '确定'], submit: ['请选择', '确定', '完成'] },
  { kind: '调拨支出', way: ['车次列表', '装车'], submit: ['扫码装车'] },
];

road(
  'a keeper scans, corrects and submits, and finds his goods in the records',
  async ({ page, see, scan, back, logIn }) => {
    await logIn('13800000001');
    await see('仓储管理').click();
    for (const [index, { kind, way, submit }] of businesses.entries()) {
      const codes = [1, 2, 3].map((piece) => `M7${index}01000${piece}`);
      // The tabs beside the first have trains, too, and the last of these is out of reach.
      for (const step of way) await see(step, kind === '调拨支出' ? 0 : -1).click();
      await page.locator('textarea:focus').waitFor();
      await scan(...codes, codes[0]!);
      await see(/^匹配成功\/3/).waitFor();
      await page.getByLabel('录入').click();
      await scan(codes[2]!);
      await see(/^匹配成功\/2/).waitFor();
      for (const step of submit) await see(step).click();
      await see('提交完成').waitFor();
      await see(/^匹配成功\/0/).waitFor();
      await back(kind === '调拨支出' ? 2 : 1);

      await see('操作记录').click();
      // The newest stands on top.
      await see('成功 2', 0).click();
      await see('更多').click();
      await see(codes[0]!).waitFor();
      await see(codes[1]!).waitFor();
      assert.equal(await see(codes[2]!).count(), 0);
      await back(2);

      await see('条码追踪').click();
      await scan(codes[1]!);
      await see(new RegExp(`${kind}$`)).waitFor();
      await back();
    }
  },
);
