import { isDataValid } from '@/base/isDataValid';
import { pending, success } from '@/base/outcome';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { NavBarProps } from '@/ui/NavBar';
import { backlog } from '../calls';
import type { Auditor } from './AddFuauditor';
import { rejected, resultRow, reviewTitle, type ReviewParams } from './review';

interface Review {
  result?: string;
  reply: string;
  next?: Auditor;
}

/** Reviews an application, and names who does so next. */
export class ApplicationApproval extends RowFormScreen<ReviewParams> {
  override title = reviewTitle(this.params.rowData);
  protected override backend = backlog;

  protected override entry = this.loads<Auditor[] | null>(
    () => {
      const { next_audit_roleid: nextAuditRoleId } = this.params.rowData;
      return isDataValid(nextAuditRoleId)
        ? this.api.get('getAuditorList', { nextAuditRoleId })
        : pending(async () => success([]));
    },
    { isEmpty: () => false },
  );

  protected override form = this.rowForm<Review>({ reply: '' }, ({ result }) => {
    const auditors = this.entry.data ?? [];
    return [
      resultRow,
      {
        kind: 'text',
        title: '批复意见',
        field: 'reply',
        hint: '请输入批复意见（ 必填 ）',
        missing: '请输入批复意见',
        multiline: true,
      },
      {
        kind: 'choice',
        title: '下一级审批人员',
        field: 'next',
        options: auditors,
        label: 'user_name',
        hint: `请选择${this.params.rowData.next_audit_role || '下一级'}审批人员`,
        shown: auditors.length > 0 && result !== rejected,
        required: true,
      },
    ];
  });

  private submit = this.sends(this.form, {
    wait: '提交中…',
    send: ({ result, reply, next }) => {
      const { id, verify_id } = this.params.rowData;
      return this.api.post('verifyApply', {
        id,
        result,
        reply,
        verify_id,
        next_auditor_id: next?.user_id ?? null,
        next_auditor: next?.user_name ?? null,
      });
    },
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  protected override navBar(): NavBarProps {
    const { rowData } = this.params;
    return {
      rightButtonTitle: '详情',
      onRightButtonPress: () => this.push('applicationDetails', { rowData }),
    };
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
