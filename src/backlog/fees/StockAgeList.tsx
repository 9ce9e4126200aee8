import { StyleSheet, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { formatProInfoTitle, ProductCard } from '@/stock/parts';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { FilterRow } from '@/ui/FilterRow';
import { Tick } from '@/ui/marks/Tick';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { backlog } from '../calls';
import { feeColumns } from '../columns';
import { AgeLine } from './AgeLine';
import type { JiyaFeeProduct } from './fees';
import type { ProductChoice } from './ProductChoice';

const all = '全部';

interface StockAgeReply {
  subitem?: JiyaFeeProduct[];
  total?: number | string;
  month?: string[] | null;
}

interface StockAgeParams {
  choice: ProductChoice;
  finish(): void;
}

/** What has been in stock for long. */
export class StockAgeList extends ListScreen<JiyaFeeProduct, StockAgeParams> {
  protected override backend = backlog;

  list = this.paged<{ searchKey: string; month: string }, StockAgeReply>({
    query: { searchKey: '', month: all },
    load: ({ searchKey: searchkey, month, ...page }) =>
      this.api.get('productList', { searchkey, month: month === all ? '' : month, ...page }),
    rows: ({ subitem }) => subitem,
  });

  private chooseCodes = (product: JiyaFeeProduct) => {
    const { choice } = this.params;
    this.push('jiyaSelCode', {
      title: formatProInfoTitle(product),
      codeList: listOf(product.procoelist),
      selCodes: choice.codesOf(product),
      // Who looks at the barcodes of a product without taking any has not chosen it.
      reBack: (codes) => (codes.length || choice.has(product)) && choice.choose(product, codes),
    });
  };

  protected override renderHeader() {
    const { list } = this;
    return (
      <FilterRow
        list={list}
        options={[all, ...listOf(list.reply?.month)]}
        field="month"
        placeholder="搜索关键字..."
      />
    );
  }

  override renderRow = (product: JiyaFeeProduct) => {
    const { choice } = this.params;
    const isOn = choice.has(product);
    const { num, isSelAll } = choice.edited(product);
    const toggle = () => (isOn ? choice.drop(product) : choice.choose(product, listOf(product.procoelist)));
    return (
      <Touch holdsButtons role="checkbox" aria-checked={isOn} onPress={toggle}>
        <ProductCard
          {...feeColumns}
          product={product}
          mark={<Tick isOn={isOn} color={isSelAll ? undefined : colours.orange} />}
          figure={isOn ? `数量：${num}` : undefined}
          above={<AgeLine {...product} />}
          below={(isOpen) =>
            isOpen && (
              <View style={styles.codes}>
                <RowButton text="查看全部条码 >" onPress={() => this.chooseCodes(product)} />
              </View>
            )
          }
        />
      </Touch>
    );
  };

  protected override renderFooter() {
    return <CusBottomButton text="确定" onPress={this.params.finish} />;
  }
}

const styles = StyleSheet.create({ codes: { flexDirection: 'row', paddingVertical: 8 } });
