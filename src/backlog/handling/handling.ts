import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { leadingNumber } from '@/kit/money';

type Text = string | number | null;

export interface SaleMode {
  id: string | number;
  name: string;
}

/** Whoever reviews new applications. The service gets the whole record back. */
export interface Approver {
  auditor?: string;
}

/** What the list opens with. */
export interface HandlingInitData {
  urls?: Urls;
  auditState?: { id: string | number; name: string }[] | null;
  /** Else the user reviews what the others apply for. */
  isApplicant?: boolean;
  approver?: Approver[] | null;
  /** Who handles the goods unless the user names somebody else. */
  handler?: string | null;
  saleMode?: SaleMode[] | null;
}

export interface HandlingApplicationRow {
  id: string | number;
  apply_state?: string;
  handling_reason?: string;
  apply_dept?: string;
  apply_by?: string;
  apply_time?: string;
  total_number?: Text;
  /** What the user may do with it; see `allows`. */
  allow_audit?: Text;
  allow_invalid?: Text;
  can_edit_fu_role?: Text | boolean;
  /** The role that he reviews it in. */
  role_name?: string;
  verify_id?: Text;
  /** The role that reviews it after him. */
  next_audit_roleid?: Text;
  next_audit_role?: string;
}

export const allows = (right: unknown) => isDataValid(right) && !['0', 'false'].includes(String(right));

/** On its detail, where each state has a colour of its own. */
const detailColours: Record<string, string> = { 待审核: '#15C6F1', 已通过: '#37D88A', 其他: '#FFA74A' };
export const detailColour = (state = '') => detailColours[state] ?? '#21E7B3';

/** An application without its products, as it goes from the form to the scans and back. */
export interface HandlingOtherInfo {
  customer: string;
  customerTel: string;
  clReason: string;
  approver?: Approver;
  saleMode: string | number;
  hander: string;
  remark: string;
}

/** A door of the backlog stock. */
export interface BacklogProduct {
  product_md5?: string;
  zhizaobm?: string;
  dangci?: string;
  huase?: string;
  kaixiang?: string;
  guige?: string;
  qita?: string;
  menshan?: string;
  kuanghou?: string;
  qianbanhou?: string;
  houbanhou?: string;
  biaomianyq?: string;
  menkuang?: string;
  zhusuo?: string;
  suoba?: string;
  selling_cost?: Text;
  now_price?: Text;
  sales_price?: Text;
  /** How many there are in stock; in an application, how many it has. */
  counts?: Text;
  number?: Text;
  /** How many of it the user picked by hand. */
  num?: number;
  /** Its barcodes, where it was scanned. */
  scan_list?: string[] | null;
}

export const isPriced = (price: unknown) => (leadingNumber(price) ?? 0) > 0;
