import { pending, success } from '@/base/outcome';
import { shareRuns } from '@/kit/shareRuns';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { ListScreen } from '@/ui/screen/ListScreen';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { BarcodeLines } from '../BarcodeLines';
import { FailedCodes } from '../FailedCodes';
import { MatchedCard, matchedLine } from '../MatchedCard';
import type { MatchedProduct } from './PrefixCache';
import type { PrefixProducts } from './PrefixProducts';

interface Kind<Product extends object> {
  products: PrefixProducts<Product>;
}

class MatchedList<Product extends object> extends ListScreen<MatchedProduct<Product>, Kind<Product>> {
  list = this.paged({ load: () => pending(() => this.params.products.cache.matched()) });

  protected override opened() {
    this.endsWith(this.params.products.cache.subscribe(shareRuns(() => this.list.reload())));
  }

  protected override listLook = () => ({ style: { marginTop: 10 } });

  override renderRow = ({ product, extra, codes }: MatchedProduct<Product>) => {
    const { titleOf, headerAll, renderHead, withExtra } = this.params.products;
    return (
      <MatchedCard title={titleOf(product)} count={codes.length}>
        {(isOpen) =>
          isOpen ? (
            <>
              {renderHead?.(product)}
              <ProductAttr
                header={headerAll}
                rowData={withExtra?.(product, extra) ?? product}
                numberOfLines={2}
              />
              <BarcodeLines barcodes={codes} renderLine={matchedLine} />
            </>
          ) : (
            matchedLine(codes[0]!)
          )
        }
      </MatchedCard>
    );
  };
}

class FailedList extends FailedCodes<Kind<any>> {
  protected override async read() {
    const { products, issuccess } = this.params;
    const found = await products.cache.failed(issuccess);
    return found.ok ? success(found.data.flatMap(({ codes }) => codes)) : found;
  }

  protected override enter(code: string) {
    return this.params.products.cache.enter(code, this.endpoints);
  }
}

/**
 * What became of the scans of one kind of product. A module says which:
 *
 *     export class FeeScanRecords extends PrefixScanRecords {
 *       protected override products = feeProducts;
 *     }
 */
export abstract class PrefixScanRecords<Params extends object = {}> extends Screen<Params> {
  override title = '扫描详情';

  protected abstract products: PrefixProducts<any>;

  protected override renderContent() {
    const { products } = this;
    return (
      <TabPages
        locked
        pages={[
          { title: '匹配成功', render: () => this.renderPart(MatchedList, { products }) },
          { title: '匹配失败', render: () => this.renderPart(FailedList, { products, issuccess: 0 }) },
          { title: '查询失败', render: () => this.renderPart(FailedList, { products, issuccess: -1 }) },
        ]}
      />
    );
  }
}
