import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { Api, tokenInQuery } from '@/kit/Api';
import type { ScanLookupError } from '@/scan';
import type { EffectiveType, StockTypeSelection } from '../types';
import type { Store } from '../store';
import { getProMd5, type StockProduct } from './product';

/** What a lookup brought: the product, or why there is none. */
export type Lookup = { product: StockProduct; errcode?: undefined } | ScanLookupError;

/** Lookups go on when their screen has been left. */
const api = new Api();

const noKey: Lookup = { errcode: 0, msg: '查无产品md5' };

/** What the prices of a lookup depend on besides its barcode, in one text. */
export const conditionsOf = (store: Store, { sales_mode, dept_id }: StockTypeSelection, region?: string) =>
  [sales_mode, ...(store === 'basestore' ? [dept_id, region] : [])].map((value) => value ?? '').join('|');

/** Asks the service of a store for the product of a barcode. */
export async function searchFromServer(
  store: Store,
  address: string,
  barcode: string,
  effectiveType: EffectiveType,
  { sales_mode, dept_id }: StockTypeSelection,
  region?: string,
): Promise<Lookup> {
  if (!isTokenLogin(await readMainToken())) return { errcode: -2 };
  // The endpoint table could not be fetched.
  if (!address) return { errcode: -1, msg: '网络请求失败' };
  const query =
    store === 'basestore'
      ? { barcode, effectiveType, salesMode: sales_mode, deptId: dept_id, region }
      : { procode: barcode, type: effectiveType, sales_model: sales_mode };
  const reply = await api.get<any>(address, query, tokenInQuery);
  if (!reply.ok) return { errcode: -1, msg: reply.text };

  if (store === 'basestore') {
    const { product, regionPrice } = reply.data ?? {};
    if (!product) return { errcode: 0, msg: '查无产品' };
    if (!product.productMd5) return noKey;
    return { product: { ...product, regionPrice, gongdanh: product.workOrderNo } };
  }
  const [product] = [reply.data ?? []].flat();
  if (!product) return { errcode: 0, msg: reply.message || '未查询到条码商品' };
  // Without a key it would stand in no list and go out with no submission.
  return getProMd5(product) ? { product } : noKey;
}
