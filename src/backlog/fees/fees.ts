import type { Urls } from '@/base/records';

type Text = string | number | null;

/** What the list opens with. */
export interface FeeEntry {
  urls?: Urls;
  /** 0 for who reviews what the others apply for. */
  isApplicant?: number | string;
}

/** An application to clear aged stock, as the list has it. */
export interface JiyaFeeApplication {
  batchno?: string;
  state?: Text;
  stataname?: string;
  /** "1" for new products, which cost nothing. */
  applytype?: Text;
  title?: string;
  jxcdeptname?: string;
  createuser?: string;
  createtime?: string;
  num?: Text;
  unfinshnum?: Text;
  price?: Text;
  check_result?: string | null;
}

/** The same application on its own, where some fields have other names. */
export interface FeeInfo {
  statename?: string;
  applytype?: Text;
  title?: string;
  jxcdeptname?: string;
  createuser?: string;
  createtime?: string;
  endtime?: string;
  num?: Text;
  unfinish_num?: Text;
  agefee?: Text;
  isSaleout?: Text;
  repre_content?: string;
  repre_add_user?: string;
  repre_add_time?: string;
  repre_check_user?: string;
  repre_check_time?: string;
}

export interface FeeDetail {
  commoninfo?: FeeInfo | null;
  subitem?: JiyaFeeProduct[] | null;
}

export interface FeeBarcode {
  code: string;
}

/** An aged product, with those of its barcodes that are applied for. */
export interface JiyaFeeProduct {
  /** Tells products of the stock-age table apart: the same door can be there with several ages. */
  pro_age_md5?: string;
  product_md5?: string;
  qc_price?: Text;
  num?: Text;
  counts?: Text;
  age?: string;
  intime?: string;
  dangci?: string;
  huase?: string;
  kaixiang?: string;
  guige?: string;
  qita?: string;
  /** All that are in stock. */
  procoelist?: FeeBarcode[] | null;
  selCodes?: FeeBarcode[] | null;
  /** Those are all of them. */
  isSelAll?: boolean;
}

export const exemption = '新产品豁免';
export const isExempt = ({ applytype }: { applytype?: Text }) => String(applytype) === '1';
