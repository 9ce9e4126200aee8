import { StyleSheet, Text, View } from 'react-native';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { ProductCard } from '@/stock/parts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { gapHeader, gapHeaderAll } from '../products/columns';
import { StockOnly } from '../products/StockOnly';

interface DemandGap {
  product_md5?: string;
  quantity?: string | number;
}

interface DemandGapParams {
  /** "1" valid, "2" invalid. */
  type: '1' | '2';
}

/** The gaps that count, or those that do not. */
export class DemandGapPage extends ListScreen<DemandGap, DemandGapParams> {
  protected override backend = 'stores' as const;
  protected override searchWait = '搜索中...';
  private readonly isValid = this.params.type === '1';

  list = this.paged({
    size: 20,
    query: { searchKey: '', inStock: false },
    load: ({ searchKey, inStock, ...page }) =>
      this.api.post('getinventorygaps', {
        ...page,
        searchKey,
        haveBalance: inStock ? 1 : 0,
        type: this.params.type,
      }),
  });

  protected override opened() {
    this.listen('refreshPageDataList', () => void this.list.reloadShown());
  }

  private move = ({ product_md5: productMD5 }: DemandGap) =>
    this.run({
      check: () => !isDataValid(productMD5) && '无产品信息，无法变更！',
      wait: '提交中',
      send: () => this.api.post('changeinventorytype', { data: { productMD5, type: this.isValid ? 2 : 1 } }),
      done: '修改成功',
      then: () => emitEvent('refreshPageDataList'),
    });

  protected override renderHeader() {
    return (
      <View style={styles.head}>
        <Text style={text.body}>
          总数：<Text style={styles.count}>{this.list.count}</Text>
        </Text>
        <StockOnly
          isOn={this.list.query.inStock}
          onChange={(inStock) => void this.list.filter({ inStock })}
        />
      </View>
    );
  }

  /** One that has moved away leaves nothing unfolded behind. */
  protected override listLook = () => ({
    keyExtractor: ({ product_md5 }: DemandGap, index: number) => product_md5 || String(index),
  });

  override renderRow = (gap: DemandGap) => (
    <ProductCard
      product={gap}
      figure={`数量:${gap.quantity ?? 0}`}
      header={gapHeader}
      headerAll={gapHeaderAll}
      buttons={
        <Touch onPress={() => void this.move(gap)} style={styles.move}>
          <IconFont name="xuankuang" size={16} color={colours.faint} />
          <Text style={text.label}>{this.isValid ? '无效数据' : '有效数据'}</Text>
        </Touch>
      }
    />
  );
}

const styles = StyleSheet.create({
  head: { ...basestyle.item_space_between_row, paddingHorizontal: 12 },
  count: { color: colours.link },
  move: { ...basestyle.horizontal, gap: 6, minHeight: 40 },
});
