import type { ConfiguredProduct, OrderHeader, ReceiptAddress } from '../records';

/** A line that is being ordered, with its settlement price in snake_case. */
export interface PricedLine extends ConfiguredProduct {
  /** The settlement price. */
  ywy_endprice?: string | number | null;
  component_price?: string | number | null;
  price_method?: string | null;
  uint_price?: number | string;
  /** Tie a line to an order that exists. */
  oeb01?: string;
  oeb03?: number | string;
}

/** Who handles the order, and for which department. It goes back to the service as it came. */
export interface HandlerRecord {
  deptName?: string;
  customerDept?: number | string;
  handler?: string;
}

/** The head of the order that is being confirmed. A new order has little more than its door type and base. */
export interface ConfirmHeader extends Partial<OrderHeader> {
  /** 0 = placed for a customer. */
  is_self?: number | string;
  customer_phone?: string;
  address_info?: ReceiptAddress | null;
  pre_payment_amount?: number | string;
  second_customer?: string;
  order_nature_remark?: string;
  is_tax?: number | string;
  handlerinfo?: OrderHeader['handlerinfo'] & { dept_name?: string; dept_id?: number | string };
  handlervos?: HandlerRecord | null;
}

/** An entry of one of the service's lists: its text stands under the name of the field. */
export interface SelOption {
  id?: number | string;
  /** A delivery type: "1" wants a settlement price for every line. */
  is_required?: number | string;
  /** An order category: "1" wants all of the project information. */
  is_project_required?: number | string;
  [field: string]: unknown;
}

/** A question about the project that the order is for. */
export interface ProjectInput {
  /** Its key in the project information. */
  class_label: string;
  class_name: string;
  /** "addr", "radio", or anything else for a text. */
  type?: string;
  data?: (string | { id: string; title: string })[] | null;
  is_required?: number | string;
  max_length?: number | string;
  placeholder?: string;
  keyboardType?: string;
}

/** Names of the service's lists. */
export type OptionList =
  | 'delivery_type'
  | 'delivery_way'
  | 'pre_payment_type'
  | 'order_catergery'
  | 'business_type'
  | 'ordernature'
  | 'order_used';

/** What the service offers for an order, and what it tells of it. */
export interface ConfirmOrderInfo {
  seloption?: { [List in OptionList]?: SelOption[] | null } & { second_customer?: string[] | null };
  handlerVos?: HandlerRecord[] | null;
  proInfoInputs?: ProjectInput[] | null;
  must_have_endprice?: number | string;
  customer_name?: string;
  total_amount?: number | string;
}
