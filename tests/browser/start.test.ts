import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { serveApp } from '../../backend/serve.ts';
import { buildForBrowser } from '../../scripts/build.ts';
import { openPhone } from './phone.ts';

const port = 8199;
let served: Awaited<ReturnType<typeof serveApp>>;

before(async () => {
  buildForBrowser('dist');
  served = await serveApp(port, 'dist');
});
after(() => served.server.close());

test('the built app opens its tabs, and the back key asks before it leaves', async () => {
  const { browser, page, failures } = await openPhone(`http://localhost:${port}`);
  try {
    await page.getByText('首页').click();
    await page.getByText('我的').click();
    await page.keyboard.press('Escape');
    await page.keyboard.press('Escape');
    await page.getByText('再按一次退出应用').waitFor();
    assert.deepEqual(failures, []);
    assert.deepEqual(served.unknown, []);
  } finally {
    await browser.close();
  }
});
