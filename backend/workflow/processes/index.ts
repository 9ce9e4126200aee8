import type { Process } from '../Process.ts';
import { attributeApplication, colourBoard } from './attributes.ts';
import { authorisation } from './authorisation.ts';
import { claims } from './claims.ts';
import { declare } from './declare.ts';
import { discountScrap } from './discountScrap.ts';
import { filing } from './filing.ts';
import { forklift } from './forklift.ts';
import { goodsReturn } from './goodsReturn.ts';
import { loadSample } from './loadSample.ts';
import { exitNote, largePayment, reimbursement } from './partner.ts';
import { doorCase, middleCase } from './quality.ts';
import { stockScrap } from './stockScrap.ts';
import { subsidy } from './subsidy.ts';
import { tax } from './tax.ts';
import { transfers } from './transfer.ts';

/** One line a process. */
export const processes: Process[] = [
  declare,
  discountScrap,
  filing,
  forklift,
  goodsReturn,
  loadSample,
  exitNote,
  largePayment,
  reimbursement,
  attributeApplication,
  colourBoard,
  authorisation,
  doorCase,
  middleCase,
  stockScrap,
  subsidy,
  tax,
  ...transfers,
  claims,
];
