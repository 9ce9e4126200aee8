import { totalOf } from '../numbers';
import type { Losses } from './records';

export const lossFields: [label: string, field: keyof Losses][] = [
  ['差旅费', 'travelLoss'],
  ['材料费', 'materialLoss'],
  ['人工费', 'artificialLoss'],
  ['运费', 'freightLoss'],
  ['其他', 'otherLoss'],
];

export const totalFee = (losses: Losses) => totalOf(lossFields.map(([, field]) => losses[field]));
