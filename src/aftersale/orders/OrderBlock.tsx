import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { nav } from '@/base/nav/nav';
import { success, type Outcome } from '@/base/outcome';
import { spendTap } from '@/base/taps';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { OrderNoInputModal, type TypedOrder } from '@/ui/OrderNoInputModal';
import { RowButton } from '@/ui/press/RowButton';
import { OrderRowView } from '@/ui/rows/OrderRowView';
import { text } from '@/ui/text';
import { doors, type DoorUrls } from '../service';
import { withShippingDate, type AfterSaleOrderLine } from './orderLine';

interface OrderBlockProps {
  urls: DoorUrls;
  lines: AfterSaleOrderLine[];
  change(lines: AfterSaleOrderLine[]): void;
  /** Whose orders the user chooses from at first. */
  customer?: string;
  isOptional?: boolean;
  /** The lines can only be looked at. */
  isLocked?: boolean;
  /** It holds up the form. */
  isMarked?: boolean;
}

const heading = { orderNum: '订单号', order_date: '下单日期', order_count: '数量', outstoreDate: '出货日期' };

/** The orders that a problem is about: chosen from a list, or found by numbers that the user types. */
export class OrderBlock extends Holder<OrderBlockProps> {
  protected override backend = doors;
  private readonly numbers = createRef<OrderNoInputModal>();

  private toManualOrder = () =>
    this.numbers.current?.open(undefined, (orders) =>
      this.find(orders.map(({ orderId = '' }: TypedOrder) => orderId.trim())),
    );

  private find = (numbers: string[]) =>
    this.run({
      reads: true,
      wait: '搜索订单中..',
      send: () => this.getOrderInfo(numbers),
      done: (found) => {
        const unknown = numbers.filter((_, index) => !found[index]!.length);
        return unknown.length ? `未找到订单：${unknown.join('、')}` : undefined;
      },
      then: (found) => this.add(found.flat()),
    });

  /** The lines of each order, in the order of the numbers. */
  private async getOrderInfo(numbers: string[]): Promise<Outcome<AfterSaleOrderLine[][]>> {
    const replies = await Promise.all(
      numbers.map((orderNo) =>
        this.api.get<{ list?: AfterSaleOrderLine[] } | null>('getOrder', { page: 1, pagesize: 200, orderNo }),
      ),
    );
    const failed = replies.find((reply) => !reply.ok);
    if (failed) return failed;
    return success(replies.map((reply) => (reply.ok && reply.data?.list) || []));
  }

  /** A line stands here once, however often it is found. */
  private add(found: AfterSaleOrderLine[]) {
    const lines = new Map(this.props.lines.map((line) => [line.orderNum, line]));
    for (const line of found) if (!lines.has(line.orderNum)) lines.set(line.orderNum, withShippingDate(line));
    this.props.change([...lines.values()]);
  }

  private toSelectOrder = () => {
    const { urls, customer, lines, change } = this.props;
    nav.push('SelectOrderList', { urls, customer, selectOrderList: lines, callback: change });
  };

  private minusOne(position: number) {
    // The next one moves under the finger.
    spendTap();
    this.props.change(this.props.lines.filter((_, index) => index !== position));
  }

  override render() {
    const { lines, isOptional, isLocked, isMarked } = this.props;
    return (
      <View style={styles.block}>
        <View style={styles.head}>
          <Text style={[text.body, styles.title, isMarked && styles.marked]}>
            订单号{isOptional ? '(选填)' : <Text style={styles.marked}> *</Text>}
          </Text>
          {!isLocked && (
            <>
              <RowButton text="手动填写" onPress={this.toManualOrder} />
              <RowButton filled text="选择订单" onPress={this.toSelectOrder} />
            </>
          )}
        </View>
        <OrderRowView data={heading} textStyle={styles.heading} />
        {lines.map((line, position) => (
          <OrderRowView
            key={position}
            data={line}
            index={position + 1}
            disabled={isLocked}
            onPress={() => this.minusOne(position)}
          />
        ))}
        <OrderNoInputModal ref={this.numbers} coverScreen />
        <LoadingOverlay nativemodal loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  block: { marginBottom: 1, backgroundColor: colours.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 50, paddingHorizontal: 10 },
  title: { flex: 1, color: colours.label },
  marked: { color: colours.red },
  heading: { color: colours.label },
});
