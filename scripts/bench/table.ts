import type { CDPSession, Page } from 'playwright-core';

const runs = 5;

/** Milliseconds from the tap that opens the table of 500 rows and 30 columns until it is painted. */
const openTable = (page: Page) =>
  page.getByText('500行30列').evaluate(async (button: HTMLElement) => {
    const start = performance.now();
    button.click();
    while (!document.body.textContent!.includes('订单15')) await new Promise((done) => setTimeout(done));
    await new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
    return performance.now() - start;
  });

/** Looks at every frame while a finger moves the table. */
async function scroll(page: Page, session: CDPSession, xDistance: number, yDistance: number) {
  const frames = page.evaluate(async () => {
    const seen = { frames: 0, blank: 0, off: 0, longest: 0 };
    const textAt = (x: number, y: number) => document.elementFromPoint(x, y)?.textContent ?? '';
    let last = performance.now();
    for (const end = last + 1500; last < end;) {
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      seen.longest = Math.max(seen.longest, now - last);
      last = now;
      seen.frames += 1;
      const [, fixedRow] = /^订单(\d+)$/.exec(textAt(40, 400)) ?? [];
      const [, row] = /^(\d+)-\d+$/.exec(textAt(240, 400)) ?? [];
      if (!fixedRow || !row) seen.blank += 1;
      else if (fixedRow !== row) seen.off += 1;
    }
    return seen;
  });
  await session.send('Input.synthesizeScrollGesture', {
    x: 200,
    y: 500,
    xDistance,
    yDistance,
    speed: 3000,
    gestureSourceType: 'mouse',
  });
  return frames;
}

/** How a large table opens and scrolls. `page` shows the served app. */
export async function table(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const times: number[] = [];
  for (let run = 0; run < runs; run += 1) {
    await page.goto(new URL(`/?run=${run}#showcase?section=BigTable`, page.url()).href);
    await page.getByText('500行30列').waitFor();
    await page.waitForTimeout(1000);
    times.push(await openTable(page));
  }
  const moves = [
    await scroll(page, session, 0, -3000),
    await scroll(page, session, -1200, 0),
    await scroll(page, session, 900, -2000),
  ];
  const sum = (key: 'frames' | 'blank' | 'off') => moves.reduce((total, move) => total + move[key], 0);
  return {
    open: `${times.sort((a, b) => a - b)[Math.floor(runs / 2)]!.toFixed(0)} ms`,
    'frames while scrolling': sum('frames'),
    blank: sum('blank'),
    'fixed column beside another row': sum('off'),
    'longest frame': `${Math.max(...moves.map(({ longest }) => longest)).toFixed(0)} ms`,
  };
}
