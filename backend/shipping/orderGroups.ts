import type { PlanLine } from '../../src/shipping/records.ts';
import type { Call } from '../call.ts';
import { visibleOrders } from '../order/orders.ts';
import { orderSystem } from '../order/system.ts';
import { pageOf, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { departmentOf } from './drops.ts';
import { balances, lineHeader, plannedOf, planLineOf } from './plans.ts';
import { withParts } from './prices.ts';

/** What is finished and travels with no plan yet. */
const finishedLines = (world: World, call: Call) =>
  visibleOrders(world, call).flatMap((order) =>
    order.lines
      .map((line) => {
        // The parts of a kit travel together as a rule.
        const parts = [1, 2].map((part) => plannedOf(world, `${line.oeb_lot}-${part}`));
        const planned = plannedOf(world, line.oeb_lot) + Math.max(...parts);
        const deliveryNumber = Number(line.instorenum) - planned;
        return {
          ...withParts({ ...planLineOf(order, line), deliveryNumber }),
          customerName: order.customer_name,
          ...departmentOf(order.customer_name),
        };
      })
      .filter(({ deliveryNumber }) => Number(deliveryNumber) > 0),
  );

/** Words of a search in any order, such as "福满堂 左外开". */
const holds = (line: PlanLine, words: string) =>
  words.split(/\s+/).every((word) => Object.values(line).some((value) => String(value).includes(word)));

/** Those that a call asks for. */
const foundLines = (world: World, call: Call) =>
  finishedLines(world, call).filter(
    (line) =>
      line.customerName.includes(call.value('customerName')) &&
      line.orderNo!.includes(call.value('orderNo')) &&
      ['', String(line.deptId)].includes(call.value('deptId')) &&
      holds(line, call.value('keyWords')),
  );

const sum = (lines: PlanLine[], each: (line: PlanLine) => number) =>
  lines.reduce((total, line) => total + each(line), 0);

/** The orders of these lines, each with what there is of it. */
const groupsOf = (lines: ReturnType<typeof finishedLines>) =>
  [...Map.groupBy(lines, ({ orderNo }) => orderNo).values()].map((own) => {
    const { orderNo, field, module, baseName, customerName, deptName } = own[0]!;
    return {
      orderNo,
      field,
      baseName,
      customerName,
      deptName,
      fieldType: module,
      totalItem: own.length,
      deliveryNumber: sum(own, ({ deliveryNumber }) => Number(deliveryNumber)),
      totalFee: sum(own, ({ deliveryNumber, originPrice }) => Number(deliveryNumber) * Number(originPrice)),
    };
  });

/** What plans are made from: finished doors, by order or each for itself. */
export const orderGroups = service('/shipping', { ...orderSystem, token: inQuery }, (world) => ({
  queryOrderList: (call) => ({
    ...pageOf(groupsOf(foundLines(world, call)), call),
    accountBalance: balances.balance,
    effectiveBalance: balances.availableBalance,
  }),
  queryOrderDetail: (call) => ({
    header: lineHeader,
    list: finishedLines(world, call).filter(({ orderNo }) => call.body.oeas.includes(orderNo)),
  }),
  queryOrderProductList: (call) => ({ header: lineHeader, ...pageOf(foundLines(world, call), call) }),
}));
