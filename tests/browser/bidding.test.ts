import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fingerOn, liftFinger, logIn, openApp } from './phone.ts';

test('the button over a description that is scrolled away takes the first tap, and a dealer bids', async () => {
  const { page, failures, served, close } = await openApp('');
  try {
    const { see, choose } = fingerOn(page);
    const goBack = async () => {
      await page.keyboard.press('Escape');
      await liftFinger(page);
    };
    // On this screen the description lies behind the button, all of it.
    await page.setViewportSize({ width: 320, height: 800 });
    await page.reload();
    await logIn(page, '13800000002');
    await goBack();
    await choose('库房物流', '产品竞标', '去确认');
    for (const number of [48, 50, 52]) {
      const name = see(new RegExp(` ${number} 号$`));
      await name.waitFor();
      await liftFinger(page);
      await page.getByText('确认', { exact: true }).locator('visible=true').first().tap();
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
    assert.deepEqual(failures, []);
    assert.deepEqual(served.wrongCalls, []);
  } finally {
    await close();
  }
});
