import { isDataValid } from '@/base/isDataValid';
import type { OrderHeader, Role } from '../records';

/** Something that the head of an order tells. */
interface OrderInfoEntry {
  title: string;
  label: string;
  /** The record of the head that holds it, if not the head itself. */
  pLable?: string;
  /** It begins a new group. */
  topLine?: boolean;
}

export interface ShownEntry extends OrderInfoEntry {
  value: string;
}

const orderEntries: OrderInfoEntry[] = [
  { title: '订单号', label: 'oea01' },
  { title: '客户', label: 'customer_name' },
  { title: '经手人', label: 'handler', pLable: 'handlerinfo' },
  { title: '生产基地', label: 'base' },
  { title: '下单时间', label: 'addtime' },
  { title: '收货人', label: 'linkman', pLable: 'address_info', topLine: true },
  { title: '电话', label: 'telphone', pLable: 'address_info' },
  { title: '收货地址', label: 'address_detail', pLable: 'address_info' },
  { title: '发货类型', label: 'delivery_type', pLable: 'delivery_type' },
  { title: '发货方式', label: 'delivery_way' },
  { title: '预付款方式', label: 'pre_payment_type', topLine: true },
  { title: '预付款', label: 'pre_payment_amount' },
  { title: '订单类型', label: 'order_catergery' },
  { title: '业务类型', label: 'business_type' },
  { title: '订单性质', label: 'order_nature' },
  { title: '订单用途', label: 'order_used' },
  { title: '性质说明', label: 'order_nature_remark' },
];

const projectEntries: OrderInfoEntry[] = [
  { title: '项目序号', label: 'project_xh' },
  { title: '项目名称', label: 'pj_name' },
  { title: '项目地址', label: 'pj_addr' },
  { title: '项目类型', label: 'pj_kind' },
  { title: '楼栋信息', label: 'pj_floorinfo' },
].map((entry) => ({ ...entry, pLable: 'projectinfo' }));

/** The entries that the head has something to tell for. */
const told = (entries: OrderInfoEntry[], header: Record<string, any>): ShownEntry[] =>
  entries
    .map((entry) => ({ ...entry, value: (entry.pLable ? header[entry.pLable] : header)?.[entry.label] }))
    .filter(({ value }) => isDataValid(value) && typeof value !== 'object' && Number(value) !== 0)
    .map((entry) => ({ ...entry, value: String(entry.value) }));

/** The entries between two lines. */
export function groupsOf(entries: ShownEntry[]) {
  const starts = entries.flatMap(({ topLine }, index) => (index === 0 || topLine ? [index] : []));
  return starts.map((start, index) => entries.slice(start, starts[index + 1]));
}

/** How many entries show before the user asks for more. */
const firstCount = { in: 2, out: 4 };

export function orderInfoOf(header: OrderHeader, roleType: Role) {
  const order = told(orderEntries, header);
  const group = order.findIndex(({ topLine }, index) => topLine && index > 0);
  const count = firstCount[roleType];
  return {
    first: order.slice(0, group > 0 ? Math.min(group, count) : count),
    order,
    project: told(projectEntries, header),
  };
}
