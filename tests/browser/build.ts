import { chromiumPath } from '../../scripts/browser.ts';
import { buildForBrowser } from '../../scripts/build.ts';

/** Runs once before all tests: two that found no browser or no build would each make one, in the same place. */
export function globalSetup() {
  chromiumPath();
  buildForBrowser(process.env.DIST || 'dist');
}
