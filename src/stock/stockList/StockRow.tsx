import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import type { StockProduct } from '../cache/product';
import { columns, hardware, pattern } from '../product/columns';
import { DepartmentLine } from '../product/DepartmentLine';
import { ProductCard } from '../product/ProductCard';

export interface StockRowData extends StockProduct {
  /** How many there are. */
  storage?: string | number;
  /** For how long. */
  ruku_str?: string;
  /** The price of this month, and that of the forwarders. */
  benyuedj?: string | number;
  yunguan_price?: string | number;
}

const wide = { width: '100%' } as const;

const build = columns(
  'dealer',
  { title: '门框', style: wide },
  ...pattern,
  '底框材料',
  '前板厚',
  '后板厚',
  '门框材料',
  { title: '门扇开孔', label: 'door_leaf_opening' },
  '顺序器',
  '闭门器',
  { title: '特殊要求', style: wide },
  '框厚',
);

const fittings = columns('dealer', '铰链', '窗花', '表面方式', '表面要求', ...hardware, '订单类别');

const leaf = columns('dealer', '门扇');
const other = columns('dealer', { title: '其它', style: wide });
const stockAge: AttrColumn = { title: '库龄时间', label: 'ruku_str', style: wide };
const workOrder: AttrColumn = { title: '工单号', label: 'gongdanhao', color: colours.link, style: wide };
const monthPrice: AttrColumn = { title: '本月单价', label: 'benyuedj', color: colours.link };
const forwarderPrice: AttrColumn = { title: '运管单价', label: 'yunguan_price', color: colours.link };

/** Columns that only show for a product that has a value there. */
const ifAny = (product: object, ...optional: AttrColumn[]) =>
  optional.filter(({ label }) => isDataValid((product as Record<string, unknown>)[label!]));

interface StockRowProps {
  product: StockRowData;
  /** It stands in the list of price differences. */
  isDifference: boolean;
}

/** A product of the stock, or one whose transfer prices differ. */
export const StockRow = ({ product, isDifference }: StockRowProps) => (
  <ProductCard
    foldsByTap
    product={product}
    figureColor="#348CFF"
    figure={isDifference ? undefined : `数量: ${product.storage ?? 0}`}
    above={<DepartmentLine product={product} />}
    {...(isDifference
      ? {
          header: [...ifAny(product, workOrder), ...build, ...leaf, monthPrice, forwarderPrice],
          headerAll: [
            ...ifAny(product, workOrder),
            ...build,
            ...leaf,
            ...fittings,
            ...other,
            monthPrice,
            ...ifAny(product, forwarderPrice),
          ],
        }
      : {
          header: [stockAge, ...build, monthPrice],
          headerAll: [stockAge, ...build, ...leaf, ...fittings, monthPrice, ...ifAny(product, ...other)],
        })}
  />
);
