import { backends, type Backend } from '@/base/backends';
import type { StorageKey } from '@/base/storage/keys';
import type { ListBoxValue } from '../records';

/** Orders are asked for with the token of the process, in this header alone. */
export const ordersWith = (key: StorageKey = 'WorkflowToken'): Backend => ({
  ...backends.workflow,
  key,
  token: { header: 'token' },
});

/** Labels the field in which a form takes orders. Its address finds them, and has no options. */
export const orderLabel = 'lb_lb_order_no';

/** What an order says under the names that the columns of its table have. */
interface Stored {
  lbLbOrderNo?: string;
  lbLbAmount?: number | string;
  lbLbShipDate?: string;
  lbLbOrderDate?: string;
}

/** An order as the service knows it. Whatever else it says is posted back as it came. */
export interface OrderLine extends Stored {
  /** Tells it from all others. */
  orderNo: string;
  orderAmount?: number | string;
  shipDate?: string;
  orderDate?: string;
  /** Its parts, which no form takes along. */
  orderItemList?: unknown;
}

/** An order out of a stored table, which may have nothing but its columns. */
export const storedOrder = <Line extends OrderLine>(line: Line): Line => ({
  ...line,
  orderNo: line.lbLbOrderNo ?? line.orderNo,
  orderAmount: line.lbLbAmount ?? line.orderAmount,
  shipDate: line.lbLbShipDate ?? line.shipDate,
  orderDate: line.lbLbOrderDate ?? line.orderDate,
});

const header: ListBoxValue['header'] = [
  { headerName: '订单号', field: 'lbLbOrderNo' },
  { headerName: '数量', field: 'lbLbAmount' },
  { headerName: '出货日期', field: 'lbLbShipDate' },
  { headerName: '下单日期', field: 'lbLbOrderDate' },
];

/** Orders as the value of their field. */
export const orderTable = (lines: OrderLine[]) => ({
  data: lines.map(({ orderItemList: _, ...line }) => ({
    ...line,
    lbLbOrderNo: line.orderNo,
    lbLbAmount: line.orderAmount,
    lbLbShipDate: line.shipDate,
    lbLbOrderDate: line.orderDate,
  })),
  header,
});
