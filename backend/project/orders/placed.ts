/*
 * Keeps the placed orders of all projects, works out their totals and enters new ones. Each order
 * points through contractid to a line of the contract, and from there to its building, project and
 * prefab. The state code decides the quantities when an order is made, and later whether it may be
 * changed. place adds to the same array that the lists, details and remaining quantities are read
 * from, and passes finished orders on as a delivery.
 */
import { dayBefore, timeBefore } from '../../clock.ts';
import { nextNumber } from '../../numbers.ts';
import type { World } from '../../world.ts';
import { deliver } from '../deliveries.ts';
import { projectOf } from '../home/projects.ts';
import { findLine } from './contract.ts';
import { prefabsOf, sizeOf } from './prefabs.ts';

interface PlacedLine {
  oeb03: number;
  amount: number;
  jhlotnum: number;
  instorenum: number;
  outstorenum: number;
  /**
   * Everything chosen for the door, such as huase or kaixiang, is kept here under its own field
   * name.
   */
  [field: string]: unknown;
}

export interface PlacedOrder {
  oea01: string;
  building: string;
  /** The line of the contract. */
  contractid: number;
  /**
   * A key of states and progress, so a new code needs an entry in both. Only '1' permits changes.
   */
  state_code: string;
  head: Record<string, unknown>;
  lines: PlacedLine[];
}

const states: Record<string, string> = { 1: '待审核', 4: '生产中', 6: '已装车' };
/** How much of an order is started, finished and loaded in each state. */
const progress: Record<string, [started: number, finished: number, loaded: number]> = {
  1: [0, 0, 0],
  4: [1, 0.5, 0],
  6: [1, 1, 1],
};

/**
 * Shares are rounded down to whole doors: 5 in state 4 gives 5 started, 2 finished and 0 loaded. A
 * state without an entry in progress throws.
 */
const quantitiesOf = (amount: number, state: string) => {
  const [jhlotnum, instorenum, outstorenum] = progress[state]!.map((share) => Math.floor(amount * share));
  return { amount, jhlotnum: jhlotnum!, instorenum: instorenum!, outstorenum: outstorenum! };
};

const address = {
  delivery_address_id: 1,
  linkman: '陈国强',
  telphone: '13800000002',
  address_detail: '浙江省杭州市余杭区仓前街道文一西路 998 号 2 幢',
};

/**
 * Head fields shared by all seeded orders. pay_date is worked out once, when the module loads.
 */
const terms = {
  address_info: address,
  delivery_way: '送货上门',
  delivery_type: { delivery_type: '整车发货' },
  order_nature: '正常订单',
  business_type: '工程业务',
  order_used: '3',
  dict_name: '工程安装',
  order_catergery: '工程订单',
  pay_date: dayBefore(-10),
  handlerVos: { handler: '周敏', deptName: '工程一科' },
};

/** The first building has an order in every state. */
function seed(world: World): PlacedOrder[] {
  // The contractid below is building 10101 followed by index 00, the first line of its contract.
  // findLine takes it apart again, so building and contractid have to agree. The prefab's id is
  // dropped to keep it out of the order lines.
  const prefab = prefabsOf(world, '101')[0]!;
  const { id: _, ...door } = prefab;
  return ['1', '4', '6'].map((state, index) => ({
    oea01: `GD${2027030001 + index}`,
    building: '10101',
    contractid: 1010100,
    state_code: state,
    head: { ...terms, pay_time: `${dayBefore(9)} 10:00`, door_type: prefab.door_type, base: prefab.base },
    lines: [3, 5].map((amount, place) => ({
      ...door,
      oeb03: place + 1,
      kaixiang: '右外开',
      huase: place ? '云境' : '锦绣前程',
      suoju: '霸王锁',
      qiangti: '240',
      unitcube: '0.31',
      remark: '',
      ...quantitiesOf(amount, state),
      qxremarks: index === 0 && place === 1 ? '花色与样板不符' : '',
      oeb_lot: state === '1' ? '' : `2703${index}${place + 1}`,
    })),
  }));
}

/**
 * The seed runs only when the shelf is first asked for. Callers add to and remove from the
 * returned array in place, so it must not be replaced by a copy.
 */
export const ordersIn = (world: World) => world.shelf('projectOrders', () => seed(world));
export const findOrder = (world: World, number: string) =>
  ordersIn(world).find(({ oea01 }) => oea01 === number);

const sum = (lines: PlacedLine[], field: 'amount' | 'jhlotnum' | 'instorenum' | 'outstorenum') =>
  lines.reduce((total, line) => total + Number(line[field]), 0);

