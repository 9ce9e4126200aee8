import { useEffect } from 'react';
import { BarcodeLines, MatchedCard, matchedLine } from '@/scan';
import { colours } from '@/ui/colours';
import { useRowState } from '@/ui/list/rowState';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { parseProductContent, type StockProduct } from '../cache/product';
import { columns, frame, hardware, pattern } from '../product/columns';
import { DepartmentLine } from '../product/DepartmentLine';
import { formatProInfoTitle } from '../product/formatProInfoTitle';
import { getHeader } from '../product/getHeader';
import { GradeTag } from '../product/tags';
import { CachedList } from './CachedList';

interface MatchedProduct {
  scan: string;
  countent: unknown;
  typekey: string;
  num: number;
}

const dealerColumns = columns(
  'dealer',
  ...pattern,
  '门框',
  ...frame,
  '门扇',
  '铰链',
  '窗花',
  '表面方式',
  '表面要求',
  ...hardware,
  '门框材料',
  '门扇开孔',
  '其它',
  '订单类别',
);

/** The products of the scanned barcodes. */
export class ScanSuccessList extends CachedList<MatchedProduct> {
  protected override read = () => this.cache.getHistoryLocalDataSuccess(this.params.effectiveType);

  protected override listLook = () => ({ style: { marginTop: 10 } });

  private barcodesOf = async ({ typekey }: MatchedProduct) => {
    const rows = await this.cache.queryHistoryScanByTypekey(typekey, this.params.effectiveType);
    return rows.map(({ scan }) => scan);
  };

  private renderAttributes(product: StockProduct) {
    if (this.cache.isBaseStore)
      return <ProductAttr header={getHeader('operate', true).headerAll} rowData={product} />;
    const allocation = product.diaopojia ?? product.tiaobojia;
    return (
      <>
        <DepartmentLine product={product} label="部门:" />
        <ProductAttr header={dealerColumns} rowData={product} />
        {allocation !== undefined && (
          <ProductAttr
            header={[
              { title: '仓储收入', label: 'allocation' },
              { title: '单价', label: 'danjia' },
            ]}
            rowData={{ allocation, danjia: product.danjia }}
            valueColor={colours.warning}
          />
        )}
      </>
    );
  }

  override renderRow = (row: MatchedProduct, index: number) => {
    const product = parseProductContent(row.countent) ?? {};
    return (
      <MatchedCard title={`${index + 1}.${formatProInfoTitle(product)}`} count={row.num} more="展开">
        {(isOpen) =>
          isOpen ? (
            <>
              {this.renderAttributes(product)}
              <AllBarcodes of={row} load={this.barcodesOf} />
            </>
          ) : (
            <>
              <GradeTag grade={this.cache.isBaseStore ? product.grade : product.dangci} />
              {matchedLine(row.scan)}
            </>
          )
        }
      </MatchedCard>
    );
  };
}

interface AllBarcodesProps {
  of: MatchedProduct;
  load(product: MatchedProduct): Promise<string[]>;
}

/** Reads the barcodes of a product when its card is first opened. */
function AllBarcodes({ of: product, load }: AllBarcodesProps) {
  const [barcodes, setBarcodes] = useRowState<string[]>('barcodes', [product.scan]);
  useEffect(() => {
    if (barcodes.length !== product.num) void load(product).then(setBarcodes);
    // The card is drawn anew with everything that changes.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return <BarcodeLines barcodes={barcodes} renderLine={matchedLine} />;
}
