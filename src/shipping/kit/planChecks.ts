import type { PlanLine, PlanResult } from '../records';

/** Whether a plan may go on: true, a text of what is wrong with it, or false where the user has been told already. */
export type PlanCheck = (plan: PlanResult) => boolean | string | Promise<boolean | string>;

export const hasLines: PlanCheck = ({ submitData }) => submitData.length > 0 || '请选择产品';

const nameLine = ({ orderNo, module }: PlanLine) => `${orderNo}中有${module ?? ''}产品数量为0!`;

/** `words` are told of the first line without a quantity. */
export const hasQuantities =
  (words = nameLine): PlanCheck =>
  ({ submitData }) => {
    const empty = submitData.find(({ deliveryNumber }) => !(Number(deliveryNumber) > 0));
    return !empty || words(empty);
  };

/** One plan takes the orders of one production base. */
export const hasOneBase = ({ oeas }: Pick<PlanResult, 'oeas'>) =>
  oeas.every(({ baseName }) => baseName === oeas[0]!.baseName);

/** Told where the lines come from several. */
export const oneBaseOnly = '不同基地的订单无法一起提交拼接需求！';
