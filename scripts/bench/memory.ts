import type { Browser } from 'playwright-core';
import { slowPage } from './slowPage.ts';

const screens = 100;

/** The script memory that stays after opening and closing many screens. The first of them only warm the app up. */
export async function memory(browser: Browser, app: string) {
  const page = await slowPage(browser, `${app}/#showcase`);
  const session = await page.context().newCDPSession(page);
  const used = async () => {
    await session.send('HeapProfiler.collectGarbage');
    const { usedSize } = await session.send('Runtime.getHeapUsage');
    return usedSize / 2 ** 20;
  };
  const openAndClose = async () => {
    for (let screen = 0; screen < screens; screen += 1) {
      await page.getByText('Toast', { exact: true }).last().click();
      await page.getByText('showLong').waitFor();
      await page.keyboard.press('Escape');
      await page.getByText('showLong').waitFor({ state: 'detached' });
    }
  };
  // The app takes a tap that comes at once for the second half of a double tap.
  await page.getByText('Toast', { exact: true }).waitFor();
  await page.waitForTimeout(600);
  await openAndClose();
  const before = await used();
  await openAndClose();
  const after = await used();
  await page.context().close();
  return {
    [`after ${screens} screens`]: `${before.toFixed(1)} MB`,
    [`after ${2 * screens}`]: `${after.toFixed(1)} MB`,
  };
}
