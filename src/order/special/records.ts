import type { OrderRouteTable } from '../records';

/** A reason file as it is stored. */
export interface ReasonFile {
  fileUrl: string;
  fileName: string;
}

/** An order that may be started before its time, as the order system offers it. */
export interface StartableOrder {
  /** Order number and item. */
  orderNumber: string;
  customer?: string;
  /** The department that makes it. */
  orderProductDept?: string;
  area?: string;
  orderDeptName?: string;
  projectInfo?: string;
  /** How many doors were ordered. */
  orderDoorNumber?: number | string;
}

/** One order of an application. Everything that came with the order travels with it. */
export interface SpecialStartOrderLine extends StartableOrder {
  /** How many to start, how many of the order are in production, how many lie in the warehouse. */
  applyNumber?: string;
  nowProductNumber?: string;
  balanceNumber?: string;
  /** The same on every line of an application. */
  applyReason?: string;
  applyTime?: string;
  fileList?: ReasonFile[] | null;
}

export interface SpecialStartApplication {
  batchNumber: string;
  /** "1" to "7". */
  state: string;
  stateText: string;
  /** The step that it is at. Agreeing at "3" ends the process. */
  process?: number | string;
  processName?: string;
  /** The opinion of the last audit. */
  checkRemark?: string;
  /** What the user may do with it now. */
  applyDel?: boolean;
  applyModify?: boolean;
  applyCheck?: boolean;
  /** The sales supervisor who approves first. */
  nowCheckMan?: string;
  nowCheckNumber?: string;
  orderInfo?: SpecialStartOrderLine[] | null;
}

/** One step of an application's approval. */
export interface SpecialStartLogEntry {
  /** A name; more may follow in brackets. */
  checkMan?: string;
  checkProcessName?: string;
  checkTime?: string;
  checkResultInfo?: string;
  checkRemark?: string;
}

/** Somebody who can be asked to approve. */
export interface NextUserOption {
  label: string;
  value?: string;
}

/** What the screens that show one application are opened with. */
export interface ApplicationParams {
  urls: OrderRouteTable;
  rowData: SpecialStartApplication;
}
