import { buildForBrowser } from '../../scripts/build.ts';

/** Runs once before all tests: two that found no build would each make one, in the same folder. */
export const globalSetup = () => buildForBrowser(process.env.DIST || 'dist');
