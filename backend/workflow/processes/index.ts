import type { Process } from '../Process.ts';
import { declare } from './declare.ts';
import { discountScrap } from './discountScrap.ts';
import { forklift } from './forklift.ts';

/** One line a process. */
export const processes: Process[] = [declare, discountScrap, forklift];
