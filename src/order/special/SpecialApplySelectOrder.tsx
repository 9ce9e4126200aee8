import { Choice } from '@/kit/Choice';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { FootButton } from '@/ui/press/FootButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { OrderRouteTable } from '../records';
import { OrderSearchBar, type OrderSearch } from './OrderSearchBar';
import type { StartableOrder } from './records';
import { specialStart } from './specialStart';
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
  protected override backend = specialStart;
  protected override searchWait = '';
  private readonly choice = this.uses(new Choice<StartableOrder>(({ orderNumber }) => orderNumber));

  list = this.paged<OrderSearch>({
    size: 20,
    query: { customer: this.params.customer ?? '', orderNumber: this.params.orderNumber ?? '' },
    load: (page) => this.api.get('queryOrderListUrl', page),
  });

  protected override opened() {
    for (const order of this.params.selectOrderList) if (order.orderNumber) this.choice.set(order, true);
  }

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
        onType={(field, text) => void this.list.type(field, text)}
        onSearch={this.searchTyped}
      />
    );
  }

  protected override renderFooter() {
    return (
      <ChoiceBar choice={this.choice} rows={this.list.rows}>
        <FootButton text="重置" onPress={() => this.choice.clear()} />
        <FootButton filled text="保存" onPress={this.save} />
      </ChoiceBar>
    );
  }
}
