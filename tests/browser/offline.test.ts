import { road } from './phone.ts';

const backend = '**/demo/**';

road(
  'the app starts without a network, doors are scanned, and the stock opens when the network is back',
  async ({ page, see, scan, back, logIn }) => {
    await logIn('13800000001');
    await see('仓储管理').waitFor();

    await page.route(backend, (route) => route.abort());
    await page.reload();
    await see('仓储管理').click();
    await see('库存').click();
    await see('网络请求失败').waitFor();
    await see('扫码录入').click();
    await see('送货收回').click();
    await see('确定').click();
    await page.locator('textarea:focus').waitFor();
    await scan('M7101000001', 'M7101000002');
    await see('匹配失败/2').waitFor();

    await page.unroute(backend);
    // Its type brings the product for those before it.
    await scan('M7101000003');
    await see(/^匹配成功\/3/).waitFor();
    await back();
    await see('库存').click();
    await see(/^总数/).waitFor();
  },
);
