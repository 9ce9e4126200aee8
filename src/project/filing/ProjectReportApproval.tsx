import type { Urls } from '@/base/records';
import { tokenInPath } from '@/kit/Api';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { filingService, needsReason, type ProjectReportRecord } from './filing';
import { auditTitle, stateOf, type AuditResult } from './states';

export interface ReportApprovalParams {
  urls?: Urls;
  rowData: ProjectReportRecord;
  /** Called once it is decided. */
  callback(): void;
}

interface Decision {
  result?: AuditResult;
  remark: string;
  /** Who audits the invoicing next. */
  auditor?: { reporter?: string; reporterPhone?: string };
}

const results = [
  { id: '1', name: '通过' },
  { id: '2', name: '不通过' },
];

/** Decides one audit of a filing: whether it conflicts with others, or its invoicing. */
export class ProjectReportApproval extends RowFormScreen<ReportApprovalParams> {
  override title = auditTitle(this.params.rowData);
  protected override backend = filingService;
  protected override backTitle = this.params.rowData.project_name;
  private readonly needCheckUser =
    stateOf(this.params.rowData).audit === '冲突' && needsReason(this.params.rowData.invoicing_demand);

  protected override form = this.rowForm<Decision>(this.start(), ({ result }) => [
    {
      kind: 'choice',
      title: '审核结果',
      field: 'result',
      chips: true,
      options: results,
      label: 'name',
      keeps: 'id',
      missing: '请选择审核结果',
    },
    {
      kind: 'text',
      title: '意见填写',
      field: 'remark',
      multiline: true,
      required: result !== '1',
      hint: '请输入审核意见...',
      missing: '请输入审核意见',
    },
    {
      kind: 'choice',
      title: '开票审核人',
      field: 'auditor',
      label: 'reporter',
      from: { url: 'checkUserUrl' },
      shown: this.needCheckUser && result === '1',
    },
  ]);

  /** What was said of a filing before it was corrected is no opinion on it now. */
  private start(): Decision {
    const { rowData } = this.params;
    const { result } = stateOf(rowData);
    return { result, remark: (result && rowData.checked_remark) ?? '' };
  }

  private doSumbit = this.sends(this.form, {
    wait: '提交中…',
    send: ({ result, remark, auditor }) =>
      this.api.post(
        'checkReportUrl',
        {
          id: this.params.rowData.report_id,
          report_state: result,
          reporter_remark: remark,
          ...(auditor && {
            check_user_name: auditor.reporter,
            check_user_phone: auditor.reporterPhone,
          }),
        },
        tokenInPath,
      ),
    then: () => {
      this.params.callback();
      this.back();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton text="确定" onClick={this.doSumbit} />;
  }
}
