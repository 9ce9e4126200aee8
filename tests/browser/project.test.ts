import { road } from './phone.ts';

road(
  'the doors of a building are ordered, arrive, and are fitted step by step',
  async ({ page, see, tap, submit, back, logIn }) => {
    const enter = async (...codes: string[]) => {
      const line = page.getByPlaceholder(/^手动输入条码/).last();
      for (const code of codes) {
        await line.fill(code);
        await line.press('Enter');
      }
    };
    await logIn('13800000001');
    await tap('工程项目');
    await tap('工程门');
    await tap('金华万达广场二期');

    await tap('订单管理');
    await tap('2号楼');
    await tap('未下单', 0);
    await tap('添加订单', 0);
    await tap('下一步');
    await tap('云境');
    await tap('霸王锁');
    await page.getByPlaceholder('手动输入墙体厚度').fill('240');
    await page.getByLabel('加', { exact: true }).tap();
    await tap('确定');
    await see('确认订单信息').waitFor();
    await tap('确认');
    await tap('请选择收货地址');
    await tap(/^陈国强/);
    await tap('请选择业务经理');
    await tap('周敏');
    await submit('确定');
    await see('下单成功').waitFor();
    await tap('2号楼');
    await see('2/2').waitFor();
    await back();

    await tap('物流管理');
    await tap('发货单');
    await tap(/^FH\d+$/, 0);
    const remark = await see(/^条码从/, 0).textContent();
    const [code = ''] = remark!.match(/\d+/) ?? [];
    await enter(code, String(BigInt(code) + 1n));
    await see(/已扫描 2$/).waitFor();
    await submit('提交验收');
    await see('提交成功！').waitFor();
    await see('已验收').waitFor();
    await back(2);

    await tap('施工管理');
    await tap('楼栋施工');
    await tap('2号楼');
    await tap('单个扫码');
    await enter(code);
    // Every step before it is done as well.
    await tap('自检');
    await submit('提交');
    await see('提交成功').waitFor();
    await back(2);
    await tap('安装进度');
    await tap('2号楼');
    await see('FM-2100').waitFor();
    await see('1').waitFor();
  },
);
