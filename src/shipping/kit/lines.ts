import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { decimal, leadingNumber, money, sum, times, wholeNumber } from '@/kit/money';
import type { PlanLine, PlanResult, PlanTotals } from '../records';

/** The field that holds the quantity: on the screens that make a plan, or in the editor. */
export type QuantityField = 'num' | 'amount';

export const firstValid = (...values: unknown[]) => values.find(isDataValid) as number | string | undefined;

/** The most of a line that may be shipped; endless where the server names no number. */
export const limitOf = ({ deliveryNumber }: PlanLine) =>
  leadingNumber(deliveryNumber) === undefined ? Infinity : wholeNumber(deliveryNumber);

const isMustLoad = ({ remark }: PlanLine) => String(remark ?? '').includes('必');

/** What a piece counts in the goods value: the settlement price, unless it is missing or 0. */
const countedPrice = ({ settlementPrice, originPrice }: PlanLine) =>
  decimal(settlementPrice).eq(0) ? originPrice : settlementPrice;

/** The totals as plain numbers. Kits must have been taken apart. */
export function calculateTotalSum(lines: PlanLine[], quantity: QuantityField = 'num'): PlanTotals {
  const count = (some: PlanLine[], each: (line: PlanLine) => unknown = () => 1) =>
    sum(some.map((line) => times(wholeNumber(line[quantity]), each(line))));
  const mustLoad = lines.filter(isMustLoad);
  const cube = ({ unitCube }: PlanLine) => unitCube;
  return {
    totalAmount: count(lines),
    totalCube: count(lines, cube),
    mustFlSum: count(mustLoad, cube),
    mustNumSum: count(mustLoad),
    totalGoodsFee: count(lines, countedPrice),
    // It is that of the line, whatever is shipped of it.
    totalDeficiency: sum(lines.map(({ deficiency }) => wholeNumber(deficiency))),
  };
}

/** The totals as they are shown: volumes with two decimals. */
export const shownTotals = (totals: PlanTotals): PlanTotals => ({
  ...totals,
  totalCube: Number(totals.totalCube) ? money(totals.totalCube) : 0,
  mustFlSum: Number(totals.mustFlSum) ? money(totals.mustFlSum) : 0,
});

/**
 * A line as the editor keeps it: how many travel stands apart from how many may. Lines that come back to the editor are
 * so already.
 */
export const withAmount = (line: PlanLine): PlanLine =>
  line.amount === undefined || line.amount === null
    ? { ...line, amount: line.deliveryNumber, deliveryNumber: line.availableDeliveryNumber }
    : line;

/** A line as it is submitted: its quantity stands where the most that may be shipped stood. */
export function formatResultItem(line: PlanLine, quantity: QuantityField): PlanLine {
  const { num, amount, deliveryNumber, ...rest } = line;
  return {
    ...rest,
    deliveryNumber: wholeNumber(quantity === 'num' ? num : amount),
    availableDeliveryNumber: deliveryNumber,
  };
}

const nothing: PlanResult = { submitData: [], oeas: [], groups: [], gongdan: [] };

const addOnce = <Item>(items: Item[], item: Item, isSame = (other: Item) => other === item) =>
  items.some(isSame) ? items : [...items, item];

/** The production base of a line, empty where it names none. */
export const baseOf = (line: PlanLine) =>
  String(line.baseName ?? line.productBaseName ?? line.proBaseName ?? '');

/** Adds a chosen line to what the lines before it come to. */
function formatResult(line: PlanLine, result = nothing): PlanResult {
  const { orderNo, oebLot } = line;
  const field = line.field ?? '';
  const baseName = baseOf(line);
  return {
    submitData: [...result.submitData, formatResultItem(line, 'num')],
    oeas: addOnce(result.oeas, { orderNo, baseName }, (order) => order.orderNo === orderNo),
    groups: addOnce(
      result.groups,
      { orderNo, field },
      (group) => group.orderNo === orderNo && group.field === field,
    ),
    gongdan: oebLot ? addOnce(result.gongdan, oebLot) : result.gongdan,
  };
}

/** What chosen lines come to, added to those before them. */
export const getResultData = (lines: PlanLine[], result = nothing) =>
  lines.reduce((sofar, line) => formatResult(line, sofar), result);

/** A kit costs what its parts cost. */
export const calculateParentPrice = ({ doorKitList }: PlanLine) =>
  sum(listOf(doorKitList).map(({ settlementPrice }) => settlementPrice));
