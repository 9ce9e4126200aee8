import type { Browser } from 'playwright-core';

/** A fresh page of a phone's size with the processor slowed four times. */
export async function slowPage(browser: Browser, url?: string) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  // Or a first start would ask for it, over everything else.
  await context.addInitScript(() => localStorage.setItem('agreed', '1'));
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  if (url) await page.goto(url);
  return page;
}
