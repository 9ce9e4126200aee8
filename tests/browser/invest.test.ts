import { liftFinger, road, type Hand } from './phone.ts';

/** Opens a module of the investment hall, whose tiles are pictures. */
async function openModule({ page, logIn, choose }: Hand, phone: string, title: string) {
  await logIn(phone);
  await choose('招商大厅');
  await page.getByLabel(title).waitFor();
  await liftFinger(page);
  await page.getByLabel(title).tap();
}

road(
  'a customer is signed up, the sign-up changed and reviewed, and the remark found on it',
  async ({ another, ...zhou }) => {
    const { page, back } = zhou;
    const sun = await another();
    const enter = (cell: string, text: string) =>
      page.getByLabel(cell).locator('visible=true').last().fill(text);
    await openModule(zhou, '13800000001', '招商报名');
    await zhou.fill('请输入客户姓名', '马春花');
    await zhou.fill('请输入联系方式', '13911112222');
    await zhou.choose('请选择客户地址', '浙江省', '金华市', '永康市');
    await zhou.choose('请选择门头补贴方案', '标准门头', '甲级防盗门', '装甲门');
    await enter('甲级防盗门数量', '3');
    await enter('甲级防盗门单价', '12.5');
    await enter('装甲门单价', '100');
    await zhou.see('123.75').waitFor();
    await zhou.choose('请选择大区主管', '孙丽');
    await zhou.choose('请选择销售财务', '刘芳');
    await zhou.choose('提交');
    await zhou.see('请确认已查看专卖店装修补贴方案！').waitFor();
    await zhou.choose('点击查看');
    await zhou.see('代理政策').waitFor();
    await back();
    await zhou.see('已查看').waitFor();
    await zhou.submit();
    await zhou.see('提交成功').waitFor();

    await zhou.choose('我的报名', /^马春花/, '修改');
    await enter('装甲门数量', '2');
    await zhou.submit();
    await zhou.see('修改成功').waitFor();
    await zhou.see('237.50').waitFor();

    await openModule(sun, '13800000004', '招商报名');
    await sun.choose(/^马春花/, '审核', '审核不通过');
    await sun.fill('(选填)请输入会签意见', '请补充门店照片');
    await sun.choose('确定');
    await sun.see(/请补充门店照片/).waitFor();

    await back();
    await liftFinger(page);
    await zhou.choose(/^马春花/);
    await zhou.see(/请补充门店照片/).waitFor();
  },
);
