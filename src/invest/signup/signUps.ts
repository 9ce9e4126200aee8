import type { ReviewedKind, ReviewedRecord } from '../review/reviewed';
import type { InvestUser } from '../review/ReviewedForm';

/** A plan by which shop fronts are subsidised; its value is the percentage. */
export interface SubsidyPlan {
  name?: string;
  value?: string | number;
}

/** A model that the customer takes into his range. */
export interface SignUpProduct {
  productType: string;
  amount?: string | number | null;
  unitPrice?: string | number | null;
  totalPrice?: string | number | null;
}

/** Who signs up, or is signed up by a salesperson for the subsidy of his shop front. */
export interface SignUpFields {
  userName: string;
  userPhone: string;
  addressProvince: string;
  addressCity: string;
  addressCounty: string;
  addressDetail: string;
  doorheadSubsidyObj?: SubsidyPlan;
  checkManagerObj?: InvestUser;
  ccFinanceUserObj?: InvestUser;
  /** What somebody from outside would sell. */
  proxyType?: string;
}

export interface InvestSignUpRecord extends Partial<SignUpFields>, ReviewedRecord {
  signUpId?: string | number;
  productFormList?: SignUpProduct[] | null;
  subsidyMoney?: string;
  doorheadSubsidyName?: string;
  doorheadSubsidyValue?: string | number;
  checkManager?: string;
  checkManagerTime?: string;
  createUser?: string;
  createTime?: string;
}

export const signUps: ReviewedKind<InvestSignUpRecord> = {
  id: 'signUpId',
  reviewer: 'manager',
  detail: 'MyInvestSignInfoDetail',
  form: 'InvestSignup',
  remark: 'reply',
  reviewed: ({ checkManager, checkManagerTime, reply }) => ({
    title: '大区主管',
    userName: checkManager,
    date: checkManagerTime,
    reply,
  }),
  submitted: ({ createUser, createTime }) => ({ userName: createUser, date: createTime }),
};

export const addressOf = (signUp: InvestSignUpRecord) =>
  [signUp.addressProvince, signUp.addressCity, signUp.addressCounty, signUp.addressDetail].join('');
