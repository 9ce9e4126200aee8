/*
 * Lists goods page by page as product cards, with the storage location leading the columns.
 * `headerAll` repeats the short `header` and adds seven columns.
 */
import { columns, ProductCard } from '@/stock/parts';
import { colours } from '@/ui/colours';
import { ListScreen } from '@/ui/screen/ListScreen';

interface LocatedProduct {
  storage?: string | number;
}

const position = { title: '仓位', color: colours.link, style: { width: '100%' } } as const;
const header = columns('dealer', position, '部门', '门框', '底框材料', '表面方式');
const headerAll = [
  ...header,
  ...columns('dealer', '前板厚', '后板厚', '框厚', '门扇', '主锁', '包装方式', '订单类别'),
];

/** Where the goods of the stock lie. */
export class LocatedProducts extends ListScreen<LocatedProduct> {
  list = this.paged({
    // The page fields are spread last, so they win over the fixed filters.
    load: (page) => this.api.get('get_storage_url', { type: 1, havejiecun: 1, ...page }),
  });

  protected override listLook = () => ({ style: { marginTop: 10 } });

  /**
   * Goods without a storage figure show `数量: 0`.
   */
  override renderRow = (product: LocatedProduct) => (
    <ProductCard
      product={product}
      figure={`数量: ${product.storage ?? 0}`}
      header={header}
      headerAll={headerAll}
    />
  );
}
