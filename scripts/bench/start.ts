import type { Browser } from 'playwright-core';
import { slowPage } from './slowPage.ts';

const runs = 15;

/** Milliseconds from the request of the page until the tabs show. */
async function timeToTabs(browser: Browser, url: string) {
  const page = await slowPage(browser);
  const start = Date.now();
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByText('我的').waitFor();
  const time = Date.now() - start;
  await page.context().close();
  return time;
}

const middle = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(runs / 2)]!;

/**
 * The time to the home tab, beside that of an app with the same navigators and nothing else. They start in turns: what
 * else the machine has to do then slows both.
 */
export async function start(browser: Browser, app: string, empty: string) {
  const full: number[] = [];
  const bare: number[] = [];
  for (let run = 0; run < runs; run += 1) {
    full.push(await timeToTabs(browser, app));
    bare.push(await timeToTabs(browser, empty));
  }
  const [home, nothing] = [middle(full), middle(bare)];
  return {
    'home tab': `${home} ms`,
    'empty app': `${nothing} ms`,
    'ratio (aim: 1.25)': (home / nothing).toFixed(2),
  };
}
