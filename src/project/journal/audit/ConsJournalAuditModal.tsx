import { colours } from '@/ui/colours';
import { VisaEditModal, type Result } from '@/ui/VisaEditModal';

export interface AuditAnswer {
  /** 1 = passed, 2 = not. */
  result: 1 | 2;
  auditRemark: string;
}

/** Passes what was done on site, or says why not. */
export class ConsJournalAuditModal extends VisaEditModal {
  protected override words = { cancel: '关闭', ok: '确认', missing: '请输入审核意见！' };

  protected override colourOf(result: Result) {
    return result === 'pass' ? colours.green : colours.orange;
  }

  protected override needsReason(result: Result) {
    return result === 'reject';
  }

  protected override hint(result: Result) {
    return `${this.needsReason(result) ? '' : '(选填)'}请输入审核意见…`;
  }

  /** Begins anew, or with an answer that did not arrive. */
  onShow = (callback: (answer: AuditAnswer) => void, last?: AuditAnswer) =>
    this.open(last?.auditRemark, last?.result !== 2, (result, auditRemark) =>
      callback({ result: result === 'pass' ? 1 : 2, auditRemark }),
    );
}
