import type { FileRef, Urls } from '@/base/records';
import type { PlanDifference } from '@/stock/parts';

/** What the screens of the central store hand each other. Fields keep the server's names. */

type Id = string | number;
type Maybe<T> = T | null | undefined;

/** A base, which is a storehouse, or an office. */
export interface StoreDept {
  deptid?: Id;
  dname?: string;
}

/** An office that the user works for, with the bases that ship to it. */
export interface OwnOfficeEntry {
  office_id?: Id;
  office_name?: string;
  store_houses?: StoreDept[] | null;
}

export interface PlanStatus {
  value: Id;
  label: string;
}

export interface PlanTipItem {
  title: string;
  text: string;
  lineHeight?: number;
}

export interface CenterStoreUser {
  name?: string;
  phone?: string;
  /** 1: his department sells. */
  is_sale_department?: Id;
}

/** What the index knows, and all screens behind it are given. */
export interface CenterStoreSetup {
  /** "office" for a sales office, "base" for a base, or anything else. */
  usertype?: string;
  baseData?: { url?: Urls; base?: StoreDept[]; office?: StoreDept[] };
  /** Lies over `url` of `baseData`. */
  commonUrls?: Urls;
  delivery?: string[];
  statuData?: PlanStatus[];
  urgency?: string[];
  userInfo?: CenterStoreUser;
  tipsTextArr?: PlanTipItem[];
  /** The user's own office. */
  office_id?: Id;
  dept_name?: string;
}

/** What the plan list is opened with, and hands on to the screens behind it. */
export interface PlanListParams extends Omit<CenterStoreSetup, 'baseData' | 'commonUrls'> {
  urls?: Urls;
  /** The bases of the user's own office. */
  base?: StoreDept[];
  /** The offices by which a base narrows the plans. */
  offices?: StoreDept[];
  searchKey?: string;
  /** The base to begin with. */
  deptId?: Id;
}

/** An uploaded file with its address, or the address alone. */
export type PlanFile = string | (Partial<FileRef> & { uri?: string });

/** What becomes of a fitting of a door before it is shipped. */
export interface AccessoryChangeEntry {
  /** The kind of fitting. */
  type?: string;
  /** "标配", "无配" or "改配". */
  changeType?: string;
  /** Of the new one. */
  name?: string;
  [field: string]: unknown;
}

export interface SettlementPrices {
  price_method?: string;
  square_price?: Id;
  accessory_price?: Id;
  sales_price?: Id;
  component_price?: Id;
  is_include_tax?: string;
  is_freight?: string;
  is_accessories?: string;
  price_remark?: string;
}

export type DeliveryType = '库房备货' | '发货至客户';

/** A product of the central store, in its stock or on a plan. */
export interface CenterStorageProductRow extends SettlementPrices {
  product_md5: string;
  /** In stock. */
  jiecun?: Maybe<Id>;
  supplyAmount?: Maybe<Id>;
  /** How many are to be shipped. */
  check_num?: Maybe<Id>;
  sale_price?: Maybe<Id>;
  delivery_type?: DeliveryType;
  /** Only a door has an order. */
  order_db?: string;
  product_type?: string;
  handled_by?: string;
  sales_man?: string;
  /** Whose customised stock it is. */
  order_dept_name?: string;
  special_requirement?: string;
  qita?: string;
  menkuang?: string;
  dangci?: string;
  changeData?: AccessoryChangeEntry[] | null;
  [attribute: string]: unknown;
}

export interface PlanProgress {
  status?: Id;
  title?: string;
  time?: string;
}

export interface PlanLogEntry {
  item?: string;
  /** Texts, or JSON lists of what became of the fittings. */
  oldvalue?: unknown;
  newvalue?: unknown;
  log_byname?: string;
  log_time?: string;
}

export interface CenterDemandPlan {
  id: Id;
  planno?: string;
  /** 2 deleted, 3 cancelled, 4 audited. */
  state?: Id;
  /** "1" passed, "0" not passed. */
  checked_state?: Maybe<Id>;
  checked_reason?: Maybe<string>;
  office_id?: Id;
  office_name?: string;
  customer_name?: string;
  customer_phone?: string;
  urgency?: string;
  delivery_mode?: string;
  files?: PlanFile[] | null;
  attachments?: PlanFile[] | null;
  difference?: PlanDifference | null;
  product?: CenterStorageProductRow[] | null;
  create_byname?: string;
  create_phone?: string;
  total_num?: Id;
  remark?: string;
  receiver?: string;
  receiver_phone?: string;
  /** Province, city, area and town, joined by "-". */
  delivery_address?: string;
  address_detail?: string;
  freight_department?: string;
  freight_mobile?: string;
  hide_customer_flag?: Id;
  /** 1: it goes to another department first. */
  isTransit?: Id;
  transit_dept?: string;
  transit_dept_id?: Id;
  transitDeptPhone?: string;
  plate_number?: string;
  /** The detail has these two. */
  progress?: PlanProgress[] | null;
  log?: PlanLogEntry[] | null;
}

/** A customer as the plan form takes him over. */
export interface CenterStorageCustomer {
  customerName?: string | null;
  telephone?: string;
  province?: string;
  city?: string;
  county?: string;
  addressDetail?: string;
  receiver?: string;
}

declare module '@/base/events' {
  interface AppEvents {
    /** A demand plan has changed. */
    refreshCenterStorageList: void;
    /** A product was moved between the valid and the invalid demand gaps. */
    refreshPageDataList: void;
  }
}
