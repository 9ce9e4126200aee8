import type { AppEvents } from '@/base/events';
import type { Urls } from '@/base/records';

/**
 * The records that the screens of shipping hand to each other, and what each screen is opened with. Fields keep the
 * server's names. It writes its numbers as numbers or as texts, and its codes likewise.
 */

type Figure = number | string | null;

/** An item of a drop-down: its text, and the code that is sent. */
export interface DropOption {
  label: string;
  value: string | number;
}

/** What `ShipPlanTools.getJidiDropData` brings: production bases, kinds of fittings, and what fittings are for. */
export interface BaseDropData {
  product_base?: DropOption[] | null;
  fitting_type?: DropOption[] | null;
  fitting_used?: DropOption[] | null;
}

/** A column of the attributes of a line, as the lists send them. */
export interface HeaderEntry {
  headerName?: string;
  /** Empty for what is worked out here: "发货数" and "货款". */
  field?: string | null;
}

// ---- Lines of a plan

/**
 * One product line: on a list to choose from, among the chosen ones, and in a saved plan. A door kit holds its parts in
 * `doorKitList`; it is counted and shipped only through them.
 */
export interface PlanLine {
  orderNo?: string;
  /** 项次. */
  orderItem?: number | string;
  /** The work order. Within one item of an order it tells the lines apart. */
  oebLot?: string;
  /** The group of the order that the line belongs to; empty where an order has none. */
  field?: string | null;
  module?: string | null;
  proid?: number | string | null;
  /** The production base. Stock of a base's warehouse names it `productBaseName`, borrowed stock `proBaseName`. */
  baseName?: string | null;
  productBaseName?: string | null;
  proBaseName?: string | null;
  productTypeName?: string | null;
  designColor?: string | null;
  /** The ordering department; stock of a base's warehouse names it `orderDeptName`. */
  deptName?: string | null;
  orderDeptName?: string | null;
  salesMan?: string | null;
  /** When it is assembled. The first one counts. */
  assemblyDateAll?: string | null;
  assemblyDate?: string | null;
  /** How many there are left. */
  balance?: Figure;

  /** On a list, and in the editor: the most that may be shipped. In what is submitted or saved: how many are. */
  deliveryNumber?: Figure;
  /** In what is submitted or saved: the most that may be shipped. */
  availableDeliveryNumber?: Figure;
  /** How many the user chose, on the screens that make a plan. */
  num?: Figure;
  /** How many the user chose, in the editor and where products are added to it. */
  amount?: Figure;

  unitCube?: Figure;
  /** The special requirement. One with "必" makes the line a must-load one. */
  remark?: string | null;
  /** 差缺. */
  deficiency?: Figure;

  originPrice?: Figure;
  settlementPrice?: Figure;
  /** The settlement price before the user changed it. Saved lines have none, and are not tested against a limit. */
  originSettlementPrice?: Figure;
  settlementPriceRemark?: string | null;

  doorKitList?: PlanLine[] | null;
  /** The place in which it is loaded, "1" to "4"; only the lines of a project have one. */
  deliveryOrder?: string | null;

  /** On a part that stands for itself: its kit's work order and settlement price. */
  motherOebLot?: string | null;
  motherSettlementPrice?: Figure;
  /** On a part that is chosen from: its kit. A `PlanSelection` sets it, and leaves it out of what it hands on. */
  kit?: PlanLine;

  /** Added to a saved plan just now, so that it may be taken out again. */
  isNewAdd?: boolean;
  /** The attributes that a `HeaderEntry` names. */
  [field: string]: unknown;
}

/** What the user gives a line. It is laid over the server's row and never written into it; see `PlanSelection`. */
export type LineEdits = Pick<
  PlanLine,
  'num' | 'amount' | 'remark' | 'settlementPrice' | 'settlementPriceRemark' | 'deliveryOrder'
>;

/** The totals of chosen lines, or of a plan. They travel between the screens and are shown as they come. */
export interface PlanTotals {
  totalAmount: number | string;
  /** m³, with two decimals once they are to be shown. */
  totalCube: number | string;
  /** Volume and pieces of the must-load lines. */
  mustFlSum: number | string;
  mustNumSum: number | string;
  totalGoodsFee: number | string;
  totalDeficiency: number | string;
}

