import { cheackInteger } from '@/base/tools/checks';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { money } from '@/kit/money';

/** What was done on a site, as somebody there has entered it. */
export interface ConsJournalRecord {
  id?: string;
  project_xh: string;
  /** The number as it should read, where `project_xh` has a special character. */
  amend_project_xh?: string;
  project_code: string;
  /** The department. */
  keshi: string;
  project_name: string;
  contract_totalnum: string;
  product_dalei?: string;
  product_fenlei?: string;
  process: string;
  /** "height*width" in millimetres. */
  guige?: string;
  shigong_type?: string;
  shigong_num: string;
  shigong_area?: string;
  abnormal_remark: string;
  createman: string;
  /** The user may change and delete it. */
  modify?: unknown;
  /** The user may audit it. */
  check?: unknown;
}

export interface JournalParams {
  urls?: Urls;
}

export interface Named {
  name: string;
}

export interface Category extends Named {
  subitem?: Named[] | null;
}

/** What a record can say. */
export interface JournalOptions {
  createman?: string;
  productGx?: Named[] | null;
  productCategory?: Category[] | null;
  constructionClassfy?: Named[] | null;
}

export const classesOf = (categories: Category[] | null | undefined, name: unknown) =>
  listOf(listOf(categories).find((category) => category.name === name)?.subitem);

/** Nothing is built yet, or no longer: there is no product to name. */
export const isWithoutProduct = (process: string) => ['下单', '验收'].includes(process);

const specials = new Set(" !#$&'()*,./:;<=>?@[]^`{|}~·—‘“”…、。《》【】！（），：；？￥");
export const hasSpecialCharacter = (text: string) => [...text].some((character) => specials.has(character));

export const isSize = (size = '') => /^[1-9]\d{2,3}\*[1-9]\d{2,3}$/.test(size);

const sizedClasses = ['整体公区防火门', '分离公区防火门', '防火窗', '卷帘门'];
export const needsSize = ({ process, product_fenlei = '' }: ConsJournalRecord) =>
  !isWithoutProduct(process) && sizedClasses.includes(product_fenlei);

/** That much a day must be explained. */
export const needsRemark = ({ process, shigong_num }: ConsJournalRecord) =>
  Boolean(process) && Number(shigong_num) > (['安装门体', '灌浆'].includes(process) ? 200 : 500);

/** In square metres, of one door: how many there are does not count. */
export function areaOf(size = '', quantity = 0) {
  if (!isSize(size) || !cheackInteger(quantity)) return '0';
  const [height, width] = size.split('*').map(Number);
  return money((height! * width!) / 1_000_000);
}
