import type { Values } from '@/base/net/address';
import { StockSumTable } from './StockSumTable';

/** The orders behind what lies in the bases for a customer. */
export class StockOrders extends StockSumTable {
  override title = '订单明细';

  protected override source(): [string, Values] {
    const { sales_dept, customer } = this.params.rowData ?? {};
    return ['inventoryorderurl', { sales_dept, customer }];
  }

  protected override tableLook() {
    return { ...super.tableLook(), hightLabel: [] };
  }
}
