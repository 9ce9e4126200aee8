import type { Process } from '../Process.ts';
import { declare } from './declare.ts';
import { discountScrap } from './discountScrap.ts';
import { filing } from './filing.ts';
import { forklift } from './forklift.ts';
import { exitNote, largePayment, reimbursement } from './partner.ts';

/** One line a process. */
export const processes: Process[] = [
  declare,
  discountScrap,
  filing,
  forklift,
  exitNote,
  largePayment,
  reimbursement,
];
