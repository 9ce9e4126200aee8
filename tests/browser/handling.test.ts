import { road } from './phone.ts';

road(
  'backlog doors are scanned, priced, picked and applied for, and the reviewer names the next one',
  async ({ another, ...zhou }) => {
    const { page } = zhou;
    const sun = await another();
    const price = async (door: string, amount: string) => {
      await page.getByLabel(`${door}销售单价`).tap();
      await page.locator('input:focus').fill(amount);
    };
    await zhou.logIn('13800000001');
    await zhou.choose('库房物流', '积压处理');
    await page.getByLabel('添加', { exact: true }).tap();
    await zhou.choose('请选择客户姓名', '安国强');
    await zhou.fill('请输入处理原因', '样品撤展');
    await zhou.choose('请选择审批人', '孙丽', '添加产品');

    await page.locator('textarea:focus').waitFor();
    await zhou.scan('M1000001', 'M1000002', 'M2000001');
    await zhou.see(/^匹配成功\/3/).waitFor();
    await price('红檀木纹 左内开 2350×1200', '299.5');
    await price('黑胡桃 右内开 2350×1200', '388');
    await zhou.choose('完成', '已添加2个产品,共计数量3', '手输');
    await page.getByRole('checkbox').locator('visible=true').first().tap();
    await price('古铜2150×960', '450');
    await zhou.submit();
    await zhou.see('已添加3个产品,共计数量4').waitFor();
    await zhou.submit();
    await zhou.see('样品撤展').waitFor();

    await sun.logIn('13800000004');
    await sun.choose('库房物流', '积压处理', '样品撤展', '同意');
    await sun.fill('请输入批复意见（ 必填 ）', '同意处理');
    await sun.choose('请选择区域经理审批人员', '刘芳');
    await sun.submit();

    await sun.see('积压处理').waitFor();
    await zhou.choose('样品撤展');
    await zhou.see('刘芳').waitFor();
    await zhou.see('￥299.5').waitFor();
  },
);
