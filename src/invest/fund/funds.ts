import type { MediaItem } from '@/ui/media/mediaItem';
import type { ReviewedKind, ReviewedRecord } from '../review/reviewed';
import type { InvestUser } from '../review/ReviewedForm';

/** The photos of an application, by group. */
export interface FundPhotos {
  doorheadImagesList: MediaItem[];
  renovationImagesList: MediaItem[];
  sampleImagesList: MediaItem[];
  agreementImagesList: MediaItem[];
}

export interface FundFields extends FundPhotos {
  standardCheckUserObj?: InvestUser;
  ccFinanceUserObj?: InvestUser;
}

/** Asks for money from a brand's fund for the shop of a customer. */
export interface BrandFundApplication extends Partial<FundFields>, ReviewedRecord {
  applyId?: string | number;
  applyTime?: string;
  applyUserName?: string;
  deptName?: string;
  standardCheckUser?: string;
  standardCheckRemark?: string;
  standardCheckTime?: string;
}

interface PhotoGroup {
  field: keyof FundPhotos;
  title: string;
  /** Where there is little room. */
  short?: string;
}

export const photoGroups: readonly PhotoGroup[] = [
  { field: 'doorheadImagesList', title: '客户门头照片', short: '客户门头' },
  { field: 'renovationImagesList', title: '装修' },
  { field: 'sampleImagesList', title: '挂样照片' },
  { field: 'agreementImagesList', title: '补贴协议' },
];

export const funds: ReviewedKind<BrandFundApplication> = {
  id: 'applyId',
  reviewer: 'standardCheckUser',
  detail: 'InvestBrundApplyDetail',
  form: 'InvestBrundApply',
  remark: 'standardCheckRemark',
  reviewed: ({ standardCheckUser, standardCheckRemark, standardCheckTime }) => ({
    title: '品推规范性',
    userName: standardCheckUser,
    reply: standardCheckRemark,
    date: standardCheckTime,
  }),
  submitted: ({ applyUserName, applyTime }) => ({ userName: applyUserName, date: applyTime }),
};
