import type { Store } from '../../src/stock/store.ts';
import type { Call } from '../call.ts';
import type { World } from '../world.ts';
import type { Booking } from './bookings.ts';
import { departmentOf } from './departments.ts';
import { day } from './prices.ts';
import { productOf } from './products.ts';

/** Goods of one product on their way into the stock. */
export interface Line {
  record_id: string;
  list_id: string;
  amount: number;
  barcodes: string[];
  [field: string]: unknown;
}

/** What came with one trip, or out of one department. */
export interface Group {
  id: string;
  /** Straight from the factory, from headquarters, from another department. */
  from: 'direct' | 'HQ' | 'local';
  invoice_number?: string;
  source_dept_id?: string;
  income_expend_customer?: string;
  /** The department that accepts it; any of them without this. */
  to?: string;
  /** When it was loaded or made. */
  date: string;
  total_amount: number;
  lines: Line[];
  [field: string]: unknown;
}

const line = (group: string, index: number): Line => {
  const type = `M${group}${10 + index}`;
  const amount = 1 + (index % 5);
  return {
    record_id: `R${group}${index}`,
    list_id: `L${group}${index}`,
    amount,
    barcodes: Array.from({ length: amount }, (_, number) => `${type}${1001 + number}`),
    ...productOf(type),
    ...(index === 2 && { zhizaobm: '' }),
    loading_time: day(index),
    nature_of_business: '经销',
    plan_number: `JH${2400 + index}`,
    is_invoice: index % 4 ? '现款销售' : '',
  };
};

/** What all goods have, such as one position; nothing where they differ. */
export function common<Value>(values: Value[]) {
  const [first, ...others] = new Set(values);
  return others.length ? undefined : first;
}

export const amountOf = (lines: Line[]) => lines.reduce((sum, { amount }) => sum + amount, 0);

const group = (id: string, from: Group['from'], size: number, date: string, fields: object): Group => {
  const lines = Array.from({ length: size }, (_, index) => line(id, index));
  return { id, from, date, total_amount: amountOf(lines), lines, ...fields };
};

const customers = ['陈国强', '李秀英', "O'Neil 门业 & 装饰", ''];
const departments = ['金华经营部', '杭州经营部', '宁波经营部'];

const arrivals = (): Group[] => [
  ...Array.from({ length: 9 }, (_, index) =>
    group(`1${index}`, 'direct', index === 8 ? 13 : 2 + (index % 3), day(index), {
      invoice_number: `CC2027${100 + Math.floor(index / 2)}`,
      source_dept_name: index % 2 ? '防盗门二厂' : '防盗门一厂',
      dingdan_customer: customers[index % 4],
      remark: index % 3 ? '' : '客户要求送到店后门，卸货前一天电话联系，雨天改期',
    }),
  ),
  ...Array.from({ length: 28 }, (_, index) =>
    group(`2${index}`, 'HQ', index === 1 ? 23 : 1 + (index % 4), day(index), {
      invoice_number: `ZB2027${200 + index}`,
      source_dept_name: '总部成品库',
      dingdan_customer: customers[index % 4],
      second_customer: index % 5 ? '' : '王海',
      remark: index % 4 ? '' : '破损包装已更换',
    }),
  ),
  ...Array.from({ length: 6 }, (_, index) =>
    group(`3${index}`, 'local', 2 + (index % 3), day(index), {
      source_dept_id: String(102 + (index % 3)),
      source_dept_name: departments[index % 3],
      income_expend_customer: customers[index % 4],
    }),
  ),
];

/** Everything that waits for acceptance into a store. */
export const pendingGoods = (world: World, store: Store = 'stock') =>
  world.shelf(`pending goods of ${store}`, arrivals);

export type Move = Pick<
  Booking,
  'operate_name' | 'type' | 'customer_name' | 'income_expend_customer' | 'goods'
>;

/**
 * Has goods that are transferred wait for the other department to accept them. What one department sends for one customer
 * on one day is a group.
 */
export function sendGoods(
  world: World,
  { person }: Call,
  { operate_name, type, customer_name: to, income_expend_customer, goods }: Move,
) {
  // What is accepted counts as valid.
  if (operate_name !== '调拨支出' || !type || !goods.length) return;
  const { deptId: source_dept_id, deptName: source_dept_name } = departmentOf(world, person);
  const known = {
    from: 'local' as const,
    source_dept_id,
    source_dept_name,
    to,
    income_expend_customer,
    date: day(0),
  };
  const groups = pendingGoods(world);
  let sent = groups.find((one) => Object.entries(known).every(([name, value]) => one[name] === value));
  if (!sent) groups.unshift((sent = { ...known, id: `4${groups.length}`, total_amount: 0, lines: [] }));
  for (const { product, amount, barcodes } of goods) {
    const record_id = `R${sent.id}-${sent.total_amount}`;
    sent.lines.push({ ...product, record_id, list_id: record_id, amount, barcodes });
    sent.total_amount += amount;
  }
}
