import { brokenRule, repairedQuantities } from '@/aftersale/parts';
import { listOf } from '@/kit/listOf';
import { leadingNumber, sum, wholeNumber } from '@/kit/money';
import { storedOrder, type Choice } from '@/workflow/parts';
import type { Problem } from './quality';
import { isRetail } from './rules';

/** Why the repaired quantities of a case can't be right; empty where they can. */
export function repairProblem(repaired: unknown, problems: Problem[], nature?: Choice) {
  const orders = problems.flatMap(({ lbOrder }) => listOf(lbOrder?.data).map(storedOrder));
  return brokenRule(
    {
      total: Math.trunc(leadingNumber(repaired) ?? NaN),
      amounts: problems.map(({ lbProblemNum }) => wholeNumber(lbProblemNum)),
      ordered: sum(orders.map(({ orderAmount }) => wholeNumber(orderAmount))),
      isBound: Boolean(nature) && !isRetail(nature),
    },
    repairedQuantities,
  );
}
