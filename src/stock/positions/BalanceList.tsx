import { ListScreen } from '@/ui/screen/ListScreen';
import type { StockProduct } from '../cache/product';
import { ProductCard } from '../product/ProductCard';
import { header, headerAll } from './ConstTools';
import { NavSubTitleBar } from './NavSubTitleBar';
import type { StoragePosition } from './PositionCard';

export interface BalanceListParams {
  rowData?: StoragePosition;
}

interface BalanceProduct extends StockProduct {
  jiecun?: string | number;
}

/** What lies on a storage position. */
export class BalanceList extends ListScreen<BalanceProduct, BalanceListParams> {
  override title = '结存明细';
  list = this.paged({
    load: (page) => this.api.get('getBalanceList', { storeId: this.params.rowData?.storeId, ...page }),
  });

  protected override renderNavBar() {
    return <NavSubTitleBar title={this.title} rowData={this.params.rowData} onLeftButtonPress={this.leave} />;
  }

  protected override listLook = () => ({ style: { marginTop: 10 } });

  override renderRow = (product: BalanceProduct) => (
    <ProductCard
      product={product}
      figure={`结存量:${product.jiecun ?? 0}`}
      header={header}
      headerAll={headerAll}
    />
  );
}
