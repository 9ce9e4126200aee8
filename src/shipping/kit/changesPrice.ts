import { success } from '@/base/outcome';
import type { ActionSteps } from '@/kit/Actions';
import type { Api } from '@/kit/Api';
import { decimal } from '@/kit/money';
import type { PlanLine } from '../records';
import { isKit, type PlanSelection } from './PlanSelection';
import { ShipPlanTools, type PartPrices } from './ShipPlanTools';

export interface NewPrice {
  line: PlanLine;
  price: number | string;
  remark: string;
}

/**
 * Gives a line another price. The order system first splits that of a kit among its parts; where it can't, the prices
 * stay and only the remark is new.
 */
export const changesPrice = (selection: PlanSelection, api: Api): ActionSteps<NewPrice, PartPrices> => ({
  wait: '修改中',
  reads: true,
  send: async ({ line, price, remark }) =>
    isKit(line) && !decimal(price).eq(decimal(line.settlementPrice))
      ? ShipPlanTools.requestChildPrice(api, line, price, remark)
      : success({}),
  failed: (text) => `价格修改失败：${text}`,
  then: (ofParts, { line, price, remark }) => selection.setPrice(line, price, remark, ofParts),
  otherwise: (_, { line, remark }) => selection.edit(line, { settlementPriceRemark: remark }),
});
