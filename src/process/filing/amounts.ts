import { leadingNumber, money, sum, times } from '@/kit/money';
import type { Product } from './filing';

const isNumber = (value: unknown) => leadingNumber(value) !== undefined;

/** The product of two amounts; nothing where one of them is missing. */
const ofBoth = (one: unknown, other: unknown) =>
  isNumber(one) && isNumber(other) ? times(leadingNumber(one), leadingNumber(other)) : undefined;

/** What the fee of a product comes to. */
export function calcIntermediaryFeeAmount({ lbIntermediaryFeeStandard, lbContractQuantity }: Product) {
  const fee = ofBoth(lbIntermediaryFeeStandard, lbContractQuantity);
  return fee === undefined ? '' : money(fee);
}

export const calcContractAmount = (products: Product[]) =>
  money(sum(products.map((one) => ofBoth(one.lbSalesUnitPrice, one.lbContractQuantity))));

export const calcIntermediaryFeeAmountTotal = (products: Product[]) =>
  money(sum(products.map((one) => one.lbIntermediaryFeeAmount)));

/** A stored 1200 is 1200.00. */
export const isSameAmount = (one: unknown, other: unknown) => money(one) === money(other);
