import type { Urls } from '@/base/records';
import { getCurrentMonthFirst, today } from '@/base/tools/days';
import { PricedGoods, StockHead, type EffectiveType, type PricedGoodsParams } from '@/stock/parts';
import { keepsUnsent, losesGoods } from '@/ui/overlay/keepsUnsent';
import { PeriodBar } from '@/ui/PeriodBar';
import type { StorageKind } from './BaseStoreStorage';
import { StorageRow, type PriceEdits, type StoredGoods } from './StorageRow';

interface StorageListParams extends PricedGoodsParams {
  urls?: Urls;
  kind: StorageKind;
  effectiveType: EffectiveType;
}

interface StoragePage {
  list?: StoredGoods[];
  total?: number;
  /** How many pieces there are. */
  sum?: number | string;
}

/** One half of the figures. */
export class StorageList extends PricedGoods<StoredGoods, PriceEdits, StorageListParams> {
  protected override backend = 'stores' as const;
  private readonly kind = this.params.kind;

  list = this.paged({
    size: 20,
    query: () => ({
      searchKey: '',
      inStock: false,
      startDate: getCurrentMonthFirst(true),
      endDate: today(),
    }),
    load: ({ page, pagesize, searchKey, inStock, ...period }) =>
      this.api.get<StoragePage>(this.kind === 'income' ? 'getInOutDetailUrl' : 'getInitialBalanceUrl', {
        page,
        pageSize: pagesize,
        type: this.params.effectiveType,
        keyWord: searchKey,
        ...(this.kind === 'income' && period),
        ...(this.kind === 'kucun' && { isCalcTotal: !inStock }),
      }),
  });

  protected override identityOf({ product }: StoredGoods) {
    const { price, nextPrice, quantity, balance, ...others } = product ?? {};
    return others;
  }

  protected override edited(row: StoredGoods): StoredGoods {
    const prices = this.typed.editsOf(row);
    return prices ? { ...row, product: { ...row.product, ...prices } } : row;
  }

  protected override send(data: StoredGoods[]) {
    return this.api.post('saveInitialBalanceUrl', { data });
  }

  protected override backPressed() {
    return this.kind === 'qichu' && this.list.dataSize > 0 && keepsUnsent(this.ask, this.back, losesGoods);
  }

  protected override listLook = () => ({ style: { marginTop: this.kind === 'qichu' ? 10 : 0 } });

  protected override renderHeader() {
    const { query, reply } = this.list;
    if (this.kind === 'income') return <PeriodBar period={query} onPress={this.changeDate} />;
    if (this.kind === 'qichu') return null;
    return (
      <StockHead
        sum={reply?.sum}
        inStock={query.inStock}
        onChange={(inStock) => void this.list.filter({ inStock })}
      />
    );
  }

  override renderRow = (row: StoredGoods) => (
    <StorageRow goods={this.edited(row)} kind={this.kind} onEdit={(changes) => this.edit(row, changes)} />
  );

  protected override renderFooter() {
    return this.kind === 'qichu' ? super.renderFooter() : null;
  }
}
