import type { AfterSaleCaseRow, SporadicCaseRow } from './cases/records';
import type { DoorType, DoorUrls } from './service';

/** A batch case to look at. Its number is enough. */
export interface CaseDetailParams {
  urls: DoorUrls;
  rowData?: Pick<AfterSaleCaseRow, 'apply_id'>;
}

/** A sporadic case to look at. */
export interface SporadicDetailParams {
  urls: DoorUrls;
  rowData?: SporadicCaseRow;
  /** With who bears its cost. */
  isShowFee?: boolean;
}

/** A batch case whose step the user handles. */
export interface HandlingParams {
  urls: DoorUrls;
  rowData: AfterSaleCaseRow;
  doortype: DoorType;
  callback?(): void;
}

/** A sporadic case that the user reviews. */
export interface ReviewParams {
  urls: DoorUrls;
  rowData: SporadicCaseRow;
  applyId: string;
  callback?(): void;
}
