import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { orRetry } from '@/ui/form/orRetry';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { CustomerRole, SubAccount } from './accounts';

export interface ChildAccountEditParams {
  urls: Urls;
  /** The account to change; a new one without it. */
  rowData?: SubAccount;
  callback(saved: Partial<SubAccount>): void;
}

export class ChildAccountEdit extends RowFormScreen<ChildAccountEditParams> {
  override title = '添加子账号';
  protected override backend = 'customer' as const;

  form = this.rowForm<Pick<SubAccount, 'customerName' | 'telephone' | 'customerRole'>>(
    {
      customerName: this.params.rowData?.customerName ?? '',
      telephone: this.params.rowData?.telephone ?? '',
      customerRole: listOf(this.params.rowData?.customerRole),
    },
    () => [
      {
        kind: 'text',
        title: '客户姓名',
        field: 'customerName',
        hint: '必填',
        missing: '请输入客户姓名',
        arrow: true,
      },
      {
        kind: 'text',
        title: '客户电话',
        field: 'telephone',
        hint: '必填',
        missing: '请输入客户电话',
        keyboard: 'phone-pad',
        arrow: true,
      },
      orRetry(
        this.rights,
        {
          kind: 'choices',
          title: '权限选择',
          note: '（必填可多选）',
          field: 'customerRole',
          options: this.rights.data,
          label: 'roleName',
          chips: true,
          missing: '请选择客户权限',
        },
        this.loadRights,
      ),
    ],
  );

  private rights = this.loads(() => this.api.get<CustomerRole[]>('roleList'), { later: true });

  save = this.sends(this.form, {
    wait: '提交中',
    send: (fields) => this.api.post('addUrl', { id: this.params.rowData?.id, ...fields }),
    done: () => (this.params.rowData ? '修改成功' : '添加成功！'),
    then: (_, fields) => {
      const { rowData, callback } = this.params;
      callback(rowData ? { ...rowData, ...fields } : {});
      this.back();
    },
  });

  private loadRights = () => this.busy.during(this.rights.reload());

  protected override opened() {
    void this.loadRights();
  }

  protected override renderFooter() {
    return <CusBottomButton onClick={this.save} />;
  }
}
