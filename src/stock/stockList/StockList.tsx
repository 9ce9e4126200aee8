import { isDataValid } from '@/base/isDataValid';
import { ListScreen } from '@/ui/screen/ListScreen';
import { StockHead } from './StockHead';
import { StockRow, type StockRowData } from './StockRow';

export interface StockListParams {
  isDifference: boolean;
  /** 1 valid goods or a quick comparison, 0 invalid goods or a complete one. */
  type: 1 | 0;
  /** How much there is, until the server tells. */
  storageSum?: string | number;
}

interface StockPage {
  list?: StockRowData[];
  total?: number;
  sum?: string | number;
}

/** One half of the stock, or of the price differences. */
export class StockList extends ListScreen<StockRowData, StockListParams> {
  protected override searchWait = '加载中...';
  private readonly isDifference = this.params.isDifference;
  private sum = this.params.storageSum;

  list = this.paged({
    size: this.isDifference ? 100 : 10,
    query: { searchKey: '', inStock: false },
    load: ({ page, pagesize, searchKey, inStock }) =>
      this.isDifference
        ? this.api.get<StockPage>('get_price_difference', {
            fast: this.params.type,
            page,
            pagesize,
            searchString: searchKey,
          })
        : this.api.get<StockPage>('get_storage_url', {
            type: this.params.type,
            page,
            pagesize,
            havejiecun: inStock ? 1 : '',
            string: searchKey,
          }),
    onFirstFailure: 'keep',
  });

  protected override opened() {
    this.list.subscribe(() => {
      const sum = this.list.reply?.sum;
      if (isDataValid(sum)) this.sum = sum;
    });
  }

  override renderRow = (product: StockRowData) => (
    <StockRow product={product} isDifference={this.isDifference} />
  );

  protected override renderHeader() {
    if (this.isDifference) return null;
    const { inStock } = this.list.query;
    return (
      <StockHead
        sum={this.sum}
        inStock={inStock}
        onChange={(chosen) => void this.list.filter({ inStock: chosen })}
      />
    );
  }

  protected override listLook = () => ({ style: { marginTop: this.isDifference ? 10 : 0 } });
}
