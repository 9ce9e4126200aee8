import { orderSystem } from '../order/system.ts';
import { service, type Module } from '../service.ts';
import { inQuery } from '../terms.ts';
import { demands } from './demands.ts';
import { drops } from './drops.ts';
import { fittings } from './fittings.ts';
import { orderGroups } from './orderGroups.ts';
import { planDetail } from './planDetail.ts';
import { planEditor } from './planEditor.ts';
import { planLists } from './planLists.ts';
import { prices } from './prices.ts';
import { stock } from './stock.ts';
import { orderDeliveries, waybills } from './waybills.ts';

/** Shipping belongs to the order system and takes its token. */
const entry = service('/shipping', { ...orderSystem, token: inQuery }, (world) => ({
  routes: ({ person }) => ({
    ...world.urls('/shipping'),
    token: world.at('/order/token'),
    tokenUrl: world.at('/order/token'),
    logisticPlanner: person?.role === 'staff' ? 1 : 0,
  }),
}));

export const shipping: Module = {
  services: [
    entry,
    drops,
    orderGroups,
    prices,
    planDetail,
    planEditor,
    demands,
    waybills,
    orderDeliveries,
    planLists,
    stock,
    fittings,
  ],
  home: {
    skfhjh: {
      name: '发货管理',
      tag: '库房物流',
      for: 'users',
      urls: { tokenurl: '/order/token', newUrl: '/shipping/routes' },
      search_word: ['装车', '物流'],
    },
    deliveryInfo: {
      name: '发货信息',
      tag: '库房物流',
      for: 'users',
      urls: { tokenurl: '/order/token', deliveryInfo: '/shipping/deliveryInfo' },
      search_word: ['运单', '物流'],
    },
  },
};
