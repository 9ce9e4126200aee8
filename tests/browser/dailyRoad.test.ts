import { liftFinger, road } from './phone.ts';

road(
  'a guest logs in on his way to a module, searches one, and logs out again',
  async ({ page, see, back, logIn }) => {
    const press = async (text: string) => {
      await liftFinger(page);
      await see(text).click();
    };
    await logIn('13800000002');

    await press('搜索');
    await page.getByPlaceholder(/搜索/).fill('收藏');
    await press('我的收藏');
    await see('瑞安 甲级防盗门').waitFor();
    await back(2);

    await press('我的');
    await press('陈国强');
    await press('退出登录');
    await see('新用户请选择验证码登录').waitFor();
  },
);
