import { emitEvent } from '@/base/events';
import { Choice } from '@/kit/Choice';
import { CheckAll } from '@/ui/ChoiceBar';
import { OrderConfigTools } from '../../config/OrderConfigTools';
import type { ProductRow } from '../../records';
import { BuyBar } from '../BuyBar';
import { BuyCountModal } from '../BuyCountModal';
import { ProductPage, shownColumns, type ProductPageParams } from '../ProductPage';
import { isWanted } from '../quantities';
import { CartRow } from './CartRow';

interface ShopCartPageParams extends ProductPageParams {
  /** Told of every row deleted or edited, and every quantity changed. */
  delectCallback?(): void;
}

/** What one door type has in the cart at one base. */
export class ShopCartPage extends ProductPage<ShopCartPageParams> {
  private readonly choice = this.uses(new Choice<ProductRow>(({ id }) => id));
  private readonly columns = shownColumns(this.params);

  protected override opened() {
    super.opened();
    // A list that begins anew begins without ticks.
    let { turn } = this.list;
    this.list.subscribe(() => {
      if (turn === this.list.turn) return;
      turn = this.list.turn;
      this.choice.clear();
    });
  }

  protected override get wanted() {
    return super.wanted.filter(this.choice.has);
  }

  private changeNum = (row: ProductRow, amount: number) =>
    this.run({
      wait: '修改中',
      repeats: true,
      send: () => {
        this.setAmount(row, amount);
        return this.api.get('cart_updateAmount', { id: row.id, amount });
      },
      then: () => this.params.delectCallback?.(),
    });

  private doDelete = (rows: ProductRow[], ask: string) =>
    this.run({
      ask,
      wait: '删除中',
      send: () => this.api.post('cart_delete', { data: rows.map(({ id }) => id) }),
      done: '删除成功',
      failed: (text) => `删除失败${text}`,
      then: async () => {
        await this.refreshData();
        this.params.delectCallback?.();
      },
    });

  private deleteChosen = () => {
    const { wanted } = this;
    if (!wanted.length) return this.tell('请选择需要的删除的产品');
    void this.doDelete(wanted, '确定删除选中的产品？');
  };

  private buy = () => {
    const reBack = (result?: number) => {
      if (result === 1) void this.busy.during(this.list.reload(), '');
    };
    if (this.doBuy(reBack)) this.choice.clear();
  };

  private readonly on = {
    pick: this.choice.toggle,
    remove: (row: ProductRow) => void this.doDelete([row], '确定删除该产品？'),
    open: (row: ProductRow) =>
      this.goSelfHelpOrder(row, {
        fromPage: 'shopCart',
        code: 'editShopcar',
        refreshCallback: () => {
          void this.refreshData();
          this.params.delectCallback?.();
        },
      }),
    count: this.changeNum,
    askCount: (row: ProductRow) => this.countModal.current?.show(row),
    collect: (row: ProductRow) =>
      void this.run({
        wait: '收藏中…',
        elsewhere: true,
        send: () => OrderConfigTools.addFavoriteHttp(this.api, row),
        done: '收藏成功!',
        then: () => emitEvent('favouriteAdded'),
      }),
  };

  override renderRow = (row: ProductRow) => (
    <CartRow
      row={row}
      typeName={this.params.type.name}
      columns={this.columns}
      isPicked={this.choice.has(row)}
      on={this.on}
    />
  );

  protected override renderFooter() {
    return (
      <>
        <BuyBar
          totals={this.totals()}
          buttons={[
            { text: '删除', onPress: this.deleteChosen },
            { text: '确认购买', onPress: this.buy },
          ]}
        >
          <CheckAll choice={this.choice} rows={this.list.rows} />
        </BuyBar>
        <BuyCountModal<ProductRow>
          ref={this.countModal}
          onOk={(row) => void this.changeNum(row, isWanted(row) ? Number(row.amount) : 1)}
        />
      </>
    );
  }
}
