/*
 * Builds the app, serves it beside an empty one and prints how the two start, then how the full
 * app holds memory, scrolls and opens large views. The measurements share one browser and are
 * awaited one after another, so they don't compete for the processor. Closing the browser and both
 * servers at the end lets the process finish.
 */
import { readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { serveApp } from '../backend/serve.ts';
import { list } from './bench/list.ts';
import { memory } from './bench/memory.ts';
import { start } from './bench/start.ts';
import { table } from './bench/table.ts';
import { tree } from './bench/tree.ts';
import { chromiumPath } from './browser.ts';
import { buildForBrowser, exportApp } from './build.ts';

/** `npm run bench`: how the app does at a phone's pace. Figures to look at, not tests. */
const empty = 'dist/empty-app';
buildForBrowser('dist');
// This has to follow the build above, which deletes the whole of `dist` when it rebuilds.
exportApp('web', join(process.cwd(), empty), 'scripts/bench/empty');

const app = 'http://localhost:8197';
const served = [await serveApp(8197, 'dist'), await serveApp(8198, empty)];
const browser = await chromium.launch({ executablePath: chromiumPath() });

const startScripts = readFileSync('dist/index.html', 'utf8').matchAll(/src="([^"]+\.js)"/g);
const size = [...startScripts].reduce((sum, [, script]) => sum + statSync(`dist${script}`).size, 0);
console.log('scripts of the start', `${(size / 2 ** 20).toFixed(2)} MB`);
console.table({
  start: await start(browser, app, 'http://localhost:8198'),
  memory: await memory(browser, app),
});
console.table({ 'list of 5,000 rows': await list(browser, app) });
console.table({ 'table of 500 by 30': await table(browser, app), 'tree of 5,000': await tree(browser, app) });

await browser.close();
for (const { server } of served) server.close();
