import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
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
      <View style={styles.head}>
        <Text style={styles.sum}>总数:{this.sum}</Text>
        <Touch
          role="switch"
          aria-checked={inStock}
          onPress={() => void this.list.filter({ inStock: !inStock })}
          style={styles.filter}
        >
          <IconFont
            name={inStock ? 'check-circle' : 'xuankuang'}
            size={Size(14)}
            color={inStock ? colours.blue : colours.faint}
          />
          <Text style={[text.value, { color: inStock ? colours.blue : colours.label }]}>
            只查看有库存的数据
          </Text>
        </Touch>
      </View>
    );
  }

  protected override listLook = () => ({ style: { marginTop: this.isDifference ? 10 : 0 } });
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 12,
  },
  sum: text.heading,
  filter: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
});
