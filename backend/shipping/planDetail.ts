import { orderSystem } from '../order/system.ts';
import { refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import { balances, lineHeader, planStates, plansOf } from './plans.ts';

/** The columns as a saved plan names them. The last one belongs to the maker's own pages. */
const headerList = [
  ...lineHeader.map(({ headerName, field }) => ({ value: headerName, filed: field })),
  { value: '操作', filed: 'operate' },
];

export const planDetail = service('/shipping', { ...orderSystem, token: inQuery }, (world) => ({
  queryJhdDetail: ({ value }) => {
    const plan = plansOf(world).find(({ jhdId }) => jhdId === value('planOrderId'));
    if (!plan) return refuse('该计划单不存在');
    return { statusName: planStates[plan.status], headerList, ...balances, ...plan };
  },
}));
