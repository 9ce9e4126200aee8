import { dayBefore, timeBefore } from '../clock.ts';
import type {
  ConfirmHeader,
  ConfirmOrderInfo,
  HandlerRecord,
  PricedLine,
  ProjectInput,
} from '../../src/order/confirm/records.ts';
import type { ProductRow, ReceiptAddress } from '../../src/order/records.ts';
import type { Call } from '../call.ts';
import { nextNumber } from '../numbers.ts';
import { records } from '../records.ts';
import { on, refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { cartOf } from './buy.ts';
import { priceOf } from './config.ts';
import { doorTypes } from './doors.ts';
import { newLines, ordersOf, type DemoOrder } from './orders.ts';
import { orderSystem } from './system.ts';

const customers = [
  {
    mobilephone: '13800000002',
    customer_name: '杭州余杭旗舰店',
    shops: ['余杭临平店', '余杭未来科技城店'],
    office: '杭州办事处',
  },
  {
    mobilephone: '13900000002',
    customer_name: '宁波鄞州恒泰门业',
    shops: ['恒泰江北分店'],
    office: '宁波办事处',
  },
  {
    mobilephone: '13700000003',
    customer_name: '成都锦江安居门业',
    shops: ['安居春熙路店', '安居双流店'],
    office: '成都办事处',
  },
];

const customerOf = (phone: string) => customers.find(({ mobilephone }) => mobilephone === phone);

const customerNamed = (name?: string) => customers.find(({ customer_name }) => customer_name === name);

const handlers: HandlerRecord[] = [
  { deptName: '杭州办事处', customerDept: 101, handler: '周敏' },
  { deptName: '宁波办事处', customerDept: 102, handler: '周敏' },
  { deptName: '成都办事处', customerDept: 201, handler: '何志远' },
];

/** Those of the customer's own office come first. */
const handlersFor = (office?: string) =>
  [...handlers].sort((a, b) => Number(b.deptName === office) - Number(a.deptName === office));

const projectInputs: ProjectInput[] = [
  { class_label: 'project_xh', class_name: '项目序号', max_length: 20 },
  { class_label: 'pj_name', class_name: '项目名称', max_length: 40 },
  { class_label: 'pj_addr', class_name: '项目地址', type: 'addr' },
  { class_label: 'pj_kind', class_name: '项目类型', type: 'radio', data: ['住宅', '公寓', '办公楼'] },
  { class_label: 'pj_floorinfo', class_name: '楼栋信息', max_length: 20, placeholder: '如 3栋1单元' },
];

const projects: Record<string, Record<string, string>> = {
  GC2027001: { pj_name: '滨江云邸二期', pj_addr: '浙江省杭州市滨江区', pj_kind: '住宅' },
};

const deliveryTypes = ['整车发货', '零担配货'];

const named = <Field extends string>(field: Field, texts: string[], more: object[] = []) =>
  texts.map((text, index) => ({ id: index + 1, [field]: text, ...more[index] }));

/** For whom an order is. One that waits for its confirmation has its customer already. */
function customerIn(world: World, { order_info }: { order_info: ConfirmHeader }) {
  const { customer_phone, oea01 } = order_info;
  return customer_phone === undefined
    ? customerNamed(ordersOf(world).find((order) => order.oea01 === oea01)?.customer_name)
    : customerOf(customer_phone);
}

/** What can be chosen depends on the customer. */
function offersFor(world: World, { person, body }: Call): ConfirmOrderInfo {
  const isStaff = person?.role === 'staff';
  const customer = customerIn(world, body.data);
  const lines: PricedLine[] = body.data.order_product ?? [];
  return {
    seloption: {
      delivery_type: named('delivery_type', deliveryTypes, [{}, { is_required: '1' }]),
      delivery_way: named('delivery_way', ['送货上门', '客户自提', '物流代发']),
      pre_payment_type: named('pre_payment_type', ['全款', '定金', '月结', '免预付']),
      order_catergery: named('order_catergery', ['零售订单', '工程订单'], [{}, { is_project_required: '1' }]),
      business_type: named('business_type', ['普通业务', '工程业务', '样品业务']),
      ordernature: named('order_nature', ['正常订单', '补单', '展厅订单', '其他']),
      order_used: named('order_used', ['现场安装', '库房备货']),
      second_customer: isStaff ? (customer?.shops ?? []) : customers[0]!.shops,
    },
    handlerVos: isStaff ? handlersFor(customer?.office) : handlers.slice(0, 1),
    proInfoInputs: body.data.order_info.door_type === 'M4' ? [] : projectInputs,
    must_have_endprice: customer ? 1 : 0,
    customer_name: customer?.customer_name ?? (isStaff ? '' : customers[0]!.customer_name),
    total_amount: lines.reduce((total, { amount }) => total + Number(amount ?? 0), 0),
  };
}

/** Their settlement price, else what the configuration comes to. */
const sumOf = (lines: PricedLine[]) =>
  lines.reduce((total, line) => {
    const { ywy_endprice, uint_price, oeb13, amount } = line;
    return total + Number(amount ?? 1) * (Number(ywy_endprice || uint_price || oeb13) || priceOf(line));
  }, 0);

const regular: ReceiptAddress[] = [
  {
    id: 1,
    linkman: '陈国强',
    telphone: '13800000002',
    province: '浙江省',
    city: '杭州市',
    county: '余杭区',
    street: '仓前街道',
    detail: '文一西路 998 号 2 幢',
  },
  {
    id: 2,
    linkman: '李秀英（仓库）',
    telphone: '13800000012',
    province: '浙江省',
    city: '宁波市',
    county: '鄞州区',
    street: '下应街道',
    detail: '启明路 818 号',
  },
  {
    id: 3,
    linkman: '王建军',
    telphone: '+8613800000013',
    province: '四川省',
    city: '成都市',
    county: '锦江区',
    street: '春熙路街道',
    detail: '东大街 99 号',
  },
];

const withText = (address: ReceiptAddress): ReceiptAddress => {
  const { province, city, county, street, detail } = address;
  return { ...address, address_detail: [province, city, county, street, detail].join('') };
};

/** The receipt addresses of one user. */
export const addressesOf = (world: World) =>
  records(world, 'addresses', () => regular, { view: withText, perUser: true });

/** The address that the user has chosen for an order, as the order shows it. */
export const chosenAddress = (world: World, call: Call, chosen: unknown) => {
  const address = addressesOf(world)
    .all(call)
    .find(({ id }) => id === chosen);
  return address && { address_info: withText(address) };
};

/** The terms that the older orders were placed on. */
const agreed: ConfirmHeader = {
  handlervos: handlers[0],
  second_customer: customers[0]!.shops[0],
  delivery_type: { delivery_type: '整车发货' },
  delivery_way: '客户自提',
  pre_payment_type: '免预付',
  order_catergery: '零售订单',
  business_type: '普通业务',
  order_nature: '正常订单',
};

const terms = [
  ...['second_customer', 'delivery_way', 'pre_payment_type', 'pre_payment_amount', 'is_tax'],
  ...['order_nature', 'order_nature_remark', 'business_type', 'order_used', 'order_catergery'],
];

/** What a confirmation says of the order as a whole. Dealers leave most of the terms to the staff. */
function headOf(world: World, call: Call): ConfirmHeader {
  const info = call.body.data.order_info;
  const { handler, deptName: dept_name, customerDept: dept_id } = info.handlerVos;
  return {
    ...Object.fromEntries(terms.filter((name) => name in info).map((name) => [name, info[name]])),
    ...(info.delivery_type_id && {
      delivery_type: { delivery_type: deliveryTypes[info.delivery_type_id - 1] },
    }),
    ...chosenAddress(world, call, info.delivery_address_id),
    projectinfo: info.projectInfo,
    handlervos: info.handlerVos,
    handlerinfo: { handler, dept_name, dept_id },
  };
}

/** The customer whose order it is, unless it is the office's own. */
function partyOf(world: World, { person, body }: Call) {
  const customer = customerOf(person?.role === 'dealer' ? person.phone : body.data.order_info.customer_phone);
  const dealer = world.people.find(({ phone }) => phone === customer?.mobilephone);
  return customer && { customer_name: customer.customer_name, dealer: dealer?.uid ?? '' };
}

/** Enters what the confirmation holds into an order. */
function take(world: World, order: DemoOrder, call: Call) {
  const { order_info: info, order_product: lines } = call.body.data;
  Object.assign(order, headOf(world, call), partyOf(world, call));
  const changed = new Map<number, PricedLine>(lines.map((line: PricedLine) => [Number(line.oeb03), line]));
  order.lines = order.lines.map((line) => ({ ...line, ...changed.get(Number(line.oeb03)), check: 0 }));
  order.pay_date = info.pay_date || order.pay_date;
  delete order.waitsFor;
}

export const confirm = service('/order', orderSystem, (world) => {
  const addresses = addressesOf(world);
  const changes = (waitsFor?: DemoOrder['waitsFor']) => (call: Call) => {
    const order = ordersOf(world).find(({ oea01 }) => oea01 === call.body.data.order_info.oea01);
    if (!order) return refuse('订单不存在');
    if (waitsFor && order.waitsFor !== waitsFor) return refuse('该订单已由他人处理');
    const numbers = order.lines.map(({ oeb03 }) => Number(oeb03));
    const lines: PricedLine[] = call.body.data.order_product;
    if (!lines.every(({ oeb03 }) => numbers.includes(Number(oeb03)))) return refuse('该项次不存在或已删除');
    take(world, order, call);
  };
  return {
    order_getConfirmInfo: (call) => offersFor(world, call),

    customer_list: ({ value }) =>
      customers
        .filter(({ mobilephone }) => mobilephone.startsWith(value('searchKey')))
        .map(({ mobilephone, customer_name }) => ({ mobilephone, customer_name })),

    gethanshuiprice: ({ body }) => {
      const { is_tax } = body.data.order_info;
      const isTaxed = Number(is_tax) === 1;
      const total = sumOf(body.data.order_product) * (isTaxed ? 1.13 : 1);
      return { total_fee: total.toFixed(2), shuiname: isTaxed ? '含13%增值税' : '不含税' };
    },

    getProjectInfoByNumber: ({ value }) =>
      projects[value('projectNumber')] ?? refuse('项目序号不存在，请核对', -3),

    order_createOrder: (call) => {
      const { order_info: info } = call.body.data;
      const lines: ProductRow[] = call.body.data.order_product;
      const cart = cartOf(world).all(call);
      const placeOf = ({ id }: ProductRow) => cart.findIndex((row) => row.id === id);
      if (lines.some((line) => String(line.id).startsWith('cart') && placeOf(line) < 0)) {
        return refuse('产品已不在购物车中，请刷新购物车');
      }
      for (const line of lines) if (placeOf(line) >= 0) cart.splice(placeOf(line), 1);
      ordersOf(world).unshift({
        ...headOf(world, call),
        oea01: `DD${2027090000 + nextNumber(world, 'orders')}`,
        customer_name: info.handlerVos.deptName,
        dealer: '',
        ...partyOf(world, call),
        state: '9',
        addtime: timeBefore().slice(0, 16),
        door_type: info.door_type,
        door_type_name: doorTypes.find(({ door_type }) => door_type === info.door_type)?.name,
        base: info.base,
        pay_date: info.pay_date || dayBefore(-7),
        lines: newLines(lines),
      });
    },
    order_confirmOrder: changes('confirm'),
    order_modifyOrder: changes(),
    order_waitconfirmordercheck: changes('audit'),

    order_orderDetail: (call) => {
      const order = ordersOf(world).find(({ oea01 }) => oea01 === call.value('oea01'));
      if (!order) return refuse('订单不存在');
      const { lines, ...head } = order;
      const customer = customerNamed(order.customer_name);
      return {
        oea_info: {
          ...agreed,
          // The staff orders for him, a dealer for himself.
          ...(call.person?.role === 'staff' &&
            customer && { is_self: 0, customer_phone: customer.mobilephone }),
          address_info: withText(addressesOf(world).all(call)[0] ?? {}),
          ...head,
          handlerinfo: { dept_name: '杭州办事处', dept_id: 101, ...head.handlerinfo },
        },
        list: lines,
      };
    },

    'settlement/product/splitRatio/getPrice': on({ token: inQuery }, ({ body }) => {
      const [height = 0, width = 0] = String(body.specs ?? '')
        .split('*')
        .map(Number);
      const bySquare =
        Number(body.squarePrice) * ((height * width) / 1_000_000) + Number(body.accessoryPrice);
      const salesPrice = Number(body.salesPrice ?? bySquare);
      return { salesPrice: salesPrice.toFixed(2), componentPrice: (0.8 * salesPrice).toFixed(2) };
    }),

    // The second door costs more than most.
    getPriceLimit: on({ token: { header: 'access-token' } }, ({ body }) =>
      body.map((_: unknown, index: number) => ({ price: index === 1 ? 2600 : 600 })),
    ),

    address_list: addresses.list,
    address_save: addresses.save,
    address_update: addresses.save,
    address_delete: addresses.remove,
  };
});
