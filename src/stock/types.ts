import type { Urls } from '@/base/records';
import type { Choice } from '@/kit/Choice';

/** What the stock screens hand each other. Fields keep the server's names. */

/** 1 valid goods, 0 invalid ones: two halves of the stock, which no list and no submission mixes. */
export type EffectiveType = 0 | 1;

/** The half that a selection works on. */
export const effectiveTypeOf = (selection?: Pick<StockTypeSelection, 'effectiveType'>): EffectiveType =>
  String(selection?.effectiveType) === '0' ? 0 : 1;

/** A kind of business, such as "调拨收入". */
export interface StockTypeKind {
  typename: string;
  /** Compared as text: it comes as a number too. */
  intype: string | number;
  url?: string;
}

export interface SalesRelation {
  salesModel: string;
  salesMethod?: { methodName: string; deliveryMethod?: string[] }[];
}

export interface DeliveryMethod {
  method_name: string;
  delivery_type?: string[];
  delivery_detail?: string[];
  /** "1": the planned route stays. */
  route_plan_must?: string | number;
  /** The kinds of business that need a vehicle. */
  car_number_must?: (string | number)[];
}

/** A class of business with its kinds. It offers only what has a list here. */
export interface StockTypeClass {
  /** "收支", "销售" or "盘点". */
  classtype: string;
  follow?: StockTypeKind[];
  salesRelation?: SalesRelation[];
  deliveryMethod?: DeliveryMethod[];
  income_expenditure_mode?: string[];
  /** Of "是" (a new trip), "否" (one of the history) and "无". */
  car_number_add?: string[];
  urgency?: string[];
  routePlan?: { planRoute: string }[];
  scrapExpensesDrop?: string[];
  group_type?: string[];
  pricing_method?: string[];
}

/**
 * The kind of business that goods are booked under, with its counterpart, sale, delivery and vehicle. It keeps what its
 * opener put into it, and nearly all of it is sent.
 */
export interface StockTypeSelection {
  /** The place of its class in the list. */
  classId?: number | '';
  classType?: string;
  typeName?: string;
  oper_type?: string | number;
  effectiveType?: number | string;
  /** 1 a customer, 2 a department, 3 anything else. */
  customer_type?: number | string;
  customer_id?: string | number;
  customer_name?: string;
  customer_tel?: string;
  dept_id?: string | number;
  customer_remark?: string;
  incomeExpendCustomer?: string;
  handle_income?: string;
  sales_mode?: string | null;
  is_invoice?: string | null;
  deliver_method?: string | null;
  owe_fee?: string;
  handled_by?: string | null;
  income_expenditure_mode?: string | null;
  planNumber?: string;
  delivery_mode?: string | null;
  delivery_type?: string | null;
  delivery_detail?: string | null;
  route_plan?: string | null;
  urgency?: string | null;
  car_number_add?: string;
  vehicle?: string | null;
  car_number?: string | number | null;
  driver?: string;
  position_code?: string;
  [field: string]: unknown;
}

/** The whole rows behind a selection's vehicle, route and shipping plan, which travel with it (`tempObjData`). */
export type ChosenRows = { [field in 'vehicle' | 'route_plan' | 'planNumber']?: object | null };

export const isSale = ({ typeName, classType }: StockTypeSelection) =>
  `${typeName} ${classType}`.includes('销售');
export const isPandian = ({ typeName }: StockTypeSelection) => String(typeName).includes('盘点');

/** The data of the stock menu, which it hands on as `mainData`. */
export interface StockMainData {
  subitem?: StockTypeClass[];
  suburl?: Urls;
  nickname?: string;
  dept_name?: string;
}

/** What the stock menu gives to every screen that it opens. */
export interface StockPageParams {
  /** The endpoint table of the stock. Behind the menu of the base general store `urls` has that store's own besides. */
  searchUrls?: Urls;
  /** The id of the entry. */
  pageLabel?: string;
  deptName?: string;
  pricingMethods?: string[];
  /** Goods were booked: the menu shows its newest record. */
  refreshTraceCallBack?(): void;
}

/** What it gives besides where the entry says `transmitMain`. */
export interface StockMainParams extends StockPageParams {
  mainData?: StockMainData;
  typeData?: StockTypeClass[];
  /** The address of `mainData`. */
  seltypeurl?: string;
}

/** What `getTypeData` brings. */
export interface StockTypeData {
  suburl?: Urls;
  listdata?: StockTypeClass[];
  /** What a screen begins with. */
  typedata?: StockTypeSelection;
  nickname?: string;
  pricingMethods?: string[];
  /** What the one-key actions begin with; missing where the class is not offered. */
  inOutTypeData?: StockTypeSelection;
  saleOutTypeData?: StockTypeSelection;
  /** -1 with `msg` in place of all this: it could not be loaded. */
  code?: -1;
  msg?: string;
}

/** The business type chooser, as its hosts hold it. */
export interface TypeChooser {
  showType(
    list: StockTypeClass[] | undefined,
    selected?: StockTypeSelection,
    searchUrls?: Urls,
    /** In place of the host's `onSelected`. */
    callback?: SelectionCallback | null,
    tempObjData?: ChosenRows,
    /** The host was opened for a shipping plan. */
    isFromCenterOpen?: string | boolean,
    /** An empty list offers nothing, in place of the usual kinds. */
    emptyMeansNone?: boolean,
  ): void;
  close(): void;
  isOpen(): boolean;
}

