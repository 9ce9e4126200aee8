import { liftFinger, road } from './phone.ts';

road(
  'a base keeper enters a refused barcode again, and finds his goods in the records',
  async ({ page, see, scan, back, logIn }) => {
    const setPrice = async () => {
      await see('输入').click();
      await page.getByPlaceholder('输入').fill('720');
      await see('确定').click();
      await see('720').waitFor();
    };
    await logIn('13800000001');
    await see('仓储管理').click();
    await see('基地总库').click();
    await see('查看全部记录').waitFor();
    await see('扫码').click();
    await see('选择部门').click();
    await see('杭州经营部').waitFor();
    await liftFinger(page);
    await see('杭州经营部').click();
    await see('确定').click();
    await page.locator('textarea:focus').waitFor();
    await scan('M71010001', 'M71010002', 'M71019999');
    await see(/^匹配成功\/3/).waitFor();
    await setPrice();
    await see('完成').click();
    await see('条码已作废/1').waitFor();
    await see('重新录入').click();
    await see(/^匹配成功\/1/).waitFor();

    // It was read wrongly: the right one takes its place.
    await page.getByText('-', { exact: true }).click();
    await scan('M71019999');
    await see(/^匹配成功\/0/).waitFor();
    await page.getByText('+', { exact: true }).click();
    await scan('M71010003');
    await setPrice();
    await see('完成').click();
    await see('提交完成').waitFor();
    await back();

    // The newest record stands below the menu.
    await see('成功 1').click();
    await see('M71010003').waitFor();
  },
);
