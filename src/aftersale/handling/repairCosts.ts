import { totalOf } from '../numbers';
import type { RepairCost, RepairCosts } from '../problems/problemDetail';

export const repairCosts: [title: string, field: RepairCost][] = [
  ['差旅费', 'travel_fee'],
  ['材料费', 'material_fee'],
  ['人工费', 'labor_fee'],
  ['运费', 'freight_fee'],
  ['其他费用', 'other_fee'],
];

/** All costs together. A record may have only a total, which holds until somebody enters a cost, or empties one. */
export const costsOf = (costs: RepairCosts) => {
  const amounts = repairCosts.map(([, field]) => costs[field]);
  const isItemised = amounts.some((amount) => amount !== undefined);
  return isItemised ? totalOf(amounts) : (costs.total_repair_fee ?? '');
};

/** The costs as they are sent. */
export const sentCosts = (costs: RepairCosts): RepairCosts => ({
  ...Object.fromEntries(repairCosts.map(([, field]) => [field, costs[field] ?? ''])),
  total_repair_fee: costsOf(costs),
});
