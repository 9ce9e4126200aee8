import { VisaEditModal, type OnResult, type Result } from './VisaEditModal';

const titles = { 1: '风控审核', 2: '业务审核' };

export interface VisaAnswer {
  result: Result;
  remark: string;
}

/** The audit of a project's visa, by the risk control or by the business. */
export class VisaCheckModal extends VisaEditModal {
  /** Begins anew, or with an answer that did not arrive: the opinion on a visa may be that of the other audit. */
  show = (_visa: object, kind: keyof typeof titles, callback: OnResult, last?: VisaAnswer) =>
    this.open(last?.remark, last?.result !== 'reject', callback, titles[kind]);
}
