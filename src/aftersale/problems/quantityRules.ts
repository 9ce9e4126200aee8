import { isDataValid } from '@/base/isDataValid';
import { sum, wholeNumber } from '@/kit/money';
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

interface Quantities {
  /** Not a number as long as none was filled in: that is neither too large nor too small. */
  total: number;
  /** Of each problem. */
  amounts: number[];
  ordered: number;
  /** Nothing can be more than was ordered. */
  isBound: boolean;
}

/** The rule that quantities break, in the words of their form; empty where they keep all. */
export function brokenRule({ total, amounts, ordered, isBound }: Quantities, words: QuantityWords) {
  const ofProblems = sum(amounts);
  if (isBound && total > ordered) return words.moreThanOrdered;
  if (amounts.length === 1 && total !== ofProblems) return words.notTheOnlyOne;
  if (amounts.length > 1 && total < Math.max(...amounts)) return words.lessThanLargest;
  return isBound && ofProblems > ordered ? words.problemsExceedOrders : '';
}

/** What is wrong with a total for these problems; empty when nothing is. Retail doors are not held to their orders. */
export const quantityProblem = (
  total: unknown,
  details: QualityProblemDetail[],
  businessType: string | undefined,
  words: QuantityWords,
) =>
  brokenRule(
    {
      total: isDataValid(total) ? wholeNumber(total) : NaN,
      amounts: details.map(({ apply_amount }) => wholeNumber(apply_amount)),
      ordered: getOrderNumTotal(details.flatMap(({ selectOrderList }) => selectOrderList)),
      isBound: !isRetail(businessType),
    },
    words,
  );
