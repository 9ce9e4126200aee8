import assert from 'node:assert/strict';
import { road } from './phone.ts';

road(
  'a dealer puts finished doors on a truck, and sees where they are',
  async ({ page, see, tap, back, logIn }) => {
    const newest = () => see(/^FH\d+$/, 0).textContent();
    await logIn('13800000002');
    await tap('库房物流');
    await tap('发货管理');
    await tap('发货计划单');
    const before = await newest();
    await tap('添加');

    await tap('DD2027030122');
    await page.getByLabel('选择GD240220').tap();
    const price = async (amount: string) => {
      await page.getByLabel('修改结算价').first().tap();
      await page.getByPlaceholder('请输入结算价', { exact: true }).fill(amount);
      await tap('确定');
    };
    await price('1000');
    await tap('提交');
    await see('价格校验提示').waitFor();
    await tap('返回修改');
    await price('1300');
    await see('￥2600').waitFor();
    await tap('提交');

    await tap('请选择发货车辆');
    await tap('4.2米厢式');
    await see('车型匹配度 3%').waitFor();
    await tap('两处卸货');
    await page.getByPlaceholder('输入客户姓名').last().fill('李秀英');
    await page.getByPlaceholder('输入电话号码').last().fill('13800000042');
    await page.getByPlaceholder('详细地址如街道门牌等').last().fill('启明路 818 号');
    await tap('确定');
    await see('提交成功').waitFor();
    // The next plan begins with nothing of this one.
    await see('数量:0').waitFor();
    await back();

    await see('订货部门').waitFor();
    const plan = await newest();
    assert.notEqual(plan, before);
    await tap(/2600$/, 0);
    await tap('更多', 0);
    await see('启明路 818 号').waitFor();

    await back(3);
    await tap('发货信息');
    await see(plan!).waitFor();
    await tap('物流状态', 0);
    await see('计划单已制作').waitFor();
    await see('4.2米厢式').waitFor();
  },
);
