import { StyleSheet, View } from 'react-native';
import { nav } from '@/base/nav/nav';
import { success } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { OrderLines } from '@/ui/orders/OrderLines';
import type { DrawnItem } from '../fields/FormItem';
import { isRecord } from '../fields/shownValue';
import { ordersWith, orderTable, storedOrder, type OrderLine } from './orderLine';

/** The orders that a row of a form is about. */
export class OrderLinesField extends OrderLines<OrderLine, DrawnItem> {
  protected override backend = ordersWith(this.props.tokenName);

  protected get look() {
    const { title, notRequired, disabled } = this.props;
    return { title, isOptional: notRequired, isLocked: Boolean(disabled) };
  }

  protected get lines() {
    const { content } = this.props;
    return listOf<OrderLine>(isRecord(content) && content.data).map(storedOrder);
  }

  protected rowOf = ({ orderNo, orderDate, orderAmount, shipDate }: OrderLine) => ({
    orderNum: orderNo,
    order_date: orderDate,
    order_count: orderAmount,
    outstoreDate: shipDate,
  });

  protected change(lines: OrderLine[]) {
    this.props.onSelect?.(orderTable(lines));
  }

  /** The service searches: with the order that is meant may come others, whose numbers only contain its own. */
  protected async getOrderInfo(searchKey: string) {
    const data = { page: 1, pagesize: 200, searchKey };
    const found = await this.api.post<{ list?: OrderLine[] } | null>(this.props.url ?? '', { data });
    const meant = found.ok && listOf(found.data?.list).filter(({ orderNo }) => orderNo === searchKey);
    return meant && meant.length ? success({ list: meant }) : found;
  }

  /** What is found takes the place of the orders before it; a mistyped number takes nothing away. */
  protected take(found: OrderLine[]) {
    if (found.length) this.change([...new Map(found.map((line) => [line.orderNo, line])).values()]);
  }

  protected toSelectOrder() {
    const { url, customer, tokenName } = this.props;
    nav.push('WorkflowSelectOrderList', {
      urls: { getOrder: url ?? '' },
      customer,
      tokenName,
      selectOrderList: this.lines,
      callback: (lines) => this.change(lines),
    });
  }

  override render() {
    return <View style={styles.field}>{super.render()}</View>;
  }
}

// Its heading stands in line with the titles of other fields.
const styles = StyleSheet.create({ field: { marginHorizontal: -10 } });
