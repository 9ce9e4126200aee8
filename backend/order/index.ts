import { service, type Module } from '../service.ts';
import { inQuery } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';
import type { World } from '../world.ts';
import { buy } from './buy.ts';
import { config } from './config.ts';
import { confirm } from './confirm.ts';
import { lineDetail, shopCarDetail } from './doors.ts';
import { menus, orderLists, orderPages, orders } from './orders.ts';
import { special } from './special.ts';
import { orderSystem } from './system.ts';
import { track } from './track.ts';

/** The reports of customers, which serve for orders as well. */
function reportsIn(world: World) {
  const { queryPlanData, reportMenu, reportCollect } = world.urls('/customer/figures');
  return { queryPlanData, reportMenu, reportCollect };
}

const entry = service('/order', { ...orderSystem, token: inQuery }, (world) => ({
  token: tokenOf('order', () => ({ k8s_order_route: world.at('/order/routes') })),
  routes: ({ person }) => ({
    ...reportsIn(world),
    ...world.urls('/order'),
    is_kefu: person?.role === 'staff' ? 1 : 0,
    service_phone: '4003008866',
    shop_car_detail: shopCarDetail,
    detail: lineDetail,
    bottomMenus: person?.role === 'staff' ? { 9: menus(world.at('/order')) } : {},
  }),
}));

export const order: Module = {
  services: [entry, orders, orderLists, orderPages, config, buy, confirm, track, special],
  home: {
    ddfw: {
      name: '订单管理',
      tag: '订货',
      for: 'users',
      url: '/order/token',
      search_word: ['下单', '订货', '购物车'],
    },
    specialApply: {
      name: '特殊启动',
      tag: '订货',
      for: 'staff',
      urls: { getJwtToken: '/order/token', getRoute: '/order/routes' },
    },
  },
};
