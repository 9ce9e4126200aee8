/*
 * Joins the packages of the order system into one service and tells the app where each call lies.
 * The app first gets a token and the address of the routes from `/token`, then from `/routes` a
 * table of addresses by name. A call answered by a package appears in that table just when its
 * name also stands in `endpoints`.
 */
import { buy } from '../order/buy.ts';
import { config } from '../order/config.ts';
import { confirm } from '../order/confirm.ts';
import { lineDetail, shopCarDetail } from '../order/doors.ts';
import { menus, orders } from '../order/orders.ts';
import { special } from '../order/special.ts';
import { track } from '../order/track.ts';
import { service, type Service } from '../service.ts';

/** Every call of the order system. Each is answered below `/order` under its own name. */
const endpoints = [
  ...['product_getDoorType', 'product_getConfigClass', 'product_getCacheConfigClass'],
  ...['product_queryConfigAttri', 'product_getConfigAttri', 'product_getBanhou', 'remark_classids'],
  ...['product_getDangci', 'product_getRequireColumn', 'product_getPrice', 'product_getRecommend'],
  ...['cart_getShopCart', 'cart_save', 'cart_updateAmount', 'cart_delete'],
  ...['collect_add', 'collect_cancel', 'collect_top', 'collect_update', 'collect_list'],
  ...['order_getConfirmInfo', 'gethanshuiprice', 'getProjectInfoByNumber', 'getPriceLimit'],
  ...['order_createOrder', 'order_confirmOrder', 'order_modifyOrder', 'order_waitconfirmordercheck'],
  ...['customer_list', 'address_list', 'address_save', 'address_update', 'address_delete'],
  ...['attri_list', 'order_orderList_java', 'order_order_list'],
  ...['order_orderDetail', 'order_detail', 'gongdan_process', 'order_deleteOrder', 'modifyPayDate'],
  ...['material_query', 'statistics', 'order_statisticsdept', 'getPriceList', 'get_attri'],
  ...['getApplyListUrl', 'applyUpdateUrl', 'applyDeleteUrl', 'checkApplyUrl', 'uploadFileUrl'],
  ...['queryOrderListUrl', 'queryUserListUrl', 'getLogListUrl'],
];

/** Each package of the order system answers its own calls. */
const packages: Service['answers'][] = [orders, config, buy, confirm, track, special];

/**
 * The prefix `order-` is what other order answers, such as those of the customer account, look for
 * in a token. The expiration lies 3,600,000 milliseconds ahead, one hour. Staff get `is_kefu` 1
 * and the menus under 9; others, guests included, get 0 and no menus. The packages are spread
 * last, so an answer of theirs replaces one of the same path above, and a later package wins over
 * an earlier one.
 */
export const order = service('/order', (world) => ({
  '/token': ({ token }) => ({
    token: `order-${token}`,
    expiration: Date.now() + 3600_000,
    k8s_order_route: `${world.origin}/demo/order/routes`,
  }),
  '/routes': ({ person }) => ({
    ...Object.fromEntries(endpoints.map((name) => [name, `${world.origin}/demo/order/${name}`])),
    is_kefu: person?.role === 'staff' ? 1 : 0,
    service_phone: '4003008866',
    shop_car_detail: shopCarDetail,
    detail: lineDetail,
    bottomMenus: person?.role === 'staff' ? { 9: menus(`${world.origin}/demo/order`) } : {},
  }),
  ...Object.assign({}, ...packages.map((answers) => answers(world))),
}));