/** What the chosen lines come to, as `formatResult` folds them. */
export interface PlanResult {
  /** The lines of the plan, a kit as its parts, each with its quantity as `deliveryNumber`. */
  submitData: PlanLine[];
  /** Their orders. A plan takes those of one production base only. */
  oeas: { orderNo?: string; baseName?: string }[];
  /** The groups of these orders. */
  groups: { orderNo?: string; field?: string }[];
  /** Their work orders. */
  gongdan: string[];
}

// ---- Fittings

export interface FittingLine {
  proBaseObj?: DropOption;
  customerName?: string;
  customerNo?: string;
  /** The chosen customer with his address. It is kept on the phone, and never sent. */
  customerInfo?: Record<string, any>;
  deliveryTypeId?: string | number;
  deliveryTypeName?: string;
  deliveryBaseDataName?: string;
  /** The model that the user typed for "其他", until the line is added. */
  deliveryBaseDataNameOther?: string;
  used?: string;
  numbers?: Figure;
  unit?: string;
  unitPrice?: Figure;
  /** In what is sent: the code of the base. */
  proBase?: string | number;
}

/** Fittings as they are sent: for a plan of their own, or with another one. */
export interface FittingPlan {
  invoiceNum?: string;
  proBase?: string | number;
  fromDetail?: string;
  deliveryAddList: FittingLine[];
}

/** What `PeijianPlanAdd` hands back to a screen that makes a plan of doors. */
export interface FittingResult {
  /** How many kinds, and how many pieces. */
  totalClass: number;
  totalNum: number;
  data: FittingPlan;
}

export const fittingRemarks = ['订单配件配齐', '整车不配配件'] as const;
/** Whether the fittings of the orders travel along. */
export type FittingRemark = (typeof fittingRemarks)[number];

// ---- Saved plans

/** Who receives a delivery, and where. */
export interface Consignee {
  linkman?: string | null;
  telphone?: string | null;
  province?: string | null;
  city?: string | null;
  county?: string | null;
  street?: string | null;
}

export interface PlanCustomer extends Consignee {
  id?: number | string;
  customerName?: string | null;
  secondCustomer?: string | null;
  customerPhone?: string | null;
  addressDetail?: string | null;
}

/** The fittings of a saved plan. */
export interface PlanFittings {
  proBase?: string | number | null;
  proBaseName?: string | null;
  resultList?: SavedFitting[] | null;
  allAmount?: Figure;
  addressList?: Consignee[] | null;
  deptName?: string | null;
  area?: string | null;
  fromDetail?: string | null;
  jhdRemark?: string | null;
}

export interface SavedFitting {
  deliveryTypeName?: string | null;
  deliveryBaseDataName?: string | null;
  unitPrice?: Figure;
  customerName?: string | null;
  purposeText?: string | null;
  numbers?: Figure;
  unit?: string | null;
}

/** A saved plan, as `queryJhdDetail` sends it to the detail and to the editor. */
export interface PlanDetailRecord {
  invoiceNum?: string | null;
  /** 1: all of it can be changed. 6: customers and area only. */
  status?: number | string;
  statusName?: string | null;
  /** 1: a plan of fittings alone. 2: made with fittings. */
  isFitting?: number | string | null;
  detailsList?: PlanLine[] | null;
  /** The columns of a line; `filed` and `value` are what other lists call `field` and `headerName`. */
  headerList?: (HeaderEntry & { filed?: string; value?: string })[] | null;
  address?: Consignee[] | null;
  customer?: PlanCustomer[] | null;
  customerName?: string | null;
  secondCustomer?: string | null;
  area?: string | null;
  deptName?: string | null;
  loadDate?: string | null;
  arriveDate?: string | null;
  findCarRemark?: string | null;
  findCarNum?: Figure;
  trunkId?: number | string | null;
  trunkType?: string | null;
  /** The dealer sends a vehicle of his own. */
  isOtherCar?: number | string | boolean | null;
  driverName?: string | null;
  driverTel?: string | null;
  licensePlate?: string | null;
  isCarFollowing?: string | null;
  followingInvoiceNum?: string | null;
  fromDetail?: string | null;
  unloadAddress?: string | null;
  freightPayType?: string | null;
  convertBase?: string | null;
  convertBaseName?: string | null;
  jhdRemark?: string | null;
  totalWeight?: Figure;
  totalCube?: Figure;
  totalAmount?: Figure;
  totalGoodsFee?: Figure;
  totalDeficiency?: Figure;
  balance?: Figure;
  availableBalance?: Figure;
  /** One record, or a list of which the first entry counts. */
  partInfo?: PlanFittings | PlanFittings[] | null;
}

