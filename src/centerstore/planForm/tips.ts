import { isDataValid } from '@/base/isDataValid';
import { getAsyncStorage, ownKey, setStorage } from '@/base/storage/store';
import type { CenterStorageProductRow, PlanTipItem } from '../records';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user: when he saw the tips last, in milliseconds. */
    centerStorageTipsTime: string;
  }
}

export const usualTips: PlanTipItem[] = [
  { title: '公司车配送', text: '仅供中转需求时选择' },
  { title: '自提', text: '客户自驾、自行安排网约货车、指定货运部等上门提货，不下划费用' },
  { title: '网约货车', text: '默认公司安排网约货车发货，下划费用' },
];

/** Whether the user has yet to see the tips of today. Asking counts as seeing them. */
export async function isFirstToday() {
  const key = await ownKey('centerStorageTipsTime');
  const last = Number((await getAsyncStorage(key)) ?? NaN);
  const isNew = !(last >= new Date().setHours(0, 0, 0, 0));
  if (isNew) await setStorage(key, String(Date.now()));
  return isNew;
}

/** Whom to ask before the customised stock of other departments is shipped. */
export function customisedStockTips(
  products: CenterStorageProductRow[],
  ...own: (string | undefined)[]
): PlanTipItem[] {
  const owners = products
    .filter(({ order_dept_name }) => isDataValid(order_dept_name) && !own.includes(order_dept_name))
    .map(({ order_dept_name, sales_man }) => `${order_dept_name}-${sales_man ?? ''}`);
  if (!owners.length) return [];
  return [
    { title: '您所选择的产品为客户定制库存', text: '请与业务经手人联系并取得授权发货' },
    { title: '定制库存产品经手人为：', text: [...new Set(owners)].join('\n'), lineHeight: 18 },
  ];
}
