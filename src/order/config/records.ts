import type { ConfiguredProduct, OrderRouteTable } from '../records';

/** Records of the door configuration. Fields keep the server's names. */

/** One value that a class offers, or that is picked in it. */
export interface AttributeValue {
  attri_id?: string;
  attri_name: string;
  picture_url?: string;
  /** "Y" lets the user add a text of his own to a remark. */
  attri_extend?: string;
  /** That text. */
  inputText?: string;
  /** Values of the panel class: the thickness of its front and its back. */
  qmenbhd?: string;
  hmenbhd?: string;
  qmenbhd_id?: string;
  houbanh_id?: string;
  /** Picked once, but no longer offered. */
  inValid?: boolean;
}

/** An attribute class of a door type as the server describes it. */
export interface AttributeClass {
  class_id: string;
  class_name: string;
  /** Its key in a product. */
  order_column_name: string;
  /** The columns whose picks decide what it offers. */
  dependency_class?: string[];
  /** 1 = required, 0 = optional. */
  is_required?: number | string;
  /** Several values may be picked. */
  multil_check?: number | string | boolean | null;
  /** Not 0: a value may be typed. For the remark 0 means that it is put together from options. */
  is_input?: number | string | null;
  /** 1 = its values are pictures. */
  has_picture?: number | string | null;
}

/** The grade that the server derives from frame and panel. */
export type GradeRecord = Partial<AttributeValue>;

/** What one class offers. */
export interface ClassValues {
  data?: AttributeValue[] | null;
  total?: number | string;
}

export interface NextClassValues extends ClassValues {
  order_column_name: string;
  class_id?: string;
  /** Further values that are still offered, beyond the page in `data`. */
  youxiao?: AttributeValue[] | null;
}

/** The values of the class that was asked for, and of every class after it. */
export interface AttributeQueryReply extends ClassValues {
  youxiao?: AttributeValue[] | null;
  next_attri?: NextClassValues[] | null;
  dang_ci?: string;
  dang_ci_name?: string;
}

/** Which columns a door of type "M7" needs; the others don't apply to it. */
export interface RequireRule {
  order_type?: string[];
  menshan?: string[];
  door_style?: string[];
  require_column?: string[];
}

/** What the screens that configure a door were opened with. */
export interface ConfigParams {
  urls: OrderRouteTable;
  /** 1 = step by step. */
  isStep?: number;
  /** The product to change or to order again. */
  defaultData?: ConfiguredProduct;
  /** Takes that product as it is stored, without a word about values that are no longer offered. */
  setDefaultByEditData?: boolean;
}
