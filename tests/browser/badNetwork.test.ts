import assert from 'node:assert/strict';
import { road } from './phone.ts';

road(
  'a case whose reply was lost is found in the list, and there is one',
  async ({ page, see, choose, fill, submit, attach, logIn }) => {
    await logIn('13800000002');
    await choose('客户售后', '质量售后', '门产品');
    await fill('请输入申报人', '陈店长');
    await choose('项目地址', '浙江省', '杭州市', '余杭区');
    await fill('请输入项目详细地址', '临平大道 100 号');
    await choose('请选择质量问题', '外观问题', '门扇', '划伤');
    await fill('请输入质量问题描述', '合页松动，关不严');
    await fill('请输入申报数量', '1');
    await fill('请输入订单总量', '6');
    await fill('请输入期望解决办法', '上门调整');
    await choose('业务审核', '孙丽');
    await attach('backend/samples/door.jpg');

    await page.context().setOffline(true);
    await submit();
    await see('网络请求失败').waitFor();
    await page.context().setOffline(false);

    // The server has it, and its answer gets lost.
    await page.route(/addOut/, async (route) => {
      await route.fetch();
      await route.abort('connectionreset');
    });
    await submit();
    await see(/网络中断/).waitFor();
    await submit();
    await see(/没有收到答复/).waitFor();
    await choose('取消', '进度查询');
    await see(/^LX/).waitFor();
    assert.equal(await page.getByText('陈店长', { exact: true }).locator('visible=true').count(), 1);
  },
);

road(
  'a claim that was begun with an expired token arrives with its vouchers after a login on the spot',
  async ({ page, served, see, choose, fill, submit, attach, logIn }) => {
    const stored = (key: string) => page.evaluate((name) => localStorage.getItem(name)!, key);
    await logIn('13800000001');
    await choose('工程项目', '工程门', '金华万达广场二期');
    await see('费用报销').waitFor();
    await page.evaluate(() => {
      const record = JSON.parse(localStorage.getItem('projectsystoken')!);
      localStorage.setItem('projectsystoken', JSON.stringify({ ...record, expiration: 1 }));
    });
    await choose('费用报销');
    await fill('费用实际产生人姓名或工号', '周敏');
    await choose('报销主体', '本人报销', '一级部门', '工程部');
    const amounts = page.getByPlaceholder('请输入数字');
    for (const [index, amount] of ['200', '200', '0'].entries()) await amounts.nth(index).fill(amount);
    await choose('费用类别', '差旅费', '收款方式', '支付宝');
    await fill('请输入支付宝，微信或银行卡号', '13800000001');
    await fill('请输入费用明细描述', '高铁');
    await attach('backend/samples/door.jpg', 'backend/samples/site.jpg');
    for (const step of ['工程项目管理部科长', '部门经理', '部门财务', '出纳室'])
      await choose(step, '刘芳(工程)');

    served.world.logout(await stored('token'));
    await submit();
    await fill('请输入密码', '123456');
    await choose('登录即代表同意', '登录');
    await see('费用明细(1)').waitFor();
    await submit();
    await see('提交成功').waitFor();
    const claims = served.world.shelf<{ apply_info: { picVouchers: unknown[] }[] }[]>(
      'project claims',
      () => [],
    );
    assert.deepEqual(
      claims.map(({ apply_info }) => apply_info.map(({ picVouchers }) => picVouchers.length)),
      [[2]],
    );
  },
);
