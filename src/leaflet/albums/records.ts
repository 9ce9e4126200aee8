import type { ProductRow } from '@/product/parts';
import type { Code } from '../kit/records';

/** A product on the user's list for the next album. */
export interface AlbumProductRow extends ProductRow {
  classify_name?: string;
}

/** Pages to turn, or one long picture. */
export type AlbumShareType = 'horizontal' | 'vertical';

/** The class under which an album is recommended. */
export interface RecommendClass {
  recommend_class_id?: Code;
  recommend_class_name: string;
}

/** Who finds a recommended album. */
export interface RecommendArea {
  recommend_area_name: string;
}

/** What can be chosen for a recommended album. */
export interface AlbumClasses {
  class_info?: RecommendClass[] | null;
  dept_info?: RecommendArea[] | null;
}

/** What an album is saved with, beside its products. */
export interface AlbumShareInput {
  share_type: AlbumShareType;
  remark: string;
  addr_province: string;
  addr_city: string;
  addr_county: string;
  addr_detail: string;
  share_man: string;
  link_phone: string;
  /** 1 recommends it, 2 doesn't. */
  is_recommend: 1 | 2;
  bgm_url: string;
  bgm_name: string;
  class_info?: RecommendClass;
  dept_info?: RecommendArea;
}

/** Where the receiver finds an album, and the picture beside its link. */
export interface AlbumShareUrls {
  turnPages?: string;
  longPic?: string;
  topPic?: string;
}

/** A saved album. */
export interface SharedAlbumRow {
  id: Code;
  product_num?: Code;
  create_time?: string;
  remark?: string;
  /** 1: it is recommended. */
  is_recommend?: Code;
  recommend_class_name?: string;
  /** Of the class. */
  icon_url?: string;
  link_phone?: string;
  jobnum?: string;
}
