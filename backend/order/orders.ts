import { pick } from '../pick.ts';
import { dayBefore, timeOn } from '../clock.ts';
import type { FileRef } from '../../src/base/records.ts';
import type { OrderH5Menu, OrderHeader, OrderLine } from '../../src/order/records.ts';
import type { Call } from '../call.ts';
import { on, pageOf, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { webPage } from '../webPage.ts';
import { frames } from './buy.ts';
import { attributes, doorTypes } from './doors.ts';
import { orderSystem } from './system.ts';

/** "9" waits for its start, "4" is in production, "5" is partly delivered, "8" is delivered. */
type State = '9' | '4' | '5' | '8';

export interface DemoOrder extends OrderHeader {
  customer_name: string;
  /** The `uid` of the dealer who sees it beside the staff. */
  dealer: string;
  state: State;
  /** It waits for this before it joins the lists by state. */
  waitsFor?: 'confirm' | 'audit';
  addtime: string;
  lines: OrderLine[];
}

/** How much of a line has passed each stage, in the four states. */
const progress = {
  '9': { lot: 0, instore: 0, outstore: 0 },
  '4': { lot: 1, instore: 0.4, outstore: 0 },
  '5': { lot: 1, instore: 1, outstore: 0.5 },
  '8': { lot: 1, instore: 1, outstore: 1 },
};

const auditFailure = {
  qxremarks: '门框加高后与洞口尺寸不符，请与客户核对后重新提交',
  no_pass_operate_man: '何志远',
  no_pass_operate_phone: '13800000021',
};

/** How far a line has come, and what may still be done with it. */
function stageOf(state: State, amount: number) {
  const { lot, instore, outstore } = progress[state];
  const done = {
    lot: amount * lot,
    instore: Math.floor(amount * instore),
    outstore: Math.floor(amount * outstore),
  };
  const dated = (count: number, days: number) => (count ? dayBefore(days) : '');
  // Each process is behind the one before; the last one finishes the doors.
  const processes = ['maching', 'sheetMetal', 'surface', 'assemble'].flatMap((name, i) => {
    const passed = done.instore + Math.floor(((done.lot - done.instore) * (3 - i)) / 3);
    return [
      [`${name}Num`, passed],
      [`${name}Date`, dated(passed, 9 - 2 * i)],
    ];
  });
  const isOpen = state === '9' ? 1 : 0;
  return {
    modify_flag: isOpen,
    delete_flag: isOpen,
    enableSelOeb: isOpen,
    orderstatecode: state,
    jhlotnum: done.lot,
    jhlotdate: dated(done.lot, 10),
    instorenum: done.instore,
    instoredate: dated(done.instore, 4),
    outstorenum: done.outstore,
    outstoredate: dated(done.outstore, 0),
    jiecunnum: done.instore - done.outstore,
    ...Object.fromEntries(processes),
  };
}

/** What the factory has yet to tell of a line. */
const untold = {
  oeb_lot: '',
  material_condition: '',
  order_urgent_state: '',
  order_change_state: '',
  qxremarks: '',
  check: 0,
};

/** Products as lines of a new order. One that was ordered before begins anew. */
export const newLines = (products: Partial<OrderLine>[]): OrderLine[] =>
  products.map(({ id: _, ...product }, index) => ({
    ...product,
    ...untold,
    ...stageOf('9', Number(product.amount)),
    oeb03: index + 1,
  }));

type Beginning = Pick<DemoOrder, 'state' | 'waitsFor' | 'door_type'>;

function lineOf(order: Beginning, seed: number, index: number): OrderLine {
  const amount = 3 + ((seed * 7 + index * 5) % 18);
  const price = String(1180 + ((seed * 130) % 900));
  return {
    oeb03: index + 1,
    amount,
    ...Object.fromEntries(
      Object.entries(attributes).map(([name, { values }], i) => [name, pick(values, seed + index + i)]),
    ),
    ...frames[order.door_type!],
    guige: pick(attributes.guige!.values.slice(0, 2), seed + index),
    jiaohuo_date: dayBefore(order.state === '8' ? 2 + seed : -6 - ((seed + index) % 9)),
    remark: index === 1 ? '门框加高 20，送货前电话联系' : '',
    config_mode: seed % 6 === 5 ? 2 : 1,
    oeb13: price,
    uint_price: price,
    ...(order.state !== '9' && {
      price_method: '按樘计价',
      sales_price: 1980 + seed * 10,
      component_price: 1584 + seed * 8,
      is_include_tax: '是',
      is_freight: '否',
      is_accessories: '是',
    }),
    oeb_lot: order.state === '9' ? '' : `GD${240000 + seed * 10 + index}`,
    material_condition: pick(['1', '0', '2'], seed + index),
    ...(seed === 0 && { drawing_path: { fileId: 'door' } as FileRef }),
    check: order.waitsFor === 'audit' ? 1 : 0,
    gys_name: pick(['制造一部', '制造二部'], seed),
    ...(order.state === '9' && seed % 8 === 3 && index === 0 && auditFailure),
    order_urgent_state: seed % 5 === 0 ? '加急' : '',
    order_change_state: seed % 7 === 3 ? '变更中' : '',
    ...stageOf(order.state, amount),
  };
}

/** Two orders of three are the demo dealer's own. */
const dealer = '杭州余杭旗舰店';
const others = [
  '宁波鄞州恒泰门业（含江北、镇海两处分店）',
  '宁波鄞州专卖店',
  '浙江金华永康五金城瑞安防盗门总经销（含安装与售后服务中心）',
];

function orderOf(seed: number, state: State, waitsFor?: DemoOrder['waitsFor']): DemoOrder {
  const type = pick(doorTypes.slice(0, 3), seed);
  const day = dayBefore(waitsFor ? seed % 4 : seed * 3);
  const customer_name = seed % 3 < 2 ? dealer : pick(others, Math.floor(seed / 3));
  return {
    oea01: `DD${2027030100 + seed}`,
    customer_name,
    dealer: customer_name === dealer ? 'u2' : '',
    state,
    waitsFor,
    addtime: timeOn(day, `09:${10 + (seed % 50)}`).slice(0, 16),
    door_type: type.door_type,
    door_type_name: type.name,
    base: pick(type.companys!, seed).basecompany,
    // What still waits starts today or later.
    pay_date: dayBefore(state === '9' ? -(seed % 9) : seed * 3 - 5),
    handlerinfo: { handler: '周敏', mobile_phone: '13800000001' },
    projectinfo: {
      pj_name: seed % 4 === 1 ? '滨江云邸二期（3栋至8栋入户门及设备间门）' : customer_name,
      pj_kind: '住宅',
    },
    lines: Array.from({ length: 1 + (seed % 3) }, (_, index) =>
      lineOf({ state, waitsFor, door_type: type.door_type }, seed, index),
    ),
  };
}

const states: State[] = [
  ...Array<State>(22).fill('9'),
  ...Array<State>(11).fill('4'),
  ...Array<State>(7).fill('5'),
  ...Array<State>(5).fill('8'),
];

/** What the demo begins with. */
export const firstOrders = () => [
  ...(['confirm', 'confirm', 'confirm', 'audit', 'audit'] as const).map((waitsFor, index) =>
    orderOf(60 + index, '9', waitsFor),
  ),
  ...states.map((state, index) => orderOf(index, state)),
];

/** Every order of the demo. Whoever changes one changes what all lists show. */
export const ordersOf = (world: World) => world.shelf('orders', firstOrders);

/** Starts doors of an order line before their time. */
export function start(world: World, lineNumber: string, count: number) {
  const [number, place] = lineNumber.split('-');
  const order = ordersOf(world).find(({ oea01 }) => oea01 === number);
  const line = order?.lines.find(({ oeb03 }) => String(oeb03) === place);
  if (!order || !line) return;
  order.state = '4';
  order.pay_date = dayBefore(0);
  Object.assign(line, {
    modify_flag: 0,
    delete_flag: 0,
    enableSelOeb: 0,
    orderstatecode: order.state,
    oeb_lot: `GD${lineNumber.replace(/\D/g, '').slice(-6)}`,
    jhlotnum: count,
    jhlotdate: dayBefore(0),
  });
}

/** The orders that a user sees: the staff all, a dealer his own. */
export const visibleOrders = (world: World, { person }: Call) =>
  ordersOf(world).filter(({ dealer }) => person?.role === 'staff' || dealer === person?.uid);

const sum = (lines: OrderLine[], field: string) =>
  lines.reduce((total, line) => total + Number(line[field] ?? 0), 0);

/** Whether the materials are there for all lines that tell of them. */
function isSatisfied(lines: OrderLine[]) {
  const told = lines.filter(({ material_condition }) => ['0', '1'].includes(String(material_condition)));
  if (!told.length) return '';
  return told.every(({ material_condition }) => material_condition === '1') ? '是' : '否';
}

const matches = (order: DemoOrder, { value }: Call) => {
  const day = order.addtime.slice(0, 10);
  const text = [
    order.oea01,
    order.customer_name,
    order.door_type_name,
    ...order.lines.map(({ huase }) => huase),
  ];
  const wanted = Object.keys(attributes).filter((name) => value(name));
  return (
    (!value('startTime') || day >= value('startTime')) &&
    (!value('endTime') || day <= value('endTime')) &&
    text.join(' ').includes(value('keyWord')) &&
    (!value('doorType') || order.door_type === value('doorType')) &&
    order.lines.some((line) => wanted.every((name) => line[name] === value(name)))
  );
};

const chosenOrders = (title: string, numbers: string) =>
  webPage(title, `<p>已选订单：${numbers.replace(/[^\w；]/g, '')}</p>`, 'fillsScreen');

/** Web pages for the orders that the staff picks. */
export const menus = (order: string): OrderH5Menu[] => [
  {
    title: '申请加急',
    icon: 'shijianqujian',
    addUrl: `${order}/pages/urgent`,
    listUrl: `${order}/pages/urgentList`,
  },
  { title: '变更申请', addUrl: `${order}/pages/change` },
];

export const orders = service('/order', orderSystem, () => ({
  product_getDoorType: () => doorTypes,

  attri_list: on({ token: inQuery }, ({ value }) =>
    // One door type has nothing to choose from.
    value('doorType') === 'M8'
      ? []
      : Object.entries(attributes).map(([order_column_name, { title, values }]) => ({
          order_column_name,
          class_name: title,
          data: values.map((attri_name, index) => ({ attri_id: `${order_column_name}${index}`, attri_name })),
        })),
  ),
}));

export const orderLists = service('/order', { ...orderSystem, token: { body: 'token' } }, (world) => ({
  order_order_list: (call) => {
    const found = visibleOrders(world, call).filter(
      (order) => !order.waitsFor && order.state === call.value('orderStatus') && matches(order, call),
    );
    return {
      list: pageOf(found, call).list.map(({ lines, dealer: _, state, waitsFor: __, ...order }) => ({
        ...order,
        orderstatecode: state,
        oea0012: sum(lines, 'amount'),
        lot_total: sum(lines, 'jhlotnum'),
        instoreTotal: sum(lines, 'instorenum'),
        outstore_total: sum(lines, 'outstorenum'),
        jiecun: sum(lines, 'jiecunnum'),
        isSatisfy: state === '9' ? isSatisfied(lines) : '',
        enableSelOrder: call.person?.role === 'staff' && state === '9' ? 1 : 0,
      })),
      count: found.length,
    };
  },

  order_orderList_java: (call) => {
    const [waitsFor, field] =
      call.value('method') === '12' ? ['audit', 'waitconfirm_list'] : ['confirm', 'unconfirm_list'];
    const found = visibleOrders(world, call).filter((order) => order.waitsFor === waitsFor);
    return {
      [field]: pageOf(found, call).list.map(({ lines, ...order }) => ({
        ...order,
        pinglei: order.door_type_name,
        oea0012: sum(lines, 'amount'),
        total_amount: lines.reduce((total, { amount, oeb13 }) => total + Number(amount) * Number(oeb13), 0),
      })),
      count: found.length,
    };
  },
}));

export const orderPages = service('/order/pages', {}, () => ({
  urgent: ({ value }) => chosenOrders('申请加急', value('orderNo')),
  change: ({ value }) => chosenOrders('变更申请', value('orderNo')),
  urgentList: () => webPage('加急记录', '<p>还没有加急申请。</p>', 'fillsScreen'),
}));
