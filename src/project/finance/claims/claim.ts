import { sum } from '@/kit/money';
import type { MediaItem } from '@/ui/media/mediaItem';

/** One expense of a claim. */
export interface ClaimItem {
  /** Who caused it. */
  principal: string;
  /** Who claims it. */
  apply_main_body: string;
  /** Where it is claimed for somebody else: his name and what he does. */
  actual_apply_person?: string;
  body_position?: string;
  firstDept: string;
  amount: string;
  have_ticket_amount: string;
  not_ticket_amount: string;
  costType: string;
  receiptMethod: string;
  receiptAccount: string;
  chargeDetails: string;
  /** The code by which WeChat pays. */
  wxpicVouchers?: MediaItem[];
  picVouchers: MediaItem[];
}

export interface Approver {
  approver_name: string;
  process_id?: number | string;
}

export interface ApprovalStep {
  process_id: number | string;
  process_name?: string;
  approvers?: Approver[] | null;
}

interface Named {
  name: string;
}

/** What a claim can be made of. */
export interface ReimbursementDefaults {
  apply_main_body?: Named[] | null;
  firstDept?: Named[] | null;
  cost_type?: Named[] | null;
  receipt_method?: Named[] | null;
  body_position?: Named[] | null;
  process?: ApprovalStep[] | null;
}

export const forSomebodyElse = '他人报销';
export const byWeChat = '微信';

export const emptyItem: ClaimItem = {
  principal: '',
  apply_main_body: '',
  firstDept: '',
  costType: '',
  amount: '',
  have_ticket_amount: '',
  not_ticket_amount: '',
  receiptMethod: '',
  receiptAccount: '',
  chargeDetails: '',
  picVouchers: [],
};

/** A small claim does without this step. */
const largeClaimStep = '3';
const largeClaim = 5000;

const getPriceTotal = (items: ClaimItem[]) => sum(items.map(({ amount }) => amount));

/** The steps that a claim has to go through. */
export const stepsFor = (items: ClaimItem[], steps: ApprovalStep[]) =>
  getPriceTotal(items) > largeClaim
    ? steps
    : steps.filter(({ process_id }) => String(process_id) !== largeClaimStep);
