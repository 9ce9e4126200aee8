import type { FittingPlan, PlanFittings } from '../../src/shipping/records.ts';
import { orderSystem } from '../order/system.ts';
import { refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import { cars } from './drops.ts';
import { addPlan, plansOf, totalsOf } from './plans.ts';

const models: Record<string, [name: string, unit: string, unitPrice: string][]> = {
  锁具: [
    ['霸王锁 30*240', '把', '86.00'],
    ['指纹锁 H7', '把', '420.00'],
    ['天地锁', '套', '132.50'],
  ],
  铰链: [
    ['明铰链 5 寸', '付', '12.00'],
    ['暗铰链 180°', '付', '28.00'],
  ],
  密封条: [['防火膨胀条', '米', '3.20']],
};

/** Fittings as a saved plan shows them. */
export const savedFittings = ({ deliveryAddList, fromDetail, proBase }: FittingPlan): PlanFittings => ({
  proBase,
  proBaseName: fromDetail,
  fromDetail,
  resultList: deliveryAddList.map(({ used, ...fitting }) => ({ ...fitting, purposeText: used })),
  allAmount: deliveryAddList
    .reduce((sum, { numbers, unitPrice }) => sum + Number(numbers) * Number(unitPrice ?? 0), 0)
    .toFixed(2),
});

export const fittings = service('/shipping', { ...orderSystem, token: inQuery }, (world) => ({
  dropdownModel: ({ value }) => {
    const found = (models[value('parentName')] ?? []).filter(([name]) => name.includes(value('name')));
    return {
      comboList: found.map(([deliveryBaseDataName, unit, unitPrice]) => ({
        deliveryBaseDataName,
        unit,
        unitPrice,
      })),
      total: found.length,
    };
  },

  submitPeijian: (call) => {
    const { body } = call;
    if (!body.deliveryAddList?.length) return refuse('请添加配件');
    const sent = savedFittings(body);
    const pieces = body.deliveryAddList.reduce((sum: number, { numbers }: any) => sum + Number(numbers), 0);
    if (!body.invoiceNum) {
      const { linkman, telphone, province, city, county, street, orderDept, pianqu } = body;
      addPlan(world, call, {
        isFitting: 1,
        customerName: body.deliveryAddList[0].customerName,
        deptName: orderDept,
        area: pianqu,
        loadDate: body.departureDate,
        fromDetail: body.fromDetail,
        trunkId: body.trunkId,
        trunkType: cars.find(({ carId }) => carId === body.trunkId)?.car,
        freightPayType: body.deliveryWay,
        jhdRemark: body.jhdRemark,
        address: [{ linkman, telphone, province, city, county, street }],
        ...totalsOf([]),
        totalAmount: pieces,
        totalGoodsFee: sent.allAmount,
        partInfo: { ...sent, deptName: orderDept, area: pianqu, jhdRemark: body.jhdRemark },
      });
      return null;
    }
    const plan = plansOf(world).find(({ invoiceNum }) => invoiceNum === body.invoiceNum);
    if (!plan) return refuse('该计划单不存在');
    const before = [plan.partInfo ?? []].flat()[0];
    plan.isFitting ||= 2;
    if (plan.isFitting === 1) {
      plan.totalAmount = Number(plan.totalAmount) + pieces;
      plan.totalGoodsFee = Number(plan.totalGoodsFee) + Number(sent.allAmount);
    }
    plan.partInfo = {
      ...before,
      ...sent,
      resultList: [...(before?.resultList ?? []), ...sent.resultList!],
      allAmount: (Number(before?.allAmount ?? 0) + Number(sent.allAmount)).toFixed(2),
    };
    return null;
  },
}));
