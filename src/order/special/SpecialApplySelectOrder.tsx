import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { Choice } from '@/kit/Choice';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { OrderRouteTable } from '../records';
import { OrderSearchBar, type OrderSearch } from './OrderSearchBar';
import type { StartableOrder } from './records';
import { StartableOrderRow } from './StartableOrderRow';

export interface SelectOrderParams {
  urls: OrderRouteTable;
  /** The first search. */
  orderNumber?: string;
  customer?: string;
  /** The search that the user begins to type where the first one is empty. */
  inputLabel: keyof OrderSearch;
  /** What is chosen already. Lines without an order don't count. */
  selectOrderList: StartableOrder[];
  callback(orders: StartableOrder[]): void;
}

/** Picks the orders of an application. */
export class SpecialApplySelectOrder extends ListScreen<StartableOrder, SelectOrderParams> {
  override title = '选择订单';
  protected override backend = 'specialStart' as const;
  private readonly choice = this.uses(new Choice<StartableOrder>(({ orderNumber }) => orderNumber));
  private asked: Partial<OrderSearch> = {};

  list = this.paged<OrderSearch>({
    size: 20,
    query: { customer: this.params.customer ?? '', orderNumber: this.params.orderNumber ?? '' },
    load: (page) => {
      this.asked = page;
      return this.api.get('queryOrderListUrl', page);
    },
  });

  protected override opened() {
    for (const order of this.params.selectOrderList) if (order.orderNumber) this.choice.set(order, true);
  }

  private search = () => {
    Keyboard.dismiss();
    void this.busy.during(this.list.reload(), '');
  };

  /** Typed text counts from the next search on. Emptying a box ends its search. */
  private type = (field: keyof OrderSearch, typed: string) => {
    const text = typed.trim();
    this.list.query = { ...this.list.query, [field]: text };
    if (!text && this.asked[field]) this.search();
  };

  private save = () => {
    if (!this.choice.count) return this.tell('请选择订单');
    this.params.callback(this.choice.rows);
    this.back();
  };

  override renderRow = (order: StartableOrder) => (
    <StartableOrderRow
      order={order}
      isChosen={this.choice.has(order)}
      onChoose={() => this.choice.toggle(order)}
    />
  );

  protected override renderHeader() {
    const { orderNumber, customer, inputLabel } = this.params;
    return (
      <OrderSearchBar
        start={{ orderNumber, customer }}
        focus={orderNumber || customer ? undefined : inputLabel}
        onType={this.type}
        onSearch={this.search}
      />
    );
  }

  protected override renderFooter() {
    const isAll = this.choice.hasAll(this.list.rows);
    return (
      <View style={[styles.bar, basestyle.bottomPadding]}>
        <Touch aria-selected={isAll} style={styles.all} onPress={() => this.choice.toggleAll(this.list.rows)}>
          <IconFont name={isAll ? 'check-square-fill' : 'border'} size={Size(18)} color={AppColor} />
          <Text style={styles.text}>全选</Text>
        </Touch>
        <Text style={[styles.text, styles.count]}>{`已选\u00a0\u00a0${this.choice.count}`}</Text>
        <Touch style={[styles.button, { borderColor: AppColor }]} onPress={() => this.choice.clear()}>
          <Text style={[styles.buttonText, { color: AppColor }]}>重置</Text>
        </Touch>
        <Touch
          style={[styles.button, { borderColor: AppColor, backgroundColor: AppColor }]}
          onPress={this.save}
        >
          <Text style={styles.buttonText}>保存</Text>
        </Touch>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingTop: 8,
    paddingRight: 12,
    backgroundColor: '#fff',
  },
  all: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 40, paddingHorizontal: 12 },
  text: { color: '#5A6984', fontSize: Size(14), lineHeight: Size(20) },
  count: { flex: 1 },
  button: { height: 40, justifyContent: 'center', paddingHorizontal: 20, borderWidth: 1, borderRadius: 5 },
  buttonText: { color: '#fff', fontSize: Size(14), lineHeight: Size(20) },
});
