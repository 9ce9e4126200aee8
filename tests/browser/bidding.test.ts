import { liftFinger, road } from './phone.ts';

road(
  'the button over a description that is scrolled away takes the first tap, and a dealer bids',
  async ({ page, see, tap, choose, back, logIn }) => {
    const goBack = async () => {
      await back();
      await liftFinger(page);
    };
    // On this screen the description lies behind the button, all of it.
    await page.setViewportSize({ width: 320, height: 800 });
    await page.reload();
    await logIn('13800000002');
    await liftFinger(page);
    await choose('库房物流', '产品竞标', '去确认');
    for (const number of [48, 50, 52]) {
      const name = see(new RegExp(` ${number} 号$`));
      await name.waitFor();
      await liftFinger(page);
      await tap('确认', 0);
      await name.waitFor({ state: 'detached' });
    }
    await page.getByText('定价', { exact: true }).first().tap();
    for (let visit = 0; visit < 4; visit++) {
      if (visit) {
        await goBack();
        await goBack();
      }
      await choose('星空防盗门 1 号', '报名');
      await see('数量（樘）').waitFor({ timeout: 3000 });
    }
    await see(/文一西路/).waitFor();
    await choose('确定', '修改');
  },
);
