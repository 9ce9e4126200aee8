import assert from 'node:assert/strict';
import { road } from './phone.ts';

road(
  'a video goes on in full screen and back where it was, and rests while its screen is covered',
  async ({ page, back, open }) => {
    await open('showcase?section=Videos');
    const newest = () =>
      page.evaluate(() => {
        const video = [...document.querySelectorAll('video')].at(-1)!;
        return { time: video.currentTime, paused: video.paused };
      });
    const at42 = async () => {
      await page.waitForTimeout(300);
      const { time, paused } = await newest();
      assert.ok(time >= 42 && time < 46 && !paused, `${time}, paused: ${paused}`);
    };
    await page.getByLabel('播放').last().tap();
    await page
      .getByLabel('视频画面')
      .last()
      .tap({ position: { x: 30, y: 30 } });
    await page.getByText('01:15').last().waitFor();
    const track = (await page.getByRole('slider').last().boundingBox())!;
    await page.touchscreen.tap(track.x + 10 + ((track.width - 20) * 42.2) / 75, track.y + track.height / 2);
    await at42();
    await page.getByLabel('全屏').last().tap();
    await at42();
    await back();
    await page.getByLabel('全屏').last().waitFor();
    await at42();

    await page.getByText('打开另一个页面').tap();
    await page.waitForTimeout(300);
    assert.equal((await newest()).paused, true);
    await page.waitForTimeout(500);
    await back();
    await at42();
  },
);

road(
  'the end of a swipe is no tap; the picture that a tap opens grows between two fingers',
  async ({ page, open }) => {
    await open('showcase?section=Videos');
    const fingers = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...xs: number[]) =>
      fingers.send('Input.dispatchTouchEvent', { type, touchPoints: xs.map((x, id) => ({ x, y: 400, id })) });
    const pictureWidth = async () => (await page.locator('img').last().boundingBox())!.width;
    const title = (await page.getByText('MediaSwiper, canOpenGallery').boundingBox())!;
    const y = title.y + 80;
    const drag = async (from: number, to: number) => {
      await page.mouse.move(from, y);
      await page.mouse.down();
      await page.mouse.move(to, y, { steps: 5 });
      await page.mouse.up();
      await page.waitForTimeout(400);
    };
    await drag(300, 100);
    await drag(100, 300);
    assert.equal(await page.getByLabel('保存').count(), 0);

    await page.touchscreen.tap(100, y);
    await page.getByLabel('保存').waitFor();
    await page.waitForTimeout(500);
    const before = await pictureWidth();
    await touch('touchStart', 180, 210);
    for (let spread = 0; spread <= 100; spread += 20) await touch('touchMove', 180 - spread, 210 + spread);
    await touch('touchEnd');
    await page.waitForTimeout(300);
    assert.ok((await pictureWidth()) > 1.5 * before);
  },
);
