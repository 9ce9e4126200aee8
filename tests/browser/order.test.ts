import { road } from './phone.ts';

const roles = [
  { who: 'a dealer', phone: '13800000002', terms: { 次客户: '余杭临平店' } },
  { who: 'the staff', phone: '13800000001', terms: { 预付款方式: '免预付', 订单类型: '零售订单' } },
];

for (const { who, phone, terms } of roles) {
  road(
    `${who} configures a door, orders ten, and sees how far they are`,
    async ({ page, see, back, logIn }) => {
      await logIn(phone);

      await see('订单管理').click();
      await see('自助下单').click();
      await see('对开门', 0).click();
      await see('铁艺01', 0).waitFor();
      await see('1', 0).click();
      await page.locator('input:visible').last().fill('10');
      await see('确定').click();
      const budget = await see(/^¥\d{5}$/, 0).textContent();
      await see('添加购物车').click();
      await see('品类 25').click();

      await page.getByLabel('选择', { exact: true }).first().click();
      await see('确认购买').click();
      await see('请选择收货地址').click();
      await see(/^李秀英/).click();
      for (const [title, choice] of Object.entries(terms)) {
        await see(title).click();
        await see(choice).click();
      }
      // He pays what he was told, with its tax.
      await see(`合计 ￥${(1.13 * Number(budget!.slice(1))).toFixed(2)}`).waitFor();
      await see('提交订单').click();
      await see('下单成功').waitFor();
      await see('确认购买').waitFor();
      await back();
      await see('品类 24').waitFor();
      await back();

      await see(/^DD202709/, 0).click();
      await see('数量 10').waitFor();
      await see('查看更多').click();
      await see(/启明路 818 号$/).waitFor();
    },
  );
}
