import { backends, type Backend } from '@/base/backends';
import { failure, pending, type Outcome } from '@/base/outcome';
import type { Api } from '@/kit/Api';

/** What users add to the library for themselves: products of their own, suggestions. */
export const ownProducts: Backend = { ...backends.platform, wrapsBody: true };

export interface OwnProductAttribute {
  attribute: string;
  param: string;
}

/** A product that a user has added for himself. */
export interface CustomProductRecord {
  product: {
    product_name?: string;
    price?: number | string;
    product_remark?: string;
    /** The first is the cover. */
    piclist?: string[];
  };
  attribue?: OwnProductAttribute[] | null;
}

/** The row of the list that leads to it. */
export interface OwnProductRow {
  id?: number | string;
}

/** Without its product a record has failed: an empty form would be saved over what is stored. */
export const loadOwnProduct = (api: Api, { id }: OwnProductRow) =>
  pending(async () => {
    const reply = await api.get<Partial<CustomProductRecord> | null>('getCustomizeProductDetail', { id });
    return reply.ok && !reply.data?.product ? failure('暂无数据') : (reply as Outcome<CustomProductRecord>);
  });
