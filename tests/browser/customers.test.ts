import assert from 'node:assert/strict';
import { customersOf } from '../../backend/customer/customers.ts';
import { road } from './phone.ts';

road(
  'a new customer waits for his audit, gets his sections with a photo, and one of them is changed',
  async ({ page, served, see, choose, fill, submit, attach, back, logIn }) => {
    const confirm = () => submit('确认');
    /** Fills the open inputs that have this hint, from top to bottom. */
    const fillAll = async (hint: string, ...texts: string[]) => {
      const inputs = page.getByPlaceholder(hint, { exact: true }).locator('visible=true');
      for (const [index, text] of texts.entries()) await inputs.nth(index).fill(text);
    };
    await logIn('13800000001');
    await choose('客户售后', '客户管理', '新增');
    await see('合作客户').waitFor();
    await choose('请选择经手人', '刘芳', '请选择客户类型', '专卖店', '请选择级别', 'B级');
    await fill('请输入客户姓名', '昆山陈记门业');
    await fill('请输入手机号码', '13911112222');
    await fill('请输入客户微信号', 'chenji');
    await choose('请选择省市县', '江苏省', '苏州市', '昆山市');
    await see('江苏苏州片区').waitFor();
    await fill('请输入详细地址', '中山路1号');
    await choose('请选择行政分类', '县级市', '请选择经营场所', '建材市场', '请选择主营品牌', '锦宅');
    await back();
    await fill('无次客户,请直接填写客户名称', '昆山陈记门业');
    await confirm();
    await see(/提交成功，请等待审核！/).waitFor();
    await choose('确定');
    await see('请选择部门').waitFor();
    await back();

    await choose('全部', '待审核');
    await fill('搜索客户名称...', '陈记');
    await page.getByLabel('搜索').locator('visible=true').last().tap();
    await see('滨江花园三期项目部').waitFor({ state: 'hidden' });
    await choose('昆山陈记门业', '完善门市库房信息', '租用库房', '店中店');
    await fillAll('必填', '80', '60', '锦宅', '12');
    await choose('木门');
    await confirm();

    await choose('完善经营概况信息', '有限责任公司');
    await attach('backend/samples/door.jpg');
    await choose('建材市场', '零售', '小型货车');
    await fillAll('必填', '2', '5');
    await choose('木门', '锦宅');
    await confirm();
    await see('经营概况信息').waitFor();

    await choose('门市库房信息', '修改', '无库房');
    await confirm();
    await see('无库房').waitFor();
    const [customer] = customersOf(served.world);
    assert.equal(customer!.customerName, '昆山陈记门业');
    assert.deepEqual([customer!.store?.storageType, customer!.store?.storeNum], [3, '12']);
    assert.ok(customer!.business?.attachUrl);
  },
);
