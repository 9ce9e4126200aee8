/*
 * Lists stored orders as cards that unfold to show their items. Which cards are open is kept apart
 * from the rows, in a Choice that knows an order by its dingdanh, and the button in the bar opens
 * or closes all of them. Only orders with more than one item take part in folding.
 */
import { Choice } from '@/kit/Choice';
import { ListScreen } from '@/ui/screen/ListScreen';
import { orderInQuery } from '../calls';
import { StockOrderCard, type StockOrder } from './StockOrderCard';

/** A single item shows by itself. */
const canUnfold = ({ subitem }: StockOrder) => (subitem?.length ?? 0) > 1;

/** What lies in the maker's store, by order: of one customer, or all that the user may see. */
export class StockInBanlance extends ListScreen<StockOrder, { customerNo?: string }> {
  override title = '入库结存';
  protected override backend = orderInQuery;

  list = this.paged({
    size: 20,
    // An empty customerNo becomes undefined, so that no customer is named and the call is for all
    // orders.
    load: (page) =>
      this.api.get('queryPlanData', { ...page, customerNo: this.params.customerNo || undefined }),
  });
  private readonly unfolded = this.uses(new Choice<StockOrder>(({ dingdanh }) => dingdanh));

  private get orders() {
    return this.list.rows.filter(canUnfold);
  }

  protected override navBar() {
    // Judged only by the orders that can unfold; a card with a single item can't be folded, and
    // would otherwise keep the button from its "全部收起".
    return {
      rightButtonTitle: this.unfolded.hasAll(this.orders) ? '全部收起' : '全部展开',
      onRightButtonPress: () => this.unfolded.toggleAll(this.orders),
    };
  }

  private beginAnew = async () => {
    // The cards are folded only after the reload has ended, so they stay as they are while it
    // runs.
    await this.list.reload();
    this.unfolded.clear();
  };

  protected override listLook = () => ({
    onRefresh: () => void this.beginAnew(),
    contentContainerStyle: { paddingTop: 10 },
  });

  override renderRow = (order: StockOrder) => (
    <StockOrderCard
      order={order}
      isOpen={this.unfolded.has(order)}
      onFold={canUnfold(order) ? () => this.unfolded.toggle(order) : undefined}
    />
  );
}
