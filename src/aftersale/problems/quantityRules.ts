import { isDataValid } from '@/base/isDataValid';
import { wholeNumber } from '@/kit/money';
import { getOrderNumTotal } from '../orders/orderLine';
import { isRetail } from './detailChecks';
import type { QualityProblemDetail } from './problemDetail';

/** How a form tells that its quantities don't fit, in the order of the rules. */
interface QuantityWords {
  moreThanOrdered: string;
  notTheOnlyOne: string;
  lessThanLargest: string;
  problemsExceedOrders: string;
}

export const declaredQuantities: QuantityWords = {
  moreThanOrdered: '申报总量不能大于订单数量总和',
  notTheOnlyOne: '仅申报一个质量问题时，申报总量必须等于对应明细问题申报数量',
  lessThanLargest: '申报总数必须大于等于其中单个最大数量质量问题的数量',
  problemsExceedOrders: '申报总量不能大于订单对应的申报数量总和',
};

export const repairedQuantities: QuantityWords = {
  moreThanOrdered: '维修总量不能大于订单数量总和',
  notTheOnlyOne: '仅一个质量问题时，维修总量必须等于对应明细问题维修数量',
  lessThanLargest: '维修总量必须大于等于其中单个最大数量质量问题维修数量',
  problemsExceedOrders: '维修总量不能大于订单对应的申报数量总和',
};

/** What is wrong with a total for these problems; empty when nothing is. Retail doors are not held to their orders. */
export function quantityProblem(
  total: unknown,
  details: QualityProblemDetail[],
  businessType: string | undefined,
  words: QuantityWords,
) {
  // A total that was not filled in is neither too large nor too small.
  const all = isDataValid(total) ? wholeNumber(total) : NaN;
  const amounts = details.map(({ apply_amount }) => wholeNumber(apply_amount));
  const sum = amounts.reduce((before, amount) => before + amount, 0);
  const ordered = getOrderNumTotal(details.flatMap(({ selectOrderList }) => selectOrderList));
  const isBound = !isRetail(businessType);
  if (isBound && all > ordered) return words.moreThanOrdered;
  if (details.length === 1 && all !== sum) return words.notTheOnlyOne;
  if (details.length > 1 && all < Math.max(...amounts)) return words.lessThanLargest;
  if (isBound && sum > ordered) return words.problemsExceedOrders;
  return '';
}
