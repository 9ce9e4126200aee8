import { leadingNumber, wholeNumber } from '@/kit/money';
import type { Choice } from '@/workflow/parts';
import type { Problem } from './quality';
import { isRetail } from './rules';

/** Why the repaired quantities of a case can't be right. */
export function repairProblem(repaired: unknown, problems: Problem[], nature?: Choice) {
  const total = leadingNumber(repaired);
  const repairs = total === undefined ? NaN : Math.trunc(total);
  const quantities = problems.map(({ lbProblemNum }) => wholeNumber(lbProblemNum));
  const ordered = problems
    .flatMap(({ lbOrder }) => lbOrder?.data ?? [])
    .reduce((sum, { orderAmount }) => sum + wholeNumber(orderAmount), 0);
  const sum = quantities.reduce((all, quantity) => all + quantity, 0);
  const isOrdered = Boolean(nature) && !isRetail(nature);

  if (isOrdered && repairs > ordered) return '维修总量不能大于订单数量总和';
  if (problems.length === 1 && repairs !== sum) {
    return '仅一个质量问题时，维修总量必须等于对应明细问题维修数量';
  }
  if (problems.length > 1 && repairs < Math.max(...quantities)) {
    return '维修总量必须大于等于其中单个最大数量质量问题维修数量';
  }
  return isOrdered && sum > ordered ? '维修总量不能大于订单对应的申报数量总和' : undefined;
}
