import { timeBefore } from '../clock.ts';
import type { Store } from '../../src/stock/store.ts';
import type { Call } from '../call.ts';
import type { World } from '../world.ts';
import { departmentOf } from './departments.ts';
import { productOf } from './products.ts';

/** What was submitted to the stock, as the operation records and the histories of the barcodes tell it. */
export interface Booking {
  id: number;
  /** 0 scanned, 1 entered by hand, 2 direct, 3 headquarters and 4 department acceptance. */
  opertype: number;
  /** The kind of business. */
  oper_type: string;
  operate_name: string;
  /** 1 valid, 0 invalid goods. */
  type: 0 | 1;
  /** "yyyy-MM-dd hh:mm:ss" */
  create_time: string;
  user_name: string;
  dept_name: string;
  customer_name?: string;
  is_invoice?: string;
  handled_by?: string;
  income_expend_customer?: string;
  /** They went out for a plan of the central store, and were never in the stock of the department. */
  isPlanned?: boolean;
  goods: { product: object; amount: number; barcodes: string[]; allot_fee?: string; qc_price?: string }[];
  refused: { barcode: string; errdetail: string }[];
}

const kinds = [
  { opertype: 0, oper_type: '1', operate_name: '调拨收入' },
  {
    opertype: 0,
    oper_type: '11',
    operate_name: '销售支出',
    customer_name: '陈国强',
    is_invoice: '现款销售',
  },
  { opertype: 1, oper_type: '5', operate_name: '其他收入' },
  { opertype: 2, oper_type: '2', operate_name: '送货收回' },
  { opertype: 3, oper_type: '1', operate_name: '调拨收入' },
  { opertype: 4, oper_type: '1', operate_name: '调拨收入' },
];

const count = 66;

/** What the keepers had submitted before the demo began, every few minutes. */
const earlier = () =>
  Array.from({ length: count }, (_, index): Booking => {
    const kind = kinds[index % kinds.length]!;
    const codes = [1, 2, 3].map((number) => `M3${10 + (index % 30)}${1000 + index * 3 + number}`);
    return {
      id: count - index,
      ...kind,
      type: index % 8 === 5 ? 0 : 1,
      create_time: timeBefore(20 + index * 12),
      user_name: index % 2 ? '王海' : '周敏',
      dept_name: '永康经营部',
      handled_by: index % 3 ? '李娟' : '',
      goods: [
        {
          product: productOf(codes[0]!.slice(0, -4)),
          amount: codes.length,
          barcodes: kind.opertype === 1 ? [] : codes,
          allot_fee: '35',
          qc_price: '620',
        },
      ],
      refused: index % 5 ? [] : [{ barcode: `M999${1000 + index}`, errdetail: '条码已入库' }],
    };
  });

/** Those of a store, the newest first. */
export const bookings = (world: World, store: Store = 'stock') =>
  world.shelf<Booking[]>(`${store}Bookings`, earlier);

type Submitted = Omit<Booking, 'id' | 'create_time' | 'user_name' | 'dept_name' | 'refused'>;

/** Writes down what a call has submitted. */
export function book(world: World, { person }: Call, submitted: Submitted & Partial<Booking>, store?: Store) {
  const all = bookings(world, store);
  all.unshift({
    id: all.length + 1,
    create_time: timeBefore(),
    user_name: person?.name ?? '',
    dept_name: departmentOf(world, person).deptName,
    refused: [],
    ...submitted,
  });
}