/**
 * jiecun is what is finished but not loaded. The seeded order in state 4 has lines of 3 and 5,
 * which give 1 + 2 finished and 0 loaded, so 3.
 */
const totalsOf = ({ lines }: PlacedOrder) => {
  const [finished, loaded] = [sum(lines, 'instorenum'), sum(lines, 'outstorenum')];
  const totals = { lot_total: sum(lines, 'jhlotnum'), instore_total: finished, outstore_total: loaded };
  return { ...totals, jiecun: finished - loaded };
};

/** How many doors of a line of the contract were ordered. */
export const orderedOf = (world: World, contractid: number) =>
  ordersIn(world)
    .filter((order) => order.contractid === contractid)
    .reduce((total, { lines }) => total + sum(lines, 'amount'), 0);

/** As the list of a building has it. */
export const summaryOf = (order: PlacedOrder) => ({
  oea01: order.oea01,
  customer_name: '恒达置业',
  ...totalsOf(order),
  oea0012: sum(order.lines, 'amount'),
  state_code: order.state_code,
  orderstatus: states[order.state_code],
  huase: order.lines.map(({ huase, kaixiang }) => ({ huase, kaixiang })),
});

export function detailOf(world: World, order: PlacedOrder) {
  // Both lookups are taken to succeed, so an order must not be stored with a contractid that
  // findLine cannot resolve, or for a product without a prefab.
  const { project, line } = findLine(world, order.contractid)!;
  const prefab = prefabsOf(world, project).find(({ productXh }) => productXh === line.productXh)!;
  const mayChange = Number(order.state_code === '1');
  // Only a started order gets lotdata and instore_date. For these, followed sorts two dates as
  // text and takes the later, so an order placed today shows today and not a day last week.
  const started = order.state_code !== '1';
  /** An order is followed from the day on which it was placed. */
  const followed = (days: number) =>
    [dayBefore(days), String(order.head.pay_time).slice(0, 10)].sort().at(-1);
  return {
    oea_info: {
      ...order.head,
      oea01: order.oea01,
      state_code: order.state_code,
      ...totalsOf(order),
      total_amount: sum(order.lines, 'amount'),
      modify_flag: mayChange,
      delete_flag: mayChange,
      ...(started && { lotdata: followed(7), instore_date: followed(3) }),
      door_type_name: prefab.doortype_name,
      project_address: '浙江省金华市婺城区宾虹路 88 号',
      projectinfo: { pj_uname: projectOf(world, project)?.manager, pj_phone: '13800000101' },
    },
    list: order.lines.map((one) => ({
      ...one,
      // It was sent along, and is told anew by `num`.
      maxProductNum: undefined,
      orderstatus: states[order.state_code],
      state_code: order.state_code,
      jiecunnum: one.instorenum - one.outstorenum,
    })),
    count: order.lines.length,
    num: line.contractNum - orderedOf(world, line.id),
    contractid: line.id,
    contract_type: '标准清单',
    guige: sizeOf(line.name),
    yzordercode: prefab.yzordercode,
    createorder_way: '按合同下单',
  };
}

/**
 * Enters what was ordered. The demo's factory makes the doors at once and sends them off. Only every other order waits,
 * and can still be changed.
 */
export function place(world: World, contractid: number, head: Record<string, unknown>, doors: object[]) {
  const { project, building, line } = findLine(world, contractid)!;
  const number = nextNumber(world, 'project orders');
  // Odd numbers are loaded at once, even ones stay open to changes.
  const state_code = number % 2 ? '6' : '1';
  const lines = doors.map((door: { amount?: string; kaixiang?: string; guige?: string }, index) => {
    // The form sends the amount as text. The number replaces it because quantitiesOf is spread
    // after the door, and oeb03 comes last so that the lines always count from 1.
    const amount = Number(door.amount);
    return { ...door, ...quantitiesOf(amount, state_code), oeb03: index + 1 };
  });
  // New orders go to the front, so lists show the latest first.
  ordersIn(world).unshift({
    oea01: `GD${2027040000 + number}`,
    building,
    contractid,
    state_code,
    head: { ...head, pay_time: timeBefore().slice(0, 16) },
    lines,
  });
  if (state_code === '1') return;
  // The product text joins the first word of the contract name with the size and opening direction
  // ordered. A name '入户门 2050*960' with guige '2050*960' and kaixiang '右外开' gives '入户门 2050*960
  // 右外开'.
  const goods = lines.map(({ amount, guige, kaixiang }) => ({
    productxh: line.productXh,
    product: `${line.name.split(' ')[0]} ${guige} ${kaixiang}`,
    num: amount,
    price: 860,
  }));
  deliver(world, Number(project), goods);
}
