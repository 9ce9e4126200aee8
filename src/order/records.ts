import type { FileRef, Urls } from '@/base/records';

/** Records of the order system that several of its screens read. Fields keep the server's names. */

/** Who looks at the order system: its own staff ("in"), or a dealer ("out"). */
export type Role = 'in' | 'out';

/** A column of a door's attributes: its title, and the field that holds it. */
export interface AttributeColumn {
  title: string;
  label: string;
  /** Dealers see it above the others. */
  showTop?: boolean | number;
  [field: string]: unknown;
}

/** The order system's endpoint table, with what it tells beside the addresses. */
export type OrderRouteTable = Urls & {
  /** 1 = the user belongs to the order desk. */
  is_kefu?: number | string;
  service_phone?: string;
  /** Columns of a product in the cart and of an order line, by door type in lower case. */
  shop_car_detail?: Record<string, AttributeColumn[]>;
  detail?: Record<string, AttributeColumn[]>;
  /** Web pages for the orders of a list, by the state of that list. */
  bottomMenus?: Record<string, OrderH5Menu[]>;
};

/** Called by a screen with 1 after it changed orders. */
export type ReBack = (result?: number) => void;

/** What nearly every order screen is opened with. */
export interface OrderParams {
  urls: OrderRouteTable;
  roleType?: Role;
}

export interface DoorTypeEntry {
  /** Its code, such as "M7". */
  door_type: string;
  name: string;
  /** The production bases that make it. */
  companys?: { basecompany: string }[];
  /** 1 = regular orders only, 2 = special orders only. */
  hidespecial?: number | string;
}

/** 1 = a regular order, 2 = a special one. */
export type ConfigMode = 1 | 2;

/** A configured door: its attributes by column name, with quantity and remark. */
export interface ConfiguredProduct {
  amount?: number | string;
  remark?: string | null;
  config_mode?: ConfigMode | string;
  huase?: string;
  guige?: string;
  guige_id?: string;
  drawing_path?: FileRef | '';
  [column: string]: unknown;
}

/** A configured door in the cart, among the recommended ones or among the favourites. */
export interface ProductRow extends ConfiguredProduct {
  id: string | number;
  collect_name?: string;
  /** Money as text, or "待定" while there is no price. Favourites hold it as `oeb13`. */
  uint_price?: string;
  oeb13?: string;
}

/** What every order row carries, and the screens that act on an order read. */
export interface OrderKey {
  /** The order's number. */
  oea01: string;
  [field: string]: unknown;
}

/** An order of the lists by status. */
export interface OrderRow extends OrderKey {
  customer_name?: string;
  /** Ordered, started, finished, loaded and left over. */
  oea0012?: number | string;
  lot_total?: number | string;
  instoreTotal?: number | string;
  outstore_total?: number | string;
  jiecun?: number | string;
  /** "是" when the materials are there. */
  isSatisfy?: string;
  /** Its lines can be picked for the modules of the bottom bar. */
  enableSelOrder?: number | boolean;
  orderstatecode?: number | string;
  state_code?: number | string;
  orderstatusColor?: string;
}

/** An order that waits for the user's confirmation or audit. */
export interface PendingOrder extends OrderKey {
  addtime?: string;
  pinglei?: string;
  oea0012?: number | string;
  total_amount?: number | string;
}

/** The head of an order. */
export interface OrderHeader extends OrderKey {
  door_type?: string;
  door_type_name?: string;
  base?: string;
  pay_date?: string;
  projectinfo?: Record<string, unknown>;
  handlerinfo?: { handler?: string; mobile_phone?: string };
}

/** Where an order is delivered to. */
export interface ReceiptAddress {
  id?: number | string;
  /** Its id in the head of an order. */
  delivery_address_id?: number | string;
  linkman?: string;
  telphone?: string;
  province?: string;
  city?: string;
  county?: string;
  street?: string;
  detail?: string;
  /** The whole address. */
  address_detail?: string;
}

/** One line of an order. */
export interface OrderLine extends ConfiguredProduct {
  oeb03: number | string;
  /** Its work order; empty until it is in production. */
  oeb_lot?: string;
  /** "1" = the materials are there, "2" = nothing to tell. */
  material_condition?: number | string;
  /** 1 = it waits for an audit. */
  check?: number | string;
}

/** A web page of the order system, reached from the bottom bar. */
export interface OrderH5Menu {
  title: string;
  icon?: string;
  /** Acts on the orders that are picked. */
  addUrl?: string;
  /** Shown without a pick. */
  listUrl?: string;
}
