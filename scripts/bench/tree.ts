import type { Browser } from 'playwright-core';
import { openingTime } from './opening.ts';
import { slowPage } from './slowPage.ts';

/** How long a tree of 5,000 open nodes takes to show. */
export const tree = async (browser: Browser, app: string) => ({
  open: await openingTime(await slowPage(browser, app), 'Trees', '打开', '第1大区'),
});
