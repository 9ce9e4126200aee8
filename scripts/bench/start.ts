import type { Browser } from 'playwright-core';
import { slowPage } from './slowPage.ts';

const runs = 5;

/** Milliseconds from the request of the page until the tabs show. */
async function timeToTabs(browser: Browser, url: string) {
  const times: number[] = [];
  for (let run = 0; run < runs; run += 1) {
    const page = await slowPage(browser);
    const start = Date.now();
    await page.goto(url, { waitUntil: 'commit' });
    await page.getByText('我的').waitFor();
    times.push(Date.now() - start);
    await page.context().close();
  }
  return times.sort((a, b) => a - b)[Math.floor(runs / 2)]!;
}

/** The time to the home tab, beside that of an app with the same navigators and nothing else. */
export async function start(browser: Browser, app: string, empty: string) {
  const [full, bare] = [await timeToTabs(browser, app), await timeToTabs(browser, empty)];
  return { 'home tab': `${full} ms`, 'empty app': `${bare} ms`, ratio: (full / bare).toFixed(2) };
}
