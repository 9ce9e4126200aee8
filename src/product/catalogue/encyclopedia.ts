import { backends, type Backend } from '@/base/backends';
import { settings } from '@/base/settings';

/** The product service lets everybody in. */
export const encyclopedia: Backend = { ...backends.platform, token: 'none' };

/** Where the catalogue lies when nobody names another place: as a web page, and as data. */
export const productCataloguePageAddress = `${settings.productServiceUrl}/proprice`;
export const productCatalogueAddress = `${settings.productServiceUrl}/index.php/Api/ProductEncy/getAccess`;

/** A type of products, or a label: the list takes all its fields for what to search for. */
export interface Kind {
  name: string;
  [field: string]: unknown;
}

export interface EncyclopediaProduct {
  productname: string;
  pic?: string;
  detail_url: string;
  /** Model of the door. */
  menleixh?: string;
  /** Thickness of its frame. */
  menkuanghd?: string;
  /** Finish of its surface. */
  biaomianfs?: string;
}

export interface EncyclopediaCatalogue {
  type?: Kind[];
  search_url: string;
  condition_url: string;
  hotlabel?: Kind[];
  /** In the order of the types. */
  typedata?: { product_list?: EncyclopediaProduct[]; carousel?: { pic?: string }[] }[];
}

/** "门类型号：F1；门框厚度：70；": what is known of it. */
export const introOf = (facts: [label: string, value?: string | null][]) =>
  facts.map(([label, value]) => (value ? `${label}：${value}；` : '')).join('');

export const productIntro = ({ menleixh, menkuanghd, biaomianfs }: EncyclopediaProduct) =>
  introOf([
    ['门类型号', menleixh],
    ['门框厚度', menkuanghd],
    ['表面方式', biaomianfs],
  ]);
