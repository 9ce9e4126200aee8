import { nav } from '@/base/nav/nav';
import { OrderLines, type OrderLinesLook } from '@/ui/orders/OrderLines';
import { doors, type DoorUrls } from '../service';
import { withShippingDate, type AfterSaleOrderLine } from './orderLine';

interface OrderBlockProps extends OrderLinesLook {
  urls: DoorUrls;
  lines: AfterSaleOrderLine[];
  change(lines: AfterSaleOrderLine[]): void;
  /** Whose orders the user chooses from at first. */
  customer?: string;
}

/** The orders that a problem is about. */
export class OrderBlock extends OrderLines<AfterSaleOrderLine, OrderBlockProps> {
  protected override backend = doors;

  protected get look() {
    return this.props;
  }

  protected get lines() {
    return this.props.lines;
  }

  protected rowOf = (line: AfterSaleOrderLine) => line;

  protected change(lines: AfterSaleOrderLine[]) {
    this.props.change(lines);
  }

  protected getOrderInfo(orderNo: string) {
    return this.api.get<{ list?: AfterSaleOrderLine[] } | null>('getOrder', {
      page: 1,
      pagesize: 200,
      orderNo,
    });
  }

  /** A line stands here once, however often it is found. */
  protected take(found: AfterSaleOrderLine[]) {
    const lines = new Map(this.lines.map((line) => [line.orderNum, line]));
    for (const line of found) if (!lines.has(line.orderNum)) lines.set(line.orderNum, withShippingDate(line));
    this.change([...lines.values()]);
  }

  protected toSelectOrder() {
    const { urls, customer, lines, change } = this.props;
    nav.push('SelectOrderList', { urls, customer, selectOrderList: lines, callback: change });
  }
}
