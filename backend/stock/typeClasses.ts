import type { StockTypeClass } from '../../src/stock/types.ts';

const kinds = (...names: [typename: string, intype: string][]) =>
  names.map(([typename, intype]) => ({ typename, intype, url: '' }));

const deliveryMethod = [
  {
    method_name: '配送车',
    delivery_type: ['整车', '拼车'],
    delivery_detail: ['送货上门', '送至网点'],
    route_plan_must: '1',
    car_number_must: ['6', '7'],
  },
  { method_name: '自提车', delivery_type: ['客户自提'], delivery_detail: [], car_number_must: [] },
  { method_name: '无', delivery_type: [], delivery_detail: [], car_number_must: [] },
];

const urgency = ['一般', '加急', '特急'];
const group_type = ['一组', '二组'];

/** The kinds of business that goods are booked under, as the stock menu has them. */
export const typeClasses: StockTypeClass[] = [
  {
    classtype: '收支',
    follow: kinds(
      ['调拨收入', '1'],
      ['送货收回', '2'],
      ['暂存收入', '3'],
      ['铺货收入', '4'],
      ['其他收入', '5'],
      ['调拨支出', '6'],
      ['送货支出', '7'],
      ['暂存支出', '8'],
      ['铺货支出', '9'],
      ['其他支出', '10'],
      ['报废支出', '12'],
    ),
    deliveryMethod,
    income_expenditure_mode: ['正常收支', '退换货'],
    car_number_add: ['是', '否', '无'],
    urgency,
    group_type,
    scrapExpensesDrop: ['运输损坏', '库存老化', '客户退货报废'],
  },
  {
    classtype: '销售',
    follow: kinds(['销售支出', '11']),
    salesRelation: [
      {
        salesModel: '直销直卖',
        salesMethod: [
          { methodName: '现款销售', deliveryMethod: ['上门自提', '送货上门'] },
          { methodName: '开票销售', deliveryMethod: ['送货上门'] },
        ],
      },
      {
        salesModel: '半销半卖',
        salesMethod: [{ methodName: '代销', deliveryMethod: ['上门自提', '送货上门'] }],
      },
    ],
    pricing_method: ['樘', '平方'],
    urgency,
    group_type,
  },
  { classtype: '盘点', follow: kinds(['库存盘点', '13']) },
];

const toHump = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(toHump);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [
      name.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase()),
      toHump(inner),
    ]),
  );
};

/** The same as the loader of the scan screens gets them. */
export const subItem = typeClasses.map(({ classtype, ...fields }) => ({
  classType: classtype,
  ...(toHump(fields) as object),
}));
