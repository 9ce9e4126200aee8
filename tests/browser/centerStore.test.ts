import { road, type Hand } from './phone.ts';

const openPlans = async ({ logIn, see, tap }: Hand, phone: string) => {
  await logIn(phone);
  await tap('库房物流');
  await tap('中心库房');
  await tap('发货需求计划单');
  await see(/^XQ\d+$/).waitFor();
};

road(
  'an office makes a plan from central stock, and the base audits it and adds its papers',
  async ({ another, ...office }) => {
    const { page, see, tap } = office;
    const keeper = await another();
    await openPlans(office, '13800000001');
    await page.getByLabel('添加').tap();
    await tap('象牙白/右内开/2350*1200');
    await tap('按樘计价', 0);
    for (const statement of [0, 1, 2]) await page.getByText('是', { exact: true }).nth(statement).tap();
    await page.getByPlaceholder('成品销售单价').first().fill('1500');
    await page.getByLabel('加', { exact: true }).first().tap();
    // The service works out what the office gets for it.
    await see('1200.00').waitFor();
    await tap('提交');
    await page.getByLabel('关闭').tap();
    await see('仅供中转需求时选择').waitFor({ state: 'hidden' });

    await tap('公司车配送');
    await tap('请选择客户');
    await tap(/^余杭旗舰店\s+1380/);
    await page.getByPlaceholder('请输入收货人姓名').fill('李秀英');
    await tap('提交');
    await see('新增成功').waitFor();
    const plan = await see(/^XQ202701011\d+$/, 0).textContent();

    await openPlans(keeper, '13800000004');
    await keeper.see(plan!).waitFor();
    await keeper.tap('审核', 0);
    await keeper.page.getByPlaceholder(/审核意见/).fill('同意');
    await keeper.tap('确定');
    await keeper.see('通过（同意）', 0).waitFor();
    await keeper.tap('上传单据', 0);
    await keeper.page.getByLabel('添加图片').tap();
    const chooser = keeper.page.waitForEvent('filechooser');
    await keeper.tap('相册');
    await (await chooser).setFiles('backend/samples/door.jpg');
    await keeper.page.getByLabel('删除').waitFor();
    await keeper.tap('确定');
    await keeper.see('上传成功').waitFor();
    await keeper.tap(plan!);
    await keeper.see('提交需求').waitFor();
  },
);
