import { liftFinger, road, type Hand } from './phone.ts';

const name = '云杉灰 新品系列';

/** A user who has opened the samples on his phone. */
async function clerk(hand: Hand, phone: string) {
  const { page, choose, see, tap, back } = hand;
  const attach = async (group: number, ...files: string[]) => {
    await liftFinger(page);
    const chooser = page.waitForEvent('filechooser');
    await page.getByLabel('添加图片').nth(group).tap();
    await (await chooser).setFiles(files);
    await page.getByLabel('删除').last().waitFor();
  };
  /** Opens the list anew, and the approval of the newest application. */
  const check = async () => {
    await back();
    await choose('无忧上样');
    await see(name).waitFor();
    await liftFinger(page);
    await tap('审核', 0);
  };
  await hand.logIn(phone);
  await choose('客户售后', '无忧上样');
  return { ...hand, attach, check };
}

road(
  'samples for a shop are applied for, returned, mended and approved, and their photos looked at',
  async ({ another, ...hand }) => {
    const { page, back } = hand;
    const zhou = await clerk(hand, '13800000001');
    await page.getByLabel('添加', { exact: true }).tap();
    await zhou.choose('华东销售部', '工程中心', '工程二部', '选择标准审核人', '孙丽(华东销售部)');
    await zhou.fill('输入客户姓名', '滨江样板店');
    await zhou.fill('输入签约花色', name);
    await zhou.choose('选择产品类别', '智能门锁', '是', '选择巡店日期', '确定');
    await zhou.attach(1, 'backend/samples/door.jpg', 'backend/samples/site.jpg');
    await zhou.submit();
    await zhou.see('提交成功！').waitFor();

    const sun = await clerk(await another(), '13800000004');
    await sun.check();
    await sun.choose('不同意');
    await sun.fill('请输入会签意见', '缺少巡店照片');
    await sun.submit();
    await sun.see('操作成功').waitFor();

    await back();
    await zhou.choose('无忧上样', name, '修改');
    await zhou.see('工程二部').waitFor();
    await zhou.attach(2, 'backend/samples/site.jpg');
    await zhou.submit();
    await zhou.see('修改成功!').waitFor();

    await sun.check();
    await sun.choose('同意', '请选择下一步审核人', '周敏(华东销售部)');
    await sun.submit();
    await sun.see('操作成功').waitFor();

    await zhou.check();
    await zhou.choose('同意', '条码扫码');
    await zhou.fill('手动输入条码', '6901234567892');
    await zhou.choose('确定');
    await liftFinger(page);
    await page.getByLabel('添加附件').tap();
    const chooser = page.waitForEvent('filechooser');
    await zhou.choose('所有文件');
    await (await chooser).setFiles('backend/samples/report.pdf');
    await page.getByLabel('删除').waitFor();
    await zhou.submit();
    await zhou.see('操作成功').waitFor();

    await zhou.choose(name, '巡店照片(1)', '上样照片(2)');
    await liftFinger(page);
    await page.getByLabel('door.jpg').tap();
    await zhou.see('1 / 2').waitFor();
  },
);