/** A plan in a list. */
export interface PlanRow extends PlanDetailRecord {
  /** Its id; older rows have it as `id`. */
  jhdId?: number | string | null;
  id?: number | string;
  /** The text of its status. */
  state?: string | null;
  /** The code of its production base. */
  base?: string | number | null;
}

/** A demand for borrowed stock: a work order that another plan shall give up. */
export interface JoinDemand extends PlanLine {
  id?: number | string;
  /** 1: waits for its audit. 2: passed. 3: refused. 4: allocated, so that it can be priced and planned. */
  status?: number | string;
  statusName?: string | null;
  /** How many were asked for. */
  borrowAmount?: Figure;
  auditRemark?: string | null;
}

// ---- What the screens are opened with

interface ShippingParams {
  /** The endpoint table that the shipping index has loaded. */
  urls?: Urls;
}

/** Where a push notice leads. */
export type PlanPushTarget = NonNullable<AppEvents['planPushClicked']>;

/** `fahuoPlanList`. Without a type: shipping plans and borrowed stock in two tabs. */
export interface PlanListParams extends ShippingParams {
  plantype?: 'joinStorageCheck' | 'moneyCheck' | 'peijian';
}

/** `listDetail`, and `confirmCar` where a notice leads to the plan. */
export interface PlanDetailParams extends ShippingParams {
  pagetype?: 'detail' | 'confirmCar';
  rowId?: string | number;
  /** 1, "1" or true: a plan of fittings alone. */
  isFitting?: number | string | boolean | null;
}

/** `addFahuoPlan` and `addJoinStoragePlan`. */
export interface AddPlanParams extends ShippingParams {
  pageType?: 'planList' | 'joinStorage';
  /** Something was saved: the list behind the screen loads again. */
  reBack?(): void;
}

/**
 * `editFahuoPlan`: a new plan with what was chosen for it, or a saved one by its `rowId`. Whoever makes a plan hands it
 * on as `this.push('editFahuoPlan', { ...result, pagetype: 'add', … })`.
 */
export interface PlanDraft extends ShippingParams, Partial<PlanResult> {
  pagetype?: 'add' | 'edit';
  rowId?: string | number;
  amountData?: PlanTotals;
  fittingRemarkAsk?: FittingRemark;
  /** 2: the user added fittings, which `deliveryAddList` holds. */
  isFitting?: 0 | 2;
  deliveryAddList?: FittingLine[];
  /** The stock of a base's warehouse. */
  fromPage?: 'jidiPlan';
  /** Borrowed stock. */
  fromOrign?: 'joinStoragePlan';
  /** The new plan is saved. */
  callback?(): void;
}

/** `editAddProduct`. */
export interface AddProductParams extends ShippingParams {
  /** The lines that the plan has. */
  selData?: PlanLine[];
  /** Gets all lines of the plan, old and new, when the user confirms. */
  callback?(lines: PlanLine[], totals: PlanTotals): void;
}

/**
 * `PeijianPlanAdd`: a plan of fittings alone, those of a saved plan (`invoiceNum`, `base`), or those that travel with a
 * plan of doors ("doorOrderAdd").
 */
export interface FittingPlanParams extends ShippingParams {
  invoiceNum?: string;
  base?: string | number;
  fromPage?: 'doorOrderAdd';
  proBase?: string | number;
  defaultData?: FittingLine[];
  callback?(result?: FittingResult): void;
}

/** `PeijianPlanConfirm`. */
export interface FittingConfirmParams extends ShippingParams {
  postData?: FittingPlan;
  countData?: number;
  defaultCustomer?: PlanCustomer;
  callback?(): void;
}

/** `wuLiuStatus`. */
export interface LogisticsParams extends ShippingParams {
  invoiceNum?: string;
}
