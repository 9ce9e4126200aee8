import type { JoinDemand, PlanLine } from '../../src/shipping/records.ts';
import type { Call } from '../call.ts';
import { ordersOf } from '../order/orders.ts';
import { orderSystem } from '../order/system.ts';
import { service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { departmentOf } from './drops.ts';
import { planLineOf } from './plans.ts';
import { withParts } from './prices.ts';

/** 1 waits for its audit, 2 passed it, 3 did not, 4 has its stock. */
export const demandStates: Record<number, string> = { 1: '待审核', 2: '已审核', 3: '未通过', 4: '已分配' };

const statuses = [1, 4, 4, 2, 4, 3, 1, 4, 1];

/** Every demand for borrowed stock. Whoever changes one changes what all screens show. */
export const demandsOf = (world: World): JoinDemand[] =>
  world.shelf('demands', () =>
    ordersOf(world)
      .filter(({ state }) => state === '5')
      .flatMap((order) => order.lines.map((line) => ({ order, line })))
      .slice(0, statuses.length)
      .map(({ order, line }, index) => {
        const status = statuses[index]!;
        const balance = Number(line.jiecunnum);
        return {
          ...withParts(planLineOf(order, line)),
          id: index + 1,
          status,
          statusName: demandStates[status],
          proBaseName: order.base as string,
          borrowUser: index % 2 ? '周敏' : '陈国强',
          deptName: departmentOf(order.customer_name).deptName,
          borrowAmount: Math.max(1, balance),
          deliveryNumber: balance,
          balance,
          settlementPrice: Number(line.oeb13),
          frontPlateThickness: '0.8',
          rearPlateThickness: '0.6',
        };
      }),
  );

/** Only the staff audits demands. */
export const auditedBy = (world: World, { person }: Call) =>
  person?.role === 'staff' ? demandsOf(world).filter(({ status }) => Number(status) !== 4) : [];

/** Borrowed stock that travels with a plan can't be planned again. */
export function takeBorrowed(world: World, planned: PlanLine[]) {
  for (const demand of demandsOf(world)) {
    const line = planned.find(({ oebLot, motherOebLot }) => [oebLot, motherOebLot].includes(demand.oebLot));
    if (!line || Number(demand.status) !== 4) continue;
    const left = Math.max(0, Number(demand.deliveryNumber) - Number(line.deliveryNumber));
    Object.assign(demand, { deliveryNumber: left, balance: left });
  }
}

export const demands = service('/shipping', { ...orderSystem, token: inQuery }, (world) => ({
  queryJoinWaitCount: (call) => auditedBy(world, call).filter(({ status }) => Number(status) === 1).length,
}));
