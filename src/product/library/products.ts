import type { Api } from '@/kit/Api';

/** A product in the lists of the library. */
export interface ProductRow {
  productid: number | string;
  productname?: string;
  picurl?: string;
  is_new?: boolean;
  /** 1: it is among those that sell best. */
  is_hit_product?: number | string;
  /** The user has put it on his list for the next album. */
  is_pick_share?: boolean;
}

/** What the server tells of the list for the next album, and what was done to it. */
export interface AlbumChange {
  /** How many products are on it. */
  count?: number | string;
  handelType?: 'add' | 'cancel';
}

/**
 * How the detail of a product and the album maker tell the screen below of changes: "changeSel" for one product,
 * "refreshData" for several, nothing where the user follows a product or no longer does.
 */
export type ProductCallback = (kind?: 'changeSel' | 'refreshData', info?: AlbumChange) => void;

/** Puts a product on the user's list for the next album, or takes it off. */
export const pickForAlbum = (api: Api, product_id: number | string, handelType: 'add' | 'cancel') =>
  api.post<AlbumChange | null>('addOrCancelToTempShare', { data: { product_id } }, { path: { handelType } });
