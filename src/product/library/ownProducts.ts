import { backends, type Backend } from '@/base/backends';

/** What users add to the library for themselves: products of their own, suggestions. */
export const ownProducts: Backend = { ...backends.platform, wrapsBody: true };

export interface OwnProductAttribute {
  attribute: string;
  param: string;
}

/** A product that a user has added for himself. */
export interface CustomProductRecord {
  product?: {
    product_name?: string;
    price?: number | string;
    product_remark?: string;
    /** The first is the cover. */
    piclist?: string[];
  };
  attribue?: OwnProductAttribute[];
}

/** The row of the list that leads to it. */
export interface OwnProductRow {
  id?: number | string;
}
