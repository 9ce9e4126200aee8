import { backends, type Backend } from '@/base/backends';
import type { TokenRecord } from '@/base/records';

/**
 * Two services, each with an endpoint table of its own. Some names stand in both and mean different calls: a screen
 * says as the type of its `urls` which table it works with.
 */

/** After-sales of doors and of their parts. */
export const doors: Backend = { ...backends.afterSale, wrapsBody: true };

export type DoorUrls = Record<
  // Batch cases
  | 'getList'
  | 'getDetail'
  | 'cancel'
  | 'applyAdd'
  | 'applyUpd'
  | 'editEcho'
  /** The steps of handling: what one begins with, and what was done. Second feedbacks go to `check` as well. */
  | 'dropDown'
  | 'check'
  | 'ccUserList'
  // What their forms offer
  | 'customer'
  | 'qualityClass'
  | 'getRoleUsers'
  | 'chuliWay'
  | 'businessType'
  | 'productType'
  | 'keyProductType'
  | 'getOrder'
  | 'upload'
  // Sporadic cases
  | 'listOfHandler'
  | 'getListOut'
  | 'cancelUrl'
  | 'addOut'
  | 'updateUrl'
  | 'evaluateOut'
  | 'reviewOut'
  | 'classInfoDropDownOut'
  | 'handlerDropDownOut'
  | 'salesFinanceUsers',
  string
>;

/** After-sales of what the factory makes for itself. */
export const intermediates: Backend = { ...backends.afterSaleDoorMiddle, wrapsBody: true };

export type DoorMiddleUrls = Record<
  | 'pageList'
  | 'dropDown'
  | 'deptManagers'
  | 'addApply'
  | 'updateApply'
  | 'cancelApply'
  | 'preCheck'
  | 'check'
  | 'logs'
  | 'postImgUrl',
  string
>;

/** 1 doors, 2 their parts. */
export type DoorType = 1 | 2;

/** What the entry of the doors' service gives: who the user is there, and where everything is. */
export interface AfterSaleEntryReply extends TokenRecord {
  urls: DoorUrls;
  /** 1 declares cases. Everybody else reviews and handles them. */
  roles?: { roleid?: number | string };
  /** "outside": he belongs to no sales office. */
  customerType?: string;
  name?: string;
  phone?: string;
  dept?: { pname?: string; name?: string };
}
