import type { Page } from 'playwright-core';

const runs = 5;

/** Milliseconds from a tap on `button` until `text` is painted, on a page that is loaded anew each time. */
export async function openingTime(page: Page, section: string, button: string, text: string) {
  const times: number[] = [];
  for (let run = 0; run < runs; run += 1) {
    await page.goto(new URL(`/?run=${run}#showcase?section=${section}`, page.url()).href);
    await page.getByText(button).waitFor();
    await page.waitForTimeout(1000);
    const time = await page.getByText(button).evaluate(async (target: HTMLElement, awaited) => {
      const start = performance.now();
      target.click();
      while (!document.body.textContent!.includes(awaited)) await new Promise((done) => setTimeout(done));
      await new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
      return performance.now() - start;
    }, text);
    times.push(time);
  }
  return `${times.sort((a, b) => a - b)[Math.floor(runs / 2)]!.toFixed(0)} ms`;
}
