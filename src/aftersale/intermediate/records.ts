import type { TokenRecord } from '@/base/records';
import { listOf } from '@/kit/listOf';
import type { DoorMiddleUrls } from '../service';

/** Who declares a case. */
export interface Applicant {
  deptName?: string;
  userName?: string;
  phone?: string;
}

/** What the entry of the service gives. */
export interface AfterSaleDoorMiddleEntryReply extends TokenRecord {
  urls: DoorMiddleUrls;
  tokenInfo?: Applicant | null;
}

/** Somebody who approves a case, or gets a copy. */
export interface Manager {
  userName: string;
  [field: string]: unknown;
}

/** The choices of all forms, by the name of their class. */
export type DropList = { className: string; list?: { value: string }[] | null }[];

export const getFilterList = (dropList: DropList | null | undefined, className: string): string[] =>
  listOf(dropList)
    .filter((choices) => choices.className === className)
    .flatMap(({ list }) => listOf(list).map(({ value }) => value));

/** What a repair cost, in yuan. */
export interface Losses {
  travelLoss?: string;
  materialLoss?: string;
  artificialLoss?: string;
  freightLoss?: string;
  otherLoss?: string;
}

/** What the user may do with a case: 1 if he may. */
export interface CaseRights {
  cancelApplicant?: number;
  updateApplicant?: number;
  checkDeptManager?: number;
  checkAfterSalesManager?: number;
  checkEntrustedDeptManager?: number;
  checkProductionService?: number;
  checkProductionManagers?: number;
  checkApplyDeptManager?: number;
}

/** Faults found as the pieces come in or are worked on, and faults that a door went out with. */
export const complaintTypes = ['来料检验、使用过程中', '中间产品质量追溯'] as const;
export const [foundInHouse, tracedBack] = complaintTypes;

/** A case of something that the factory makes for itself, as its list has it: whole. */
export interface AfterSaleDoorMiddleCaseRow extends Losses {
  applyId: string;
  /** 1 is the application, everything behind it a review. */
  stepId: number;
  stepCheckName?: string;
  /** Who reviews it now. */
  checkUser?: string | null;
  checkResult?: string | null;
  applyUserName?: string;
  applyUserPhone?: string;
  applyDeptName?: string;
  applyDate?: string;
  afterSalesDept?: string;
  complaintType?: string;
  productCategoryBig?: string;
  productCategorySmall?: string;
  productModel?: string;
  applyCount?: string;
  applyUnit?: string;
  qualityProblem?: string;
  footnote?: string;
  images?: string[] | null;
  videos?: string | null;
  askHandlingMethod?: string;
  estimatedLoss?: string;
  /** "是" or "否". */
  isRepaired?: string;
  projectName?: string;
  doorProjectNum?: string;
  doorComplaint?: string;
  doorRepairedDate?: string;
  handleRemark?: string;
  /** The names of those who got a copy. */
  copyUser?: string;
  copyUserOpt?: string;
  /** Feedbacks that followed the first one. */
  second?: unknown[] | null;
  appAuths?: CaseRights | null;
}

/** What a review recorded beside its result. */
export interface AppendInfo {
  handlingMethod?: string;
  entrustDept?: string;
  /** From here on what the production service did and found. */
  handlingMethod3?: string;
  productCategoryBig1?: string;
  productCategorySmall1?: string;
  productModel1?: string;
  applyCount1?: string;
  applyUnit1?: string;
  qualityProblem1?: string;
  askHandlingMethod?: string;
  footnote1?: string;
  startDate?: string;
  endDate?: string;
  /** Days. */
  circle?: string;
  travelLoss3?: string;
  materialLoss3?: string;
  artificialLoss3?: string;
  freightLoss3?: string;
  otherLoss3?: string;
  actualLoss3?: string;
  feeDept?: string;
}

/** One review of a case. */
export interface DoorMiddleLogEntry {
  taskName?: string;
  checkTime?: string;
  /** "周敏(10001)" */
  checkUser?: string | null;
  checkResult?: string | null;
  checkRemark?: string;
  nextCheckUser?: Partial<Manager> | null;
  appendInfo?: AppendInfo | null;
}
