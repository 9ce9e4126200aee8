import type { FittingPlan } from '../../src/shipping/records.ts';
import { dayBefore } from '../clock.ts';
import { ordersOf } from '../order/orders.ts';
import { orderSystem } from '../order/system.ts';
import { refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import { takeBorrowed } from './demands.ts';
import { customers, departmentOf } from './drops.ts';
import { savedFittings } from './fittings.ts';
import { addPlan, plansOf, totalsOf, type DemoPlan } from './plans.ts';

const unloadWays = ['一处卸货', '两处卸货', '三处卸货'];

/** What the editor of plans asks for and saves. */
export const planEditor = service('/shipping', { ...orderSystem, token: inQuery }, (world) => {
  const orderOf = (orderNo?: string) => ordersOf(world).find(({ oea01 }) => oea01 === orderNo);
  return {
    getPreConfirmBidInfo: ({ body }) => {
      const order = orderOf(body.orderList[0]?.orderNo);
      const buyer = customers.find(({ customerName }) => order?.customer_name.startsWith(customerName!));
      const { addressDetail: street, shops: _, ...address } = buyer ?? {};
      return {
        customer: order?.customer_name,
        address: buyer ? [{ ...address, street }] : [],
        loadDate: [dayBefore(-1), dayBefore(-2)],
        fromDetail: order?.base,
        area: '浙江片区',
        salesDepartment: departmentOf(order?.customer_name ?? '').deptName,
      };
    },

    savePlan: (call) => {
      const { rowId, deliveryAddList, ...sent } = call.body as Partial<DemoPlan & FittingPlan> & {
        rowId?: string;
      };
      const detailsList = sent.detailsList ?? [];
      if (!detailsList.length) return refuse('计划单没有产品');
      const fields = {
        ...sent,
        detailsList,
        ...totalsOf(detailsList),
        ...(deliveryAddList?.length && {
          partInfo: savedFittings({
            deliveryAddList,
            fromDetail: sent.fromDetail,
            proBase: deliveryAddList[0]!.proBase,
          }),
        }),
        unloadAddress: unloadWays[(sent.address?.length ?? 1) - 1],
      };
      const saved = plansOf(world).find(({ jhdId }) => jhdId === rowId);
      if (saved) return void Object.assign(saved, fields);
      takeBorrowed(world, detailsList);
      const isDealers = call.person?.role === 'dealer';
      // What the staff plans belongs to the dealer who waits for his doors.
      const owner = !isDealers && { dealer: orderOf(detailsList[0]!.orderNo)?.dealer ?? '' };
      addPlan(world, call, { ...fields, ...owner, status: 1 });
      return null;
    },
  };
});
