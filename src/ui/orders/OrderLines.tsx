import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { success, type Outcome } from '@/base/outcome';
import { spendTap } from '@/base/taps';
import { colours } from '../colours';
import { Holder } from '../Holder';
import { LoadingOverlay } from '../LoadingOverlay';
import { requiredMark } from '../marks/requiredMark';
import { OrderNoInputModal, type TypedOrder } from './OrderNoInputModal';
import { RowButton } from '../press/RowButton';
import { OrderRowView, type OrderRow } from './OrderRowView';
import { text } from '../text';

export interface OrderLinesLook {
  title?: string;
  isOptional?: boolean;
  /** The lines can only be looked at. */
  isLocked?: boolean;
  /** It holds up the form. */
  isMarked?: boolean;
}

const heading = { orderNum: '订单号', order_date: '下单日期', order_count: '数量', outstoreDate: '出货日期' };

/** Orders in a form: chosen from a list, or found by numbers that the user types. Each system has its own. */
export abstract class OrderLines<Line, Props> extends Holder<Props> {
  private readonly numbers = createRef<OrderNoInputModal>();

  protected abstract get look(): OrderLinesLook;

  protected abstract get lines(): Line[];
  /** What the table shows of a line. */
  protected abstract rowOf(line: Line): OrderRow;
  protected abstract change(lines: Line[]): void;
  /** The lines of the order with this number. */
  protected abstract getOrderInfo(orderNo: string): Promise<Outcome<{ list?: Line[] } | null>>;
  /** Takes what typed numbers have found. */
  protected abstract take(found: Line[]): void;
  /** Lets the user choose from a list. */
  protected abstract toSelectOrder(): void;

  private toManualOrder = () =>
    this.numbers.current?.open(undefined, (orders) =>
      this.find(orders.map(({ orderId = '' }: TypedOrder) => orderId.trim())),
    );

  private find = (numbers: string[]) =>
    this.run({
      reads: true,
      wait: '搜索订单中..',
      send: () => this.findAll(numbers),
      done: (found) => {
        const unknown = numbers.filter((_, index) => !found[index]!.length);
        return unknown.length ? `未找到订单：${unknown.join('、')}` : undefined;
      },
      then: (found) => this.take(found.flat()),
    });

  /** The lines of each order, in the order of the numbers. */
  private async findAll(numbers: string[]): Promise<Outcome<Line[][]>> {
    const replies = await Promise.all(numbers.map((orderNo) => this.getOrderInfo(orderNo)));
    const failed = replies.find((reply) => !reply.ok);
    if (failed) return failed;
    return success(replies.map((reply) => (reply.ok && reply.data?.list) || []));
  }

  private minusOne(position: number) {
    // The next one moves under the finger.
    spendTap();
    this.change(this.lines.filter((_, index) => index !== position));
  }

  override render() {
    const { title = '订单号', isOptional, isLocked, isMarked } = this.look;
    return (
      <View style={styles.block}>
        <View style={styles.head}>
          <Text style={[text.body, styles.title, isMarked && styles.marked]}>
            {title}
            {isOptional ? '(选填)' : requiredMark()}
          </Text>
          {!isLocked && (
            <>
              <RowButton text="手动填写" onPress={this.toManualOrder} />
              <RowButton filled text="选择订单" onPress={() => this.toSelectOrder()} />
            </>
          )}
        </View>
        <OrderRowView data={heading} textStyle={styles.heading} />
        {this.lines.map((line, position) => (
          <OrderRowView
            key={position}
            data={this.rowOf(line)}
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
