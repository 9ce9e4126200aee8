import { dayBefore, timeOn } from '../clock.ts';
import type { Call } from '../call.ts';
import { orderSystem } from '../order/system.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { planStates, plansOf, visiblePlans, type DemoPlan } from './plans.ts';

const findPlan = (world: World, number: string) =>
  plansOf(world).find(({ invoiceNum }) => invoiceNum === number);

const addressOf = ({ province = '', city = '', county = '' }: Record<string, any>) =>
  province + city + county;

const waybillOf = (plan: DemoPlan) => ({
  invoice_num: plan.invoiceNum,
  status: plan.status,
  status_str: planStates[plan.status],
  load_date: [plan.loadDate, plan.arriveDate].filter(Boolean).join(' '),
  from_detail: plan.fromDetail,
  total_amount: plan.totalAmount,
  dept_name: plan.deptName,
});

function detailOf(world: World, { value }: Call) {
  const plan = findPlan(world, value('deliveryNumber'));
  if (!plan) return refuse('该发货单不存在');
  return {
    list: plan.detailsList.map((line) => ({
      menkuang: line.doorFrame,
      guige: line.spec,
      amount: line.deliveryNumber,
      huase: line.designColor,
      biaomcl: line.surfaceDeal,
      kaixiang: line.openTo,
    })),
    order: {
      ...waybillOf(plan),
      pianqu: plan.area,
      arrive_date: plan.arriveDate,
      remark: plan.findCarRemark,
      num: plan.findCarNum,
      car_type: plan.trunkType,
      address: plan.fromDetail,
    },
    address: plan.address?.map((receiver) => ({ ...receiver, detail: addressOf(receiver) })),
  };
}

const steps = ['计划单已制作', '车辆已安排', '资金已审核', '装车完成，已离开基地', '到达目的地'];
/** How many steps a plan has behind it, by its status. */
const passed: Record<number, number> = { 3: 1, 5: 1, 4: 2, 7: 3 };

const progressOf = ({ status, madeAt = '' }: DemoPlan) =>
  steps.map((title, index) => {
    const now = passed[status] ?? 0;
    const usual = timeOn(dayBefore(now - index), '09:20:00');
    // Nothing happens to a plan before it is made.
    const time = usual < madeAt ? madeAt : usual;
    return {
      title,
      state: index < now ? '2' : index === now ? '1' : '0',
      time: index <= now ? time.slice(0, 16) : '',
    };
  });

export const waybills = service('/shipping', { ...orderSystem, token: inQuery }, (world) => ({
  deliveryInfo: (call) => {
    const { list, total } = pageOf(visiblePlans(world, call), call);
    return { list: list.map(waybillOf), count: total, urls: world.urls('/shipping') };
  },
  getdetail: (call) => detailOf(world, call),

  getdeliverystatus: ({ value }) => {
    const plan = findPlan(world, value('deliveryNumber'));
    if (!plan) return refuse('该发货单不存在');
    return {
      status: progressOf(plan),
      trunk: {
        plate_number: plan.licensePlate,
        driver_name: plan.driverName,
        telphone: plan.driverTel,
        car_len_height: plan.trunkType,
      },
    };
  },
  getLoadInfo: ({ value }) => {
    const plan = findPlan(world, value('invoiceNum'));
    if (!plan) return refuse('该计划单不存在');
    return {
      status: progressOf(plan),
      trunk: [
        {
          plateNumber: plan.licensePlate,
          driverName: plan.driverName,
          telphone: plan.driverTel,
          carLenHeight: plan.trunkType,
        },
      ],
    };
  },
}));

/** The plans that carry an order, with its lines on them. */
const carrying = (world: World, order: string) =>
  plansOf(world).flatMap((plan) =>
    plan.detailsList
      .filter(({ orderNo, deliveryNumber }) => orderNo === order && deliveryNumber)
      .map((line) => ({ plan, line })),
  );

/** What the order system tells of the way that an order takes. */
export const orderDeliveries = service('/order', orderSystem, (world) => ({
  getDeliveryNumber: ({ value }) =>
    carrying(world, value('orderNum')).map(({ plan, line }) => ({
      oeb_lot: line.oebLot,
      invoice_num: plan.invoiceNum,
      departure_date: plan.loadDate,
    })),
  getTransByOrder: ({ value }) =>
    carrying(world, value('orderNum')).map(({ plan, line }) => ({
      oeb_lot: line.oebLot,
      car_number: plan.licensePlate,
      time: plan.loadDate,
      car_info_id: plan.jhdId,
      address: plan.fromDetail,
      flag: 1,
      car_driver: plan.driverName,
      phone: plan.driverTel,
      freight: plan.freightPayType,
    })),
  getTransDetail: ({ value }) =>
    plansOf(world)
      .find(({ jhdId }) => jhdId === value('id'))
      ?.detailsList.map((line) => ({
        title: line.productName,
        attribute: `${line.spec} ${line.openTo}`,
        amount: line.deliveryNumber,
      })),
  getDeliveryDetail: on({ token: inQuery }, (call) => detailOf(world, call)),
}));
