import type { StockField } from './productFields';

export interface SaleField extends StockField {
  /** It is typed on a numeric keyboard. */
  isAmount?: true;
  /** What a submission sends for goods without a value. The others are not stated for each of the goods. */
  posted?: '0' | '';
}

const salePrice = { dealer: 'sale_price', baseStore: 'salePrice', isAmount: true, posted: '0' } as const;
const storageIncome = {
  dealer: 'allot_fee',
  baseStore: 'storageIncome',
  isAmount: true,
  posted: '0',
} as const;
const openingPrice = { dealer: 'qc_price', baseStore: 'costPrice', isAmount: true, posted: '0' } as const;

/** What goods are sold for, and how, by the captions that the screens use. */
export const saleFields = {
  销售价: salePrice,
  销售价格: salePrice,
  销售单价: salePrice,
  仓储价: storageIncome,
  仓储收入: storageIncome,
  期初价: openingPrice,
  期初价格: openingPrice,
  成本单价: openingPrice,
  欠费额: { dealer: 'owe_fee', baseStore: 'amountOwed', isAmount: true },
  计价方式: { dealer: 'pricing_method', baseStore: 'pricingMethod', posted: '' },
  销售总价: { dealer: 'total_sales_price', baseStore: 'totalSalesPrice', isAmount: true, posted: '0' },
  单樘面积: { dealer: 'single_frame_area', baseStore: 'singleFrameArea', posted: '' },
  半品比例: {
    dealer: 'half_product_comparison',
    baseStore: 'halfProductComparison',
    isAmount: true,
    posted: '',
  },
  计提返利: { dealer: 'accrued_rebate', baseStore: 'accruedRebate', isAmount: true, posted: '' },
  计提税金: { dealer: 'accrued_taxes', baseStore: 'accruedTaxes', isAmount: true, posted: '' },
  计提销售奖金: {
    dealer: 'accrued_sales_bonus',
    baseStore: 'accruedSalesBonus',
    isAmount: true,
    posted: '0',
  },
  计提运费: { dealer: 'accrued_freight', baseStore: 'accruedFreight', isAmount: true, posted: '0' },
  计提安装费: { dealer: 'accrued_install_fee', baseStore: 'accruedIinstallFee', isAmount: true, posted: '0' },
  发货地: { dealer: 'shipping_location', baseStore: 'shippingLocation', posted: '' },
  到货地: { dealer: 'arrived_location', baseStore: 'arrivedLocation', posted: '' },
  仓位: { dealer: 'position_code', baseStore: 'positionCode' },
  提货方式: { dealer: 'deliver_method', baseStore: 'deliverMethod' },
  客户: { dealer: 'customer_name', baseStore: 'customerName' },
  经手人: { dealer: 'handled_by', baseStore: 'handledBy' },
  销售方式: { dealer: 'is_invoice', baseStore: 'salesMethod' },
  备注: { dealer: 'finance_remark', baseStore: 'financeRemark' },
} as const satisfies Record<string, SaleField>;

export type SaleCaption = keyof typeof saleFields;

/** Captions that stand together wherever a sale is shown or edited. */
export const pricing: SaleCaption[] = [
  '计价方式',
  '销售总价',
  '单樘面积',
  '半品比例',
  '计提返利',
  '计提税金',
  '计提销售奖金',
  '计提运费',
  '计提安装费',
];
export const places: SaleCaption[] = ['发货地', '到货地'];

type PostedField = { [Name in keyof typeof saleFields]: (typeof saleFields)[Name] }[keyof typeof saleFields];

/** What is posted for each of the goods, by field of the stock service, with what stands for a missing value. */
export const postedSaleFields = Object.fromEntries(
  Object.values<SaleField>(saleFields).flatMap(({ dealer, posted }) =>
    posted === undefined ? [] : [[dealer!, posted]],
  ),
) as Record<Extract<PostedField, { posted: string }>['dealer'], '0' | ''>;
