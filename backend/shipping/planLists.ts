import type { Call } from '../call.ts';
import { orderSystem } from '../order/system.ts';
import { pageOf, refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { departments } from './drops.ts';
import { balances, lineHeader, planStates, plansOf, visiblePlans } from './plans.ts';

function plansFor(world: World, call: Call) {
  const { body, value } = call;
  const dept = departments.find(({ deptId }) => String(deptId) === value('deptId'));
  const found = visiblePlans(world, call).filter(
    (plan) =>
      body.statusList.includes(plan.status) &&
      (!body.isFitting || Number(plan.isFitting) === 1) &&
      (!value('base') || plan.fromDetail === value('base')) &&
      (!dept || plan.deptName === dept.deptName) &&
      plan.invoiceNum.includes(value('invoiceNum')) &&
      String(plan.customerName ?? '').includes(value('customerName')),
  );
  const { list, total } = pageOf(found, call);
  return {
    list: list.map((plan) => ({
      ...plan,
      state: planStates[plan.status],
      base: plan.fromDetail,
      ...balances,
    })),
    total,
    header: lineHeader,
  };
}

export const planLists = service('/shipping', { ...orderSystem, token: inQuery }, (world) => ({
  queryJhdPage: (call) => plansFor(world, call),
  queryFundJhdPage: (call) => plansFor(world, call),
  fundAudit: ({ value }) => {
    const plan = plansOf(world).find(({ jhdId }) => jhdId === value('jhdId'));
    if (!plan) return refuse('该计划单不存在');
    if (![3, 5].includes(plan.status)) return refuse('该计划单已审核');
    plan.status = Number(value('status'));
  },
}));
