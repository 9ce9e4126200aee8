import { createRef } from 'react';
import { basestyle } from '@/ui/basestyle';
import { OrderConfigTools } from '../../config/OrderConfigTools';
import type { ProductRow } from '../../records';
import { CartFloatButton } from '../../views/CartFloatButton';
import { aboveBuyBar, BuyBar } from '../BuyBar';
import { BuyCountModal } from '../BuyCountModal';
import { CartItemDetailModal } from '../CartItemDetailModal';
import { ProductPage, shownColumns } from '../ProductPage';
import { RecommendRow } from './RecommendRow';

/** What the order system recommends of one door type at one base. */
export class RecommendPage extends ProductPage {
  protected override endpoint = 'product_getRecommend';
  private readonly columns = shownColumns(this.params);
  private readonly detail = createRef<CartItemDetailModal>();
  private readonly classes = this.loads(() =>
    OrderConfigTools.getConfigClass(this.params.urls, this.params.type.door_type, 2),
  );

  private showDetail = async (row: ProductRow) => {
    if (!this.classes.data) await this.busy.until(this.classes.reload(), '');
    const { data = [] } = this.classes;
    if (data.length) this.detail.current?.showModal(row, this.params.type.name, data);
  };

  private buyOne = (row: ProductRow) => this.goSelfHelpOrder(row, { fromPage: 'shopCart' });
  /** The remark was made for another order. */
  private add = (row: ProductRow) => void this.addShopCart(row, { ...row, remark: '' });

  private readonly on = {
    count: this.wish,
    askCount: (row: ProductRow) => this.countModal.current?.show(row),
    open: this.showDetail,
    order: this.buyOne,
    add: this.add,
  };

  private takeCount = (row: ProductRow) => this.wish(row, row.amount ?? 0);

  override renderRow = (row: ProductRow) => (
    <RecommendRow row={row} typeName={this.params.type.name} columns={this.columns} on={this.on} />
  );

  protected override listLook() {
    return { footerStyle: basestyle.underFloating };
  }

  protected override renderFooter() {
    return (
      <>
        <BuyBar totals={this.totals()} buttons={[{ text: '下单', onPress: () => this.doBuy() }]} />
        <CartFloatButton butViewStyle={aboveBuyBar} onPress={() => this.push('shopCart', {})} />
        <BuyCountModal<ProductRow> ref={this.countModal} onOk={this.takeCount} />
        <CartItemDetailModal ref={this.detail} change={this.takeCount} buyOne={this.buyOne} add={this.add} />
      </>
    );
  }
}
