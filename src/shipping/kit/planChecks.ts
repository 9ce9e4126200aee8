import type { PlanLine, PlanResult } from '../records';
import { baseOf } from './lines';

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

/** Whether a plan can take what this base has. Who names no base fits to any. */
export const loadsAt = (base: string | undefined, { oeas }: Pick<PlanResult, 'oeas'>) =>
  !base || oeas.every(({ baseName }) => !baseName || baseName === base);

/** Whether these lines can join a plan. Without lines that name a base the first of them gives it its own. */
export function joinsBase(lines: PlanLine[], plan: PlanLine[]) {
  const bases = plan.map(baseOf).filter(Boolean);
  const added = lines.map(baseOf).filter(Boolean);
  const allowed = bases.length ? bases : added.slice(0, 1);
  return added.every((base) => allowed.includes(base));
}

/** Told where orders of several bases would end up in one plan. */
export const oneBasePlan = '不同基地无法制作在同一张计划单中！';

/** Told where the lines come from several. */
export const oneBaseOnly = '不同基地的订单无法一起提交拼接需求！';
