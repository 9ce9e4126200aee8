import { liftFinger, road, type Hand } from './phone.ts';

/** Somebody who has opened the cases of doors from his home. */
async function clerk(hand: Hand, phone: string) {
  /** Taps the first of these on the list in front. */
  const openCase = async (text: string | RegExp) => {
    const first = hand.page.getByText(text).locator('visible=true').first();
    await first.waitFor();
    await liftFinger(hand.page);
    await first.tap();
  };
  await hand.logIn(phone);
  await hand.choose('客户售后', '新质量售后', '门产品');
  return { ...hand, openCase };
}

road(
  'a door case is sent, refused, mended, sent again and approved with what was repaired',
  async ({ another, ...hand }) => {
    const { page } = hand;
    const zhou = await clerk(hand, '13800000001');
    const send = async () => {
      await zhou.submit('保存');
      await zhou.choose('请选择下一步', '售后服务处理', '请选择下一步审核人', '孙丽(华东销售部)');
      await zhou.submit('确认');
      await zhou.see('操作成功').waitFor();
    };
    await page.getByLabel('添加', { exact: true }).tap();
    await zhou.fill('请输入申报数量', '3');
    await zhou.choose('客户系统', '请选择客户名称', '永康城东门业店');
    await zhou.choose('重点产品', '请选择重点产品', '铸铝别墅门');
    await zhou.choose('请选择质量问题', '外观问题', '划伤');
    await zhou.fill('请输入问题数量', '2');
    await zhou.choose('选择订单', 'DD20260803', 'DD20260805', '保存');
    await zhou.choose('直营门店');
    await zhou.fill('请输入预估损失（元）', '12000');
    await zhou.choose('请选择期望处理方式', '更换产品');
    await zhou.see('重度').waitFor();
    await page.getByLabel('添加附件').first().tap();
    const chooser = page.waitForEvent('filechooser');
    await zhou.choose('图片');
    await (await chooser).setFiles(['backend/samples/door.jpg', 'backend/samples/site.jpg']);
    await page.getByLabel('删除').last().waitFor();
    await page.getByLabel('添加视频').tap();
    const videos = page.waitForEvent('filechooser');
    await zhou.choose('选择视频');
    await (await videos).setFiles('backend/samples/door.mp4');
    await zhou.see('放弃选择').waitFor();
    await send();

    const sun = await clerk(await another(), '13800000004');
    await sun.openCase(/^【售后服务处理-孙丽/);
    await sun.choose('不同意');
    await sun.fill('请输入会签意见', '数量不符');
    await sun.submit('确认');
    await sun.see('操作成功').waitFor();

    // The list is as old as the case.
    await zhou.choose('待填制', '全部');
    await zhou.openCase('编辑');
    await zhou.fill('请输入申报数量', '2');
    await send();

    await sun.choose('待审批', '全部');
    await sun.openCase(/^【售后服务处理-孙丽/);
    await sun.choose('同意');
    await sun.fill('请输入人工费', '100');
    await sun.fill('请输入维修总量', '5');
    await sun.submit('确认');
    await sun.choose('关闭');
    await sun.fill('请输入维修总量', '2');
    await sun.submit('确认');
    await sun.see('操作成功').waitFor();

    await zhou.choose('待填制', '全部');
    await zhou.openCase('永康城东门业店');
    await zhou.see('数量不符').waitFor();
    await zhou.see('举证视频').waitFor();
    await zhou.choose('DD20260805', 'GD20260805-2');
  },
);
