import type { World } from '../world.ts';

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
  goods: { product: object; amount: number; barcodes: string[]; allot_fee?: string; qc_price?: string }[];
  refused: { barcode: string; errdetail: string }[];
}

/** The newest first. */
export const bookings = (world: World) => world.shelf<Booking[]>('stockBookings', () => []);
