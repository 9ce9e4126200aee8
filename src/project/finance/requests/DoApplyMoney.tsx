import type { Urls } from '@/base/records';
import { today } from '@/base/tools/days';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { MediaItem } from '@/ui/media/mediaItem';
import { storeAttachment } from '../storeAttachment';
import { attachmentsOf, type PaymentReminderRow } from './reminder';

export interface DoApplyMoneyParams {
  urls?: Urls;
  pjId: number | string;
  pjName?: string;
  /** What the request is made from, or the request to change. Without it the user chooses the kind of money. */
  rowData?: PaymentReminderRow;
  code?: 'edit';
  /** Called after every request that was made. */
  reBack?(): void;
}

interface FundTypeOption {
  keyvalue: number | string;
  value: string;
}

interface PaymentRequest {
  request_type: number | string;
  price: string;
  end_submit_date: string;
  request_date: string;
  remark: string;
  file_url: MediaItem[];
}

const missing = '请录入完整信息';

/** Requests money for a project. */
export class DoApplyMoney extends RowFormScreen<DoApplyMoneyParams> {
  private readonly isEdit = this.params.code === 'edit';
  /** The reminder says what the money is for. */
  private readonly isFixed = Boolean(this.params.rowData) && !this.isEdit;
  override title = this.isEdit ? '编辑请款信息' : '发起请款信息';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;

  private readonly types = this.loads<{ list?: FundTypeOption[] } | null>(
    () => this.api.get('fundstype', { projectid: this.params.pjId }),
    { later: true, isEmpty: () => false },
  );
  protected override entry = this.isFixed ? undefined : this.types;

  protected override form = this.rowForm<PaymentRequest>(this.start(), () => [
    {
      kind: 'choice',
      title: '款项类别',
      field: 'request_type',
      missing,
      locked: this.isFixed,
      options: this.types.data?.list,
      label: 'value',
      keeps: 'keyvalue',
      text: this.params.rowData?.request_name,
    },
    { kind: 'number', title: '请款金额', field: 'price', decimals: 2, missing },
    { kind: 'date', title: '资料最晚提交时间', field: 'end_submit_date', missing },
    { kind: 'date', title: '请款日期', field: 'request_date', missing },
    { kind: 'text', title: '备注', field: 'remark', hint: '请输入备注信息', required: false },
    {
      kind: 'files',
      title: '附件',
      field: 'file_url',
      max: 10,
      missing: '请上传附件！',
      picker: { column: 5, fileType: 'all', fileNameLable: 'title' },
      store: (file, position) => storeAttachment(this.endpoints?.uploadUrl, file, position),
    },
  ]);

  private start(): PaymentRequest {
    const row = this.params.rowData ?? {};
    return {
      request_type: row.request_type ?? '',
      price: String(row.price ?? ''),
      end_submit_date: row.data_Latest ?? '',
      request_date: row.request_date || today(),
      remark: row.remark ?? '',
      file_url: attachmentsOf(row),
    };
  }

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: ({ file_url, ...request }) => {
      const { pjId: projectid, rowData } = this.params;
      const data = { remind_id: rowData?.id ?? '', ...request, file_url: JSON.stringify(file_url) };
      return this.api.post(
        this.isEdit ? 'editurl' : 'submitUrl',
        { data },
        { token: { query: 'token' }, query: { projectid } },
      );
    },
    done: '提交成功',
    then: () => {
      this.params.reBack?.();
      if (this.params.rowData) this.back();
      // The day of the last request is not taken for that of the next.
      else this.form.reset({ request_date: '' });
    },
  });

  protected override renderFooter() {
    return <CusBottomButton text={this.isEdit ? '确认修改' : '确认请款'} onClick={this.submit} />;
  }
}
