/*
 * Times the opening of a large table, then drags it three times and judges what the frames show.
 * For a drag, a counter runs inside the page while the gesture comes from outside through the
 * DevTools session. The drags need the table that `openingTime` leaves open on the page.
 */
import type { Browser, CDPSession, Page } from 'playwright-core';
import { openingTime } from './opening.ts';
import { slowPage } from './slowPage.ts';

/** Looks at every frame while a finger moves the table. */
async function scroll(page: Page, session: CDPSession, xDistance: number, yDistance: number) {
  // Left unawaited, so the counter runs while the gesture is sent. It ends by itself after about
  // 1500 ms, and 3000 pixels at 3000 a second take about 1000.
  const frames = page.evaluate(async () => {
    const seen = { frames: 0, blank: 0, off: 0, longest: 0 };
    const textAt = (x: number, y: number) => document.elementFromPoint(x, y)?.textContent ?? '';
    const rowsAt = (y: number) => [
      /^订单(\d+)$/.exec(textAt(40, y))?.[1],
      /^(\d+)-\d+$/.exec(textAt(240, y))?.[1],
    ];
    let last = performance.now();
    for (const end = last + 1500; last < end;) {
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      seen.longest = Math.max(seen.longest, now - last);
      last = now;
      seen.frames += 1;
      // The line between two rows has no text.
      const [fixedRow, row] = rowsAt(400).every(Boolean) ? rowsAt(400) : rowsAt(404);
      // "订单15" beside "15-3" is in step, beside "16-3" it counts as off, and a missing text on
      // either side counts as blank.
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

/** How a table of 500 rows and 30 columns opens and scrolls both ways. */
export async function table(browser: Browser, app: string) {
  const page = await slowPage(browser, app);
  const session = await page.context().newCDPSession(page);
  const open = await openingTime(page, 'BigTable', '500行30列', '订单15');
  const moves = [
    await scroll(page, session, 0, -3000),
    await scroll(page, session, -1200, 0),
    await scroll(page, session, 900, -2000),
  ];
  const sum = (key: 'frames' | 'blank' | 'off') => moves.reduce((total, move) => total + move[key], 0);
  return {
    open,
    'frames while scrolling': sum('frames'),
    blank: sum('blank'),
    'fixed column beside another row': sum('off'),
    'longest frame': `${Math.max(...moves.map(({ longest }) => longest)).toFixed(0)} ms`,
  };
}