export type SelectionCallback = (selection: StockTypeSelection, tempObjData: ChosenRows) => void;

/** Kinds of the one-key actions: 0 takes goods out of the stock, 1 sells them. */
export type OneKeyKind = 0 | 1;
/**
 * `showType` of the screens with one-key actions: the chosen selection goes to `followUp`, which tells whether goods were
 * booked under it. `picks` are the goods; `preset` is what they know themselves.
 */
export type ShowType = (
  kind: OneKeyKind,
  followUp: (selection: StockTypeSelection) => Promise<boolean>,
  picks: Choice<any, any>,
  preset?: StockTypeSelection,
) => void;

/** A customer, a department or another counterpart that the user picked. */
export interface CustomerPick {
  customerName: string;
  customerId?: string | number;
  /** 1 a customer, 2 a department, 3 a free text. */
  customerType: 1 | 2 | 3;
  customerTel?: string;
  dept_id?: string | number;
}

/** The same under the names of a selection. */
export interface CustomerPickRecord {
  customer_name: string;
  customer_id?: string | number;
  customer_type: 1 | 2 | 3;
  customer_tel?: string;
  dept_id?: string | number;
}

export type SelectCallback = (pick: CustomerPick, row: CustomerPickRecord) => void;

/** The price editor, as its hosts hold it. It edits a copy of the row, which only "确定" hands back. */
export interface PriceEditor {
  open<Row extends object>(
    rowData: Row,
    /** Options by field. */
    selectData: Record<string, string[]> | undefined,
    callback: (edited: Row) => void,
    disableEditQichuPrice?: boolean,
  ): void;
  close(): void;
}

/** How a submission differs from its shipping plan. */
export interface PlanDifference {
  /** 1 or "1": it does. */
  isDiff?: string | number;
  numDiffData?: { productName?: string; num?: string | number; real_num?: string | number }[];
  /** What the plan has and the goods lack, and the other way round. */
  delData?: string[];
  newData?: string[];
}

/** One load of a vehicle, for one shipping plan. */
export interface TrainRecord {
  id?: string | number;
  train_number?: string | number;
  plate_number?: string;
  shift_schedule?: string | number;
  plan_number?: string;
  create_time?: string;
  /** "直发" or "库房". */
  send_mode?: string;
  /** The kind of business. */
  operate_id?: string | number;
  operate_name?: string;
  dept?: string | number;
  dept_name?: string;
  customer_name?: string;
  delivery_mode?: string;
  delivery_type?: string;
  delivery_detail?: string;
  route_plan?: string;
  urgency?: string;
  group_type?: string;
  /** How many pieces are on it. */
  train_amount?: string | number;
  /** 2 or "2": loaded completely. */
  state?: string | number;
  /** 1 or "1": it may be edited. */
  isedit?: string | number;
  detail_url?: string;
}

/** A vehicle on one day, with its loads. */
export interface TrainPlateGroup {
  plate_number?: string;
  shift_schedule?: string | number;
  plate_amount?: string | number;
  /** "yyyy-MM-dd" */
  create_date?: string;
  trainlist?: TrainRecord[];
}

/** A headquarters truck that is loaded or unloaded. With an `operate_id` the scan screens work for it. */
export interface HQtrunkData extends TrainRecord {
  unload?: boolean;
  /** The endpoint table of the list that it comes from. */
  subUrls?: Urls;
  /** Whose transfer prices count, in the base general store. */
  region?: string;
}

/** A product without a barcode, chosen by hand, as it is posted. */
export interface ManualEntryRow {
  /** A whole number. */
  amount: string | number;
  /** The two halves of its title. */
  dangci?: string;
  qita?: string;
  /** Of parts, which are priced when they are sent: what their prices hold for, and what was there before the user typed. */
  pricedFor?: string;
  found?: Record<string, unknown>;
  [field: string]: unknown;
}

/** What came of a scan submission. */
export interface SubmissionReply {
  /** How many barcodes were refused. */
  errnum?: number | string;
  errtype1?: unknown[];
  errtype0?: unknown[];
}

export interface CustomerRecord {
  id?: string | number;
  name?: string;
  phone?: string;
  wechat_number?: string;
  addr_province?: string;
  addr_city?: string;
  addr_country?: string;
  addr_detail?: string;
  level?: string;
  customer_subdivide?: string | null;
}

/**
 * Where accepted goods come from: straight to the department, from headquarters, from another department; or the balance
 * that customers still have here.
 */
export type AcceptPage = 'direct' | 'zb' | 'jyb' | 'jiecunAccept';

/** A trip or a transfer that waits for acceptance. */
export interface PendingAcceptGroup {
  detail_url?: string;
  invoice_number?: string;
  source_dept_name?: string;
  source_dept_id?: string | number;
  customer_id?: string | number;
  customer_name?: string;
  income_expend_customer?: string;
  total_amount?: string | number;
  unchecked_amount?: string | number;
  create_date?: string;
  subitem?: PendingAcceptGroup[];
  [field: string]: unknown;
}

/** One submission of an operation record. */
export interface OperaSubitem {
  /** 0 marks invalid goods. */
  type?: number | string;
  dept_name?: string;
  user_name?: string;
  create_time?: string;
  total_true?: number | string;
  total_error?: number | string;
  detail_url: string;
}
