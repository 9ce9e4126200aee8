import { isDataValid } from '@/base/isDataValid';
import { totalOf } from '../numbers';
import type { RepairCost, RepairCosts } from '../problems/problemDetail';

export const repairCosts: [title: string, field: RepairCost][] = [
  ['差旅费', 'travel_fee'],
  ['材料费', 'material_fee'],
  ['人工费', 'labor_fee'],
  ['运费', 'freight_fee'],
  ['其他费用', 'other_fee'],
];

/** All costs together. What was added up before stays where there is nothing to add up. */
export const costsOf = (costs: RepairCosts) => {
  const amounts = repairCosts.map(([, field]) => costs[field]);
  return amounts.some(isDataValid) ? totalOf(amounts) : (costs.total_repair_fee ?? '');
};

/** The costs as they are sent. */
export const sentCosts = (costs: RepairCosts): RepairCosts => ({
  ...Object.fromEntries(repairCosts.map(([, field]) => [field, costs[field] ?? ''])),
  total_repair_fee: costsOf(costs),
});
