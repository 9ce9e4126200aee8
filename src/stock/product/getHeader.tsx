/*
 * Puts together the columns of a product list from blocks of captions, chosen by page type.
 * getHeader joins a head, the build and the prices into the short list, and adds the fittings and
 * finance to the full one. columns() then turns captions into keys of the chosen name family.
 */
import type { AttrColumn } from '@/ui/ProductAttrViews';
import { columns, frame, hardware, type Caption } from './columns';
import type { KeyFamily } from './productFields';
import { places, pricing } from './saleFields';
import { GradeTag, SplitButton } from './tags';

type Columns = (Caption | AttrColumn)[];

const wide = { width: '100%' } as const;

const grade: AttrColumn = { title: '档次', render: (value) => <GradeTag grade={value} /> };

/**
 * Spread into whichever column carries the split button: 门框 when loading, 库龄时间 in a balance.
 */
const splits: Partial<AttrColumn> = {
  style: wide,
  renderOther: ({ rowData, onSplitNum }) => {
    // The two name families spell the key differently. An empty array counts as not split.
    const split = rowData.quantitySplit ?? rowData.quantity_split;
    return (
      <SplitButton isSplit={Array.isArray(split) && split.length > 0} onPress={() => onSplitNum?.(rowData)} />
    );
  },
};

const build: Columns = ['规格', ...frame, '表面方式', '门框材料', '门扇开孔'];

/** What stands above the build of a door, where it is being loaded or accepted. */
const loading = (department: Caption): Columns => [
  department,
  '装车时间',
  { title: '门框', ...splits },
  '花色',
  { title: '开向', style: { flex: 1 } },
  grade,
];

const product: Columns = [
  { title: '制造部门', isflex: true },
  { title: '门框', style: { width: '75%' } },
  grade,
  '花色',
  '开向',
];

const balance: Columns = [
  {
    title: '制造部门',
    style: wide,
    renderOther: ({ rowData }) => <GradeTag grade={rowData.grade} />,
  },
  { title: '库龄时间', ...splits },
  { title: '门框', style: wide },
  '花色',
  { title: '开向', style: { flex: 1 } },
];

/**
 * Only the full list has these.
 */
const more: Columns = ['门扇', '铰链', '窗花', '表面要求', ...hardware, '其它', '订单类别'];

const prices: Columns = ['销售价', '仓储价', '期初价格'];

const sale: Columns = [
  // Some servers misspell it.
  { title: '销售单价', format: (price, { salePprice }) => String(salePprice ?? price) },
  '仓储收入',
  '欠费额',
  '成本单价',
  '提货方式',
  '客户',
  '经手人',
  '销售方式',
];

const finance: Columns = [...pricing, ...places, '备注'];

const heads: Record<string, Columns> = { proInfo: product, operate: product, jiecunAccept: balance };
/**
 * An entry counts even when empty: proInfo gets no prices, whereas a type that is absent here gets
 * the usual three.
 */
const priced: Record<string, Columns> = {
  proInfo: [],
  direct: sale,
  jyb: ['仓储中心\n发货单号', ...prices],
};

/**
 * The columns in which a kind of page shows its products: a short list and the full one. Types without lists of their
 * own, "zb" among them, share one.
 */
export function getHeader(type: string, withoutFinance = false, family: KeyFamily = 'baseStore') {
  const head = [...(heads[type] ?? loading(family === 'dealer' ? '部门' : '制造部门')), ...build];
  const ofSale = priced[type] ?? prices;
  // 业务性质 has no baseStore name, so its column would lack a key there.
  const business: Columns = family === 'dealer' ? ['业务性质'] : [];
  // jiecunAccept keeps its finance columns even if withoutFinance is set, and proInfo never has
  // them. For "operate" in baseStore names the flag cuts the full list from 42 to 30.
  const hasFinance = type === 'jiecunAccept' || (type !== 'proInfo' && !withoutFinance);
  return {
    header: columns(family, ...head, ...ofSale, ...(priced[type] ? [] : business)),
    headerAll: columns(family, ...head, ...more, ...ofSale, ...business, ...(hasFinance ? finance : [])),
  };
}
