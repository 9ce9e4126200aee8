import { cheackNonInteger } from '@/base/tools/checks';
import { wholeNumber } from '@/kit/money';
import { getOrderNumTotal } from '../orders/orderLine';
import { keyProduct, type QualityProblemDetail } from './problemDetail';

/** Something that can be wrong with a problem. */
export interface DetailCheck {
  /** The title of the row that it is about. */
  row: string;
  /** The row is shown, but not marked. */
  unmarked?: true;
  fails(detail: QualityProblemDetail): boolean;
  /** `number` is that of the problem, from 1. */
  text(number: number): string;
}

const toChoose = (name: string) => (number: number) => `请选择“质量问题明细${number}”-${name}！`;
export const toType = (name: string) => (number: number) => `请输入“质量问题明细${number}”-${name}！`;

/** Retail doors may come without an order. */
export const isRetail = (businessType?: string) => businessType === '渠道零售';

/** What every form checks about a problem, where `done` is what the quantity counts: "申报" or "维修". */
export function problemChecks(done: string, businessType?: string) {
  const amount = `对应问题${done}数量`;
  const checks = {
    problem: { row: '质量问题', fails: ({ selText }) => !selText, text: toChoose('质量问题') },
    orders: {
      row: '订单号',
      fails: ({ selectOrderList }) => !isRetail(businessType) && !selectOrderList.length,
      text: (number) => `请选择”质量问题明细${number}“-订单号！`,
    },
    amount: { row: amount, fails: ({ apply_amount }) => !apply_amount, text: toType(amount) },
    wholeAmount: {
      row: amount,
      unmarked: true,
      fails: ({ apply_amount }) => !apply_amount || !cheackNonInteger(Number(apply_amount)),
      text: () => `输入的${done}数量不符合规范,只能输入数字!`,
    },
    category: { row: '产品类别', fails: ({ product_type }) => !product_type, text: toChoose('产品类别') },
    keyProduct: {
      row: '重点产品详情',
      fails: ({ product_type, selKeyProductTypeText }) =>
        product_type === keyProduct && !selKeyProductTypeText,
      text: toChoose('重点产品详情'),
    },
    ordered: {
      row: amount,
      unmarked: true,
      fails: exceedsOrders,
      text: (number) => `“质量问题明细${number}”-对应问题申报数量不能大于订单数！`,
    },
  } satisfies Record<string, DetailCheck>;
  return checks;
}

/** What a declared problem needs, in the order in which the user is told. */
export function declarationChecks(businessType?: string): DetailCheck[] {
  const { problem, orders, amount, wholeAmount, category, ...rest } = problemChecks('申报', businessType);
  return [problem, orders, amount, wholeAmount, category, rest.keyProduct, rest.ordered];
}

/** Orders that name no quantity allow any. */
function exceedsOrders({ selectOrderList, apply_amount }: QualityProblemDetail) {
  const ordered = getOrderNumTotal(selectOrderList);
  return ordered !== 0 && wholeNumber(apply_amount) > ordered;
}

export interface FoundProblem extends Pick<DetailCheck, 'row' | 'unmarked'> {
  position: number;
  text: string;
}

/** The first thing that is wrong with the first of these problems that has something. */
export function checkFaultTypes(
  details: QualityProblemDetail[],
  checks: DetailCheck[],
): FoundProblem | undefined {
  for (const [position, detail] of details.entries()) {
    const failed = checks.find(({ fails }) => fails(detail));
    if (failed) return { ...failed, position, text: failed.text(position + 1) };
  }
  return undefined;
}
