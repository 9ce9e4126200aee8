import { execFileSync } from 'node:child_process';
import { chromium } from 'playwright-core';

/** The browser on this machine; the setting CHROMIUM names another one. */
const executablePath =
  process.env.CHROMIUM || execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();

/** A browser page of a phone's size, with fingers. Failures of the page's scripts are collected. */
export async function openPhone(url: string, { width = 390, height = 844 } = {}) {
  const browser = await chromium.launch({ executablePath });
  const context = await browser.newContext({ viewport: { width, height }, hasTouch: true, locale: 'zh-CN' });
  const page = await context.newPage();
  const failures: string[] = [];
  page.on('pageerror', (error) => failures.push(String(error.stack)));
  page.on('console', (message) => message.type() === 'error' && failures.push(message.text()));
  await page.goto(url);
  return { browser, page, failures };
}
