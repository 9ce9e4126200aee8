/*
 * Serves the labels of shipping plans and stores edited ones. `printDetail` prefers what `saveUrl`
 * has stored for an invoice number and otherwise works the labels out from the plan, without
 * storing them. Later changes to a plan therefore show only while no labels are saved for it.
 */
import type { LabelPlan } from '../../src/centerstore/labels/shippingLabels.ts';
import { orderSystem } from '../order/system.ts';
import { refuse, service } from '../service.ts';
import { plansOf, type DemoPlan } from '../shipping/plans.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';

interface StoredLabels extends LabelPlan {
  invoiceNum: string;
}

function labelsFor({ invoiceNum, totalAmount, address, isFitting, partInfo }: DemoPlan): StoredLabels {
  const { linkman, telphone, province, city, county, street } = address?.[0] ?? {};
  // A plan of fittings alone has no doors.
  const doors = Number(isFitting) === 1 ? 0 : Number(totalAmount) || 1;
  // `partInfo` may be one record or a list, which `flat` evens out. With a `totalAmount` of 2 and
  // fittings numbering '3' and '1', the total is 6, the doors '2' and the fittings '4'; a count of
  // zero is printed as ''.
  const fittings = [partInfo ?? []]
    .flat()
    .flatMap(({ resultList }) => resultList ?? [])
    .reduce((sum, { numbers }) => sum + Number(numbers), 0);
  return {
    invoiceNum,
    totalNumber: doors + fittings,
    doorNumber: String(doors || ''),
    fittingNumber: String(fittings || ''),
    recipientName: linkman,
    recipientPhone: telphone,
    recipientAddress: [province, city, county, street].filter(Boolean).join(''),
    recipientAddressDetails: '送货前请先电话联系',
    logisticName: '永康顺达物流有限公司',
    logisticAddress: '永康市物流中心 3 号仓',
    logisticPhone: '0579-87650001',
  };
}

/** The labels of the shipping plans. Their addresses come with those of shipping. */
export const labels = service('/shipping', { ...orderSystem, token: inQuery }, (world: World) => {
  const saved = world.shelf('labels', () => new Map<string, StoredLabels>());
  return {
    printDetail: ({ value }) => {
      const plan = plansOf(world).find(({ invoiceNum }) => invoiceNum === value('invoiceNum'));
      // An unknown number is answered with null, not refused.
      return saved.get(value('invoiceNum')) ?? (plan ? labelsFor(plan) : null);
    },
    saveUrl: ({ body }) => {
      if (!body.invoiceNum) return refuse('运单不存在');
      saved.set(body.invoiceNum, body);
    },
  };
});
