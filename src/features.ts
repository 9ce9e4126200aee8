import type { Feature } from './app/nav/registry';
import { showcase } from './showcase';

/** The modules of the app, a line each. */
export const features: Feature[] = [showcase];
