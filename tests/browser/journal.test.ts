import { liftFinger, road } from './phone.ts';

road('a day on site is entered, audited and found in the summary', async ({ page, see, choose, logIn }) => {
  await logIn('13800000001');
  await choose('工程门', '施工日记账', '不再显示此提示');

  await page.getByLabel('添加', { exact: true }).locator('visible=true').last().tap();
  await choose('请选择项目序号', 'XH9');
  await see('GC20270009').waitFor();
  await choose('请选择产品大类', '车库门', '请选择工序', '安装门框', '请选择规格(高*宽)', '2050*920');
  await choose('请选择施工分类', '维修');
  await page.getByPlaceholder('请输入施工量').fill('77');
  await see('1.89').waitFor();
  await choose('确认');
  await see('提交成功').waitFor();

  await page.getByLabel('选择', { exact: true }).first().tap();
  await see('已选(1)').waitFor();
  await choose('项目经理审核', '确认');
  await page.getByText('已选(1)').waitFor({ state: 'hidden' });

  await choose('汇总表', '筛选', '请选择施工类别', '维修', '筛选');
  await see('取消筛选').waitFor();
  await see('XH9').waitFor();
  await liftFinger(page);
  await page.mouse.move(150, 400);
  await page.mouse.wheel(3000, 0);
  await see('77').waitFor();
});
