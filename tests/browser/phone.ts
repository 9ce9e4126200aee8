import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { test } from 'node:test';
import { chromium, type Page } from 'playwright-core';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { serveApp } from '../../backend/serve.ts';
import { chromiumPath } from '../../scripts/browser.ts';
import { buildForBrowser } from '../../scripts/build.ts';

/** A browser page of a phone's size, with fingers. Failures of the page's scripts are collected. */
export async function openPhone(url: string, { width = 390, height = 844 } = {}) {
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const context = await browser.newContext({ viewport: { width, height }, hasTouch: true, locale: 'zh-CN' });
  // The first start asks for it.
  await context.addInitScript(() => {
    if (window === window.top && location.host) localStorage.setItem('agreed', '1');
  });
  const page = await context.newPage();
  const failures: string[] = [];
  page.on('pageerror', (error) => failures.push(String(error.stack)));
  page.on('console', (message) => message.type() === 'error' && failures.push(message.text()));
  await page.goto(url).catch(async (error) => {
    await browser.close();
    throw error;
  });
  return { browser, page, failures };
}

/** Sooner, and in the same place, the app takes a tap for the second half of a double tap. */
export const liftFinger = (page: Page) => page.waitForTimeout(500);

/** The code on the picture that the app saves next. */
export async function savedCode(page: Page, save: () => Promise<unknown>) {
  const wasm = readFileSync('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm');
  prepareZXingModule({ overrides: { wasmBinary: wasm.buffer as ArrayBuffer } });
  const download = page.waitForEvent('download');
  await save();
  const [code] = await readBarcodes(readFileSync(await (await download).path()));
  return code;
}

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

/** What a user does with what he sees: the last thing in sight with a text, or another one of several. */
export const fingerOn = (page: Page) => {
  const see = (text: string | RegExp, which = -1) =>
    page.getByText(text, { exact: true }).locator('visible=true').nth(which);
  const tap = (text: string | RegExp, which?: number) => see(text, which).tap();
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
  /** As a hand scanner does, which types into whatever has the focus. */
  const scan = (...codes: string[]) => page.keyboard.type(codes.map((code) => `${code}\n`).join(''));
  const back = async (screens = 1) => {
    for (let left = screens; left > 0; left -= 1) await page.keyboard.press('Escape');
    await liftFinger(page);
  };
  return { see, tap, choose, fill, submit, attach, scan, back };
};

/** What a road is given: the phone of its user, and a hand that uses it. */
const handOn = ({ page, failures }: Awaited<ReturnType<typeof openPhone>>) => {
  const finger = fingerOn(page);
  return {
    page,
    failures,
    ...finger,
    /** Starts the app anew at a place such as `showcase?section=Files`. */
    open: async (place: string) => {
      const { origin } = new URL(page.url());
      // A mere change behind the # starts nothing.
      await page.goto('about:blank');
      await page.goto(`${origin}/#${place}`);
    },
    /** Logs in on the home, and is there again. */
    logIn: async (phone: string) => {
      await logIn(page, phone);
      await finger.back();
    },
  };
};
/** A user with his phone. */
export type Hand = ReturnType<typeof handOn>;

/** Opens a section of the showcase. What makes its parts follow a finger arrives after them, and draws them anew. */
export async function openWithGestures({ page, open }: Hand, section: string) {
  const gestures = page.waitForResponse(/gestures-/);
  await open(`showcase?section=${section}`);
  await gestures;
  await liftFinger(page);
}

interface Road extends Hand {
  served: Awaited<ReturnType<typeof serveApp>>;
  /** The phone of somebody else, with the same backend. */
  another: () => Promise<Hand>;
}

const folder = process.env.DIST || 'dist';
/** What the browser tells of a network that the test itself has cut. */
const cut = /net::ERR_(INTERNET_DISCONNECTED|CONNECTION_RESET|FAILED)/;

/**
 * A test that walks through the built app as its user does, with a backend of its own. In the end no script may have
 * failed, and no call been a wrong one.
 */
export function road(name: string, walk: (road: Road) => Promise<unknown>) {
  buildForBrowser(folder);
  test(name, { timeout: 300_000 }, async (context) => {
    const served = await serveApp(0, folder);
    const { port } = served.server.address() as AddressInfo;
    const phones: Awaited<ReturnType<typeof openPhone>>[] = [];
    const another = async () => {
      const phone = await openPhone(`http://localhost:${port}/`);
      phones.push(phone);
      return handOn(phone);
    };
    const close = async () => {
      for (const { browser } of phones) await browser.close();
      served.server.close();
    };
    const tellScreens = async () => {
      for (const { page } of phones) {
        const text = await page.innerText('body').catch(() => '');
        context.diagnostic(`On the screen: ${text.replace(/\s*\n\s*/g, ' | ')}`);
      }
    };
    // What still waits for something in the browser fails then.
    context.signal.addEventListener('abort', () => void tellScreens().then(close));
    try {
      await walk({ ...(await another()), served, another });
      const failures = phones.flatMap((phone) => phone.failures);
      assert.deepEqual(
        failures.filter((text) => !cut.test(text)),
        [],
      );
      assert.deepEqual(served.wrongCalls, []);
    } catch (error) {
      if (!context.signal.aborted) await tellScreens();
      throw error;
    } finally {
      await close();
    }
  });
}
