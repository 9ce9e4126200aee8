import {
  AcceptBar,
  type OneKeyKind,
  type PendingAcceptDetailParams,
  type StockTypeSelection,
} from '@/stock/parts';
import { deliveryOf } from './bodies';
import { GroupList } from './GroupList';

/** Goods of one origin that wait for acceptance into the base general store. */
export class AcceptList extends GroupList {
  protected override getHeader() {
    const columns = super.getHeader();
    if (this.params.label !== 'local') return columns;
    return columns.map((column) =>
      column.field === 'income_expend_customer' ? { ...column, field: 'customer_name' } : column,
    );
  }

  protected override openDetail(group: PendingAcceptDetailParams) {
    this.push('BaseStoreSignDetails', {
      ...group,
      subUrls: { ...group.subUrls, oneClickAcceptanceUrl: this.list.reply?.check_url },
    });
  }

  protected override accept(data: object[]) {
    return this.doPostData(this.list.reply?.check_url, { data, pageType: 'list' }, '验收');
  }

  protected override oneKeyBody(_: OneKeyKind, data: object[], selection: StockTypeSelection) {
    return { data, ...deliveryOf(selection), pageType: 'list' };
  }

  protected override renderFooter() {
    if (!this.choice) return null;
    return (
      <AcceptBar
        choice={this.choice}
        rows={this.list.rows}
        kinds={[0]}
        onOneKey={this.toCheckOutSale}
        onAccept={this.checkSubmit}
      />
    );
  }
}
