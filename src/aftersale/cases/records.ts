import type { AfterSaleOrderLine } from '../orders/orderLine';
import type { StoredProblemDetail } from '../problems/problemDetail';

/** A batch case in its list: declared by an applicant, handled step by step. */
export interface AfterSaleCaseRow {
  apply_id: string;
  accident_level?: string;
  customer?: string;
  dept?: string;
  apply_count?: number | string;
  estimated_loss?: number | string;
  createdate?: string;
  business_type?: string;
  /** The step at which the case stands. */
  step_info?: string;
  step_id?: number | string;
  /** The step that the user has to handle. That it is there counts, and not its value. */
  aduit_label?: string;
  /** The declaration may still be cancelled. */
  cancel?: boolean | number | string;
  /** It may be edited: "second_upd" as a second feedback, "handler_check" in place of the applicant. */
  edit_apply?: string;
}

/** Somebody who reviews a case, or gets a copy. */
export interface CaseUser {
  username?: string;
  [field: string]: unknown;
}

/** A whole batch case: as a form gets it back (`echo_data`), and as its detail shows it. */
export interface BatchCaseRecord {
  apply_id?: string;
  createdate?: string;
  business_type?: string;
  dept?: string;
  apply_user_name?: string;
  create_link_phone?: string;
  customer?: string;
  customer_link_phone?: string;
  scene_user?: string;
  scene_phone?: string;
  repair_addr_province?: string;
  repair_addr_city?: string;
  repair_addr_county?: string;
  repair_addr_detail?: string;
  apply_count?: number | string;
  detailsOfQualityProblems?: StoredProblemDetail[] | null;
  images?: string[] | null;
  videos?: string | null;
  footnote?: string;
  estimated_loss?: number | string;
  accident_level?: string;
  apply_handle_method?: string;
  other_handle_remark?: string;
  next_check_user?: CaseUser | null;
  cc_user?: CaseUser[] | null;
  order_info?: AfterSaleOrderLine[] | null;
  project_number?: string;
  /** Its second feedback. */
  second_apply_count?: number | string;
  second_class_info?: StoredProblemDetail[] | null;
  second_images?: string[] | null;
  second_videos?: string | null;
  second_footnote?: string;
  second_order_info?: AfterSaleOrderLine[] | null;
}

/** Orders as a sporadic case keeps them: in its first entry. */
type CaseOrders = { order_info?: AfterSaleOrderLine[] | null }[] | null;

/** A sporadic case, whole: declared by an external user, reviewed, and accepted by him. */
export interface SporadicCaseRow {
  applyId: string;
  createDate?: string;
  applyUser?: string;
  projectAddressProvince?: string;
  projectAddressCity?: string;
  projectAddressCounty?: string;
  projectAddressDetail?: string;
  productType?: string;
  applyCount?: number | string;
  orderAmount?: number | string;
  /** The problems, each with its levels joined by "-". */
  classInfo?: string[] | null;
  footnote?: string;
  handleRemark?: string;
  handleRemarkOther?: string;
  images?: string[] | null;
  videos?: string | null;
  nextCheckUser?: { userName?: string } | null;
  problemAndOrder?: CaseOrders;
  /** The repeated feedbacks, in their order. */
  second?:
    | {
        second_apply_count?: number | string;
        second_images?: string[] | null;
        second_videos?: string | null;
        second_order_info?: CaseOrders;
      }[]
    | null;
  /** The step of the review that the user has to take. */
  checkAuth?: number | string;
  handleCheckResult?: string;
  sellingExpenses?: number | string;
  problemAndOrderReview?: string[] | null;
  salesFinanceCheckData?: {
    checkUser?: string;
    result?: string;
    costBearingMethod?: string;
    checkRemark?: string;
  } | null;
  completeTime?: string;
  /** What the declarer said of the repair, "已解决" or "未解决", and when. */
  checkBeforeAcceptance?: string;
  checkTime?: string;
  evaluateAttitude?: number | string;
  evaluateQuality?: number | string;
  evaluateSpeed?: number | string;
  evaluateOtherText?: string;
}
