import { road, type Hand } from './phone.ts';

const openDoors = async ({ logIn, choose }: Hand, phone: string) => {
  await logIn(phone);
  await choose('客户售后', '质量售后', '门产品');
};

road(
  'a dealer reports a scratched door with photos, and sees where it stands until it is mended',
  async ({ another, ...chen }) => {
    const { page, see, tap, choose, fill, submit, attach, back } = chen;
    const sun = await another();
    await openDoors(chen, '13800000002');
    await fill('请输入申报人', '陈国强');
    await choose('项目地址', '浙江省', '杭州市', '余杭区');
    await fill('请输入项目详细地址', '临平大道 100 号');
    await choose('请选择质量问题', '外观问题', '门扇', '划伤');
    await fill('请输入质量问题描述', '门扇下沿有一道划痕');
    await fill('请输入申报数量', '1');
    await fill('请输入订单总量', '6');
    await fill('请输入期望解决办法', '上门补漆');
    await choose('业务审核', '孙丽', '提交');
    await see('请上传举证图片!').waitFor();
    await attach('backend/samples/door.jpg', 'backend/samples/site.jpg');
    await submit();

    await see('进度查询').waitFor();
    const number = await see(/^LX/, 0).textContent();
    await tap(number!);
    await see('门扇下沿有一道划痕').waitFor();
    await back();

    await openDoors(sun, '13800000004');
    await sun.tap('零星问题');
    const review = async () => {
      await sun.see(number!).waitFor();
      await sun.tap('审核', 0);
    };
    await review();
    await sun.tap('选择订单');
    await sun.tap(/^DD2027010010/);
    await sun.choose('保存', '同意');
    await sun.submit();
    await review();
    await sun.fill('请输入销售承担费用', '80.5');
    await sun.choose('请选择质量问题', '外观问题', '门扇', '划伤', '销售财务审核', '周海燕');
    await sun.submit();
    await review();
    await sun.choose('同意', '冲抵售后基金');
    await sun.submit();
    await sun.see('冲抵售后基金').waitFor({ state: 'hidden' });

    // The list is as old as the declaration.
    await back();
    await tap('进度查询');
    await tap('验收', 0);
    await tap('已解决');
    for (const rating of [0, 1, 2]) await page.getByLabel('5星').nth(rating).tap();
    await submit();
    await see('操作成功').waitFor();
    await tap(number!);
    await see('上门补漆').waitFor();
    await see('已解决').waitFor();
  },
);
