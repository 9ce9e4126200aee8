import type { StockTypeClass } from '../types';

const kindsFrom = (first: number, ...names: string[]) =>
  names.map((typename, index) => ({ typename, intype: String(first + index), url: '' }));

const takeModes = ['上门自提', '送货上门'];

/** What is offered where the server's kinds of business are missing. */
export const fallbackTypes: StockTypeClass[] = [
  {
    classtype: '收支',
    follow: kindsFrom(
      1,
      '调拨收入',
      '送货收回',
      '暂存收入',
      '铺货收入',
      '其他收入',
      '调拨支出',
      '送货支出',
      '暂存支出',
      '铺货支出',
      '其他支出',
    ),
  },
  {
    classtype: '销售',
    follow: kindsFrom(11, '销售支出'),
    // No other ways of selling are known, and a sale has to name one.
    salesRelation: ['直销直卖', '半销半卖'].map((mode) => ({
      salesModel: mode,
      salesMethod: [{ methodName: mode, deliveryMethod: takeModes }],
    })),
  },
];
