import type { AddressInfo } from 'node:net';
import { chromium, type Page } from 'playwright-core';
import { serveApp } from '../../backend/serve.ts';
import { chromiumPath } from '../../scripts/browser.ts';
import { buildForBrowser } from '../../scripts/build.ts';

/** A browser page of a phone's size, with fingers. Failures of the page's scripts are collected. */
export async function openPhone(url: string, { width = 390, height = 844 } = {}) {
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const context = await browser.newContext({ viewport: { width, height }, hasTouch: true, locale: 'zh-CN' });
  // The first start asks for it.
  await context.addInitScript(() => {
    if (window === window.top) localStorage.setItem('agreed', '1');
  });
  const page = await context.newPage();
  const failures: string[] = [];
  page.on('pageerror', (error) => failures.push(String(error.stack)));
  page.on('console', (message) => message.type() === 'error' && failures.push(message.text()));
  await page.goto(url);
  return { browser, page, failures };
}

/** The built app with a backend of its own, opened at a place such as `showcase?section=Files`. */
export async function openApp(place: string) {
  const folder = process.env.DIST || 'dist';
  buildForBrowser(folder);
  const served = await serveApp(0, folder);
  const { port } = served.server.address() as AddressInfo;
  const phone = await openPhone(`http://localhost:${port}/#${place}`);
  const close = async () => {
    await phone.browser.close();
    served.server.close();
  };
  return { ...phone, served, close };
}

/** Sooner, and in the same place, the app takes a tap for the second half of a double tap. */
export const liftFinger = (page: Page) => page.waitForTimeout(500);

/** Taps a module of the home that wants a login, logs in, and waits until the module is there. */
export async function logIn(page: Page, phone: string) {
  const tap = (text: string) => page.getByText(text, { exact: true }).locator('visible=true').last().tap();
  await tap('物流查询');
  await page.getByPlaceholder('请输入手机号').fill(phone);
  await page.getByPlaceholder('请输入密码').fill('123456');
  await liftFinger(page);
  await tap('登录即代表同意');
  await tap('登录');
  await page.getByPlaceholder(/单号/).waitFor();
}

/** What a user does with what he sees. */
export const fingerOn = (page: Page) => {
  const see = (text: string | RegExp) => page.getByText(text, { exact: true }).locator('visible=true').last();
  const tap = (text: string | RegExp) => see(text).tap();
  const choose = async (...texts: (string | RegExp)[]) => {
    for (const text of texts) {
      await see(text).waitFor();
      await liftFinger(page);
      await tap(text);
    }
  };
  const fill = (hint: string, text: string) => page.getByPlaceholder(hint).fill(text);
  /** The buttons at the foot of a screen rest for a while after a tap. */
  const submit = async (button = '提交') => {
    await page.waitForTimeout(3000);
    await tap(button);
  };
  const attach = async (...files: string[]) => {
    const chooser = page.waitForEvent('filechooser');
    await choose('添加图片');
    await (await chooser).setFiles(files);
    const last = page.getByLabel('删除').nth(files.length - 1);
    await last.waitFor();
  };
  return { see, tap, choose, fill, submit, attach };
};
