import type { AttrColumn } from '@/ui/ProductAttrViews';
import { columns, frame, hardware, pattern } from '../product/columns';
import { GradeTag } from '../product/tags';

/** Columns that only these records have, by their captions. */
const own = (fields: Record<string, string>): AttrColumn[] =>
  Object.entries(fields).map(([title, label]) => ({ title, label }));

const product = columns(
  'baseStore',
  { title: '制造部门', isflex: true },
  { title: '门框', style: { width: '75%' } },
  { title: '档次', render: (grade) => <GradeTag grade={grade} /> },
  ...pattern,
  ...frame,
  '门扇',
);

const fittings = columns(
  'baseStore',
  { title: '门类别', label: 'doorCategory' },
  '铰链',
  '表面方式',
  '表面要求',
  '窗花',
  ...hardware,
  { title: '其他', label: 'other' },
);

const project: AttrColumn[] = [
  { title: '工程项目名称', label: 'projectName' },
  { title: '商品简称', label: 'productAbbreviation', defaultValue: '-' },
  { title: '订单类别', label: 'orderCategory' },
];

const saleMoney = own({
  销售单价: 'unitPrice',
  仓储收入: 'warehousingRevenue',
  销售成本: 'costOfSales',
  经手人: 'handler',
});

const sale = [
  ...own({
    经营部: 'deptName',
    客户级别: 'customerLevel',
    '省(直辖市)': 'province',
    '地(市)': 'city',
    '县(市)': 'county',
    乡镇: 'township',
    电话: 'customerPhone',
  }),
  ...project,
  ...own({
    销售模式: 'salesModel',
    销售方式: 'whetherToBill',
    成本单价: 'costPrice',
    销量收入: 'salesRevenue',
    毛利: 'grossProfit',
    毛利率: 'grossProfitMargin',
    综合毛利: 'consolidatedGrossProfit',
    综合毛利率: 'comprehensiveGrossProfitMargin',
    欠费额: 'arrearsAmount',
    提货方式: 'shoppingIdeas',
    经手人: 'handler',
    发货地: 'placeOfShipment',
    到货地: 'placeOfDelivery',
    创建时间: 'createTime',
  }),
  { title: '数据ID', label: 'id', isflex: true },
];

const incomeMoney = own({ 单价: 'unitPrice', 金额: 'amount' });

const income = [
  ...own({ 收支明细: 'inoutDetail', 收支模式: 'inoutMode' }),
  ...project,
  ...own({ 创建时间: 'createTime' }),
  { title: '配送方式', label: 'deliveryMethod', defaultValue: '-', isflex: true },
];

/** What a card shows of a sale, and of goods that came or went otherwise: at first, and all of it. */
export const SaleInfoHeader = [...product, ...saleMoney];
export const SaleInfoHeaderAll = [...product, ...fittings, ...sale, ...saleMoney];
export const IncomeHeader = [...product, ...incomeMoney];
export const IncomeHeaderAll = [...product, ...fittings, ...income, ...incomeMoney];
