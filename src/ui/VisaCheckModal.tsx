import { VisaEditModal, type OnResult } from './VisaEditModal';

const titles = { 1: '风控审核', 2: '业务审核' };

/** The audit of a project's visa, by the risk control or by the business. */
export class VisaCheckModal extends VisaEditModal {
  /** Begins anew: the opinion on a visa may be that of the other audit. */
  show = (_visa: object, kind: keyof typeof titles, callback: OnResult) =>
    this.open('', true, callback, titles[kind]);
}
