import type { ConfiguredProduct, HandlerRecord, ReceiptAddress, SelOption } from '@/order/parts';

/** Records of the project orders that several of their screens read. Fields keep the server's names. */

/** A column of a door's attributes: its title, and the field that holds it. */
export interface OrderHeaderColumn {
  field: string;
  headerName: string;
}

/** A line of the contract that still waits for orders. */
export interface ProjectContractLine {
  id?: number | string;
  /** The product model, by which its prefab order is known. */
  productXh?: string;
  /** Of its prefab order: 0 = not entered, 1 = not through its reviews, else ready. */
  yzorderstate?: number | string;
  yzordercode?: string;
  /** How the door opens. */
  kqfs?: string;
  /** How many may still be ordered. */
  num?: number | string;
  /** Height*width in millimetres. */
  guige?: string;
  contractType?: string;
}

/** An order as the back office has prepared it for a line of the contract, with the door's attributes. */
export interface PrefabOrderRecord extends ConfiguredProduct {
  id?: number | string;
  productXh?: string;
  cpxh?: string;
  door_type?: string;
  doortype_name?: string;
  base?: string;
}

/** The prefab order of a line, and the attributes to show of it. */
export interface PrefabOrderReply {
  info?: PrefabOrderRecord | null;
  header?: OrderHeaderColumn[] | null;
}

/** A door that is being ordered, or was. */
export interface ProjectOrderLine extends ConfiguredProduct {
  door_type?: string;
  base?: string;
  /** The project. */
  progect_id?: number | string;
  /** How many may still be ordered, those of this line apart. */
  maxProductNum?: number | string;
  oea01?: string;
  order_catergery?: string;
  yzordercode?: string;
}

/** The order as a whole. One that exists holds its terms as well. */
export interface ProjectOrderHead {
  oea01?: string;
  door_type?: string;
  door_type_name?: string;
  base?: string;
  floorName?: string;
  pjName?: string;
  contract_type?: string;
  contractid?: number | string;
  yzordercode?: string;
  state_code?: number | string;
  address_info?: ReceiptAddress | null;
  pay_date?: string;
  order_nature_remark?: string;
  handlerVos?: HandlerRecord | null;
  delivery_way?: string;
  delivery_type?: SelOption | null;
  order_nature?: string;
  business_type?: string;
  order_used?: string;
  order_catergery?: string;
  /** 1 = the user may change it, or delete it. */
  modify_flag?: number | string;
  delete_flag?: number | string;
  [field: string]: unknown;
}
