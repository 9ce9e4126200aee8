import type { JoinDemand, PlanLine } from '../../src/shipping/records.ts';
import type { Call } from '../call.ts';
import { ordersOf } from '../order/orders.ts';
import { orderSystem } from '../order/system.ts';
import { pageOf, refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { auditedBy, demandsOf, demandStates } from './demands.ts';
import { departmentOf, departments } from './drops.ts';
import { lineHeader, plannedOf, planLineOf } from './plans.ts';

/** Doors that are finished and not on their way, whoever has ordered them. */
const stockOf = (world: World) =>
  ordersOf(world).flatMap((order) =>
    order.lines
      .map((line) => {
        const left = Number(line.instorenum) - plannedOf(world, line.oeb_lot);
        return {
          ...planLineOf(order, line),
          doorType: order.door_type,
          deliveryNumber: left,
          balance: left,
          salesMan: order.handlerinfo?.handler,
          ...departmentOf(order.customer_name),
        };
      })
      .filter(({ balance }) => balance > 0),
  );

/** The names under which a filter asks for what a line calls otherwise. */
const fieldNames: Record<string, string> = {
  productType: 'doorType',
  productBase: 'baseName',
  lockSet: 'lockHandleInfo',
  surfaceRequirement: 'surfaceRequirements',
};

const notAsked = ['page', 'pageSize', 'checkStatus', 'keyWords'];

const matches = (line: PlanLine, { body, value }: Call) =>
  Object.values(line).some((text) => String(text).includes(value('keyWords'))) &&
  Object.entries(body)
    .filter(([name]) => !notAsked.includes(name))
    .every(([name, wanted]) => String(line[fieldNames[name] ?? name] ?? '').includes(String(wanted)));

/** Those of some demands that a call asks for. */
const searched = (demands: JoinDemand[], { value }: Call) =>
  demands.filter(
    (demand) =>
      ['', String(demand.status)].includes(value('status')) &&
      ['', demand.proBaseName].includes(value('proBaseName')) &&
      demand.oebLot!.includes(value('oebLot')) &&
      String(demand.borrowUser).includes(value('borrowUser')),
  );

/** Stock that plans can be made of: that of a base, and what others lend. */
export const stock = service('/shipping', { ...orderSystem, token: inQuery }, (world) => ({
  baseWarehouse: (call) => {
    const lines = stockOf(world).map((line) => {
      // It lies in the general warehouse of its base.
      const { deptId, deptName } = departments[line.baseName === '永康基地' ? 3 : 4]!;
      const names = { productBaseName: line.baseName, productTypeName: line.module, orderDeptName: deptName };
      return { ...line, ...names, deptId };
    });
    return pageOf(
      lines.filter((line) => matches(line, call)),
      call,
    );
  },
  /** Others have planned more of these than there is left. */
  warehouseRemind: ({ body }) => ({
    list: stockOf(world)
      .filter(({ oebLot }) => (body as string[]).includes(oebLot!))
      .map(({ oebLot, balance }) => ({ oebLot, amount: plannedOf(world, oebLot), balance }))
      .filter(({ amount, balance }) => amount > balance),
  }),

  borrowFilterQuery: (call) =>
    pageOf(
      stockOf(world)
        .filter((line) => matches(line, call))
        .map((line) => ({ ...line, proBaseName: line.baseName })),
      call,
    ),
  addBorrow: ({ body, person }) => {
    const all = demandsOf(world);
    all.unshift(
      ...(body as JoinDemand[]).map((line, index) => ({
        ...line,
        id: all.length + 1 + index,
        status: 1,
        statusName: demandStates[1],
        borrowUser: person?.name,
        deliveryNumber: line.borrowAmount,
      })),
    );
  },

  queryBorrowList: (call) => {
    const { person } = call;
    const own = demandsOf(world).filter(
      ({ borrowUser }) => person?.role === 'staff' || borrowUser === person?.name,
    );
    return { ...pageOf(searched(own, call), call), header: lineHeader };
  },
  queryBorrowAduit: (call) => ({
    ...pageOf(searched(auditedBy(world, call), call), call),
    header: lineHeader,
  }),
  /** What is granted has its stock at once. */
  auditBorrow: ({ body }) => {
    const asked = demandsOf(world).filter(
      ({ oebLot, status }) => body.oebLotList.includes(oebLot) && status !== 4,
    );
    if (!asked.length) return refuse('该需求单已分配');
    for (const demand of asked) {
      const status = body.isAgree ? 4 : 3;
      Object.assign(demand, {
        status,
        statusName: demandStates[status],
        auditRemark: body.auditRemark,
        deliveryNumber: demand.borrowAmount,
      });
    }
    return null;
  },
}));
