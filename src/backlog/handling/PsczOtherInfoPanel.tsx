import { RefusedScans } from '@/scan';
import { TypedRow } from '@/stock/parts';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import type { HandlingOtherInfo, SaleMode } from './handling';
import { customerSearch, saleModeRow } from './infoRows';

interface PanelParams {
  otherInfo: HandlingOtherInfo;
  saleModeData: SaleMode[];
  confirm(changed: HandlingOtherInfo): void;
}

/** What the application says beside its products, to be changed between two scans. */
export class PsczOtherInfoPanel extends RowFormScreen<PanelParams> {
  protected override form = this.rowForm<HandlingOtherInfo>(this.params.otherInfo, () => [
    { kind: 'show', title: '申请类型', text: '积压处理申请' },
    {
      kind: 'pick',
      title: '选择客户',
      field: 'customer',
      hint: '请选择客户',
      required: false,
      pick: () => void this.visit('invoicingTypeSearch', customerSearch(this.endpoints, this.form)),
    },
    this.typed('remark', '备注', '输入备注信息（选填）'),
    this.typed('clReason', '处理原因', '请输入处理原因'),
    { ...saleModeRow(this.params.saleModeData), required: false },
    this.typed('hander', '经手人', '输入经手人'),
  ]);

  /** A text that keeps no code, though the scanner types into whatever has the focus. */
  private typed(
    field: 'remark' | 'clReason' | 'hander',
    title: string,
    placeholder: string,
  ): Row<HandlingOtherInfo> {
    return {
      kind: 'own',
      field,
      render: (set) => (
        <TypedRow
          {...{ title, placeholder }}
          maxLength={100}
          multiline={field === 'clReason'}
          value={this.form.values[field]}
          onChangeText={(text) => set({ [field]: text })}
        />
      ),
    };
  }

  private confirm = () => {
    this.form.tidy();
    this.params.confirm(this.form.values);
  };

  protected override renderFooter() {
    return (
      <>
        <RefusedScans />
        <CusBottomButton text="确定" onClick={this.confirm} />
      </>
    );
  }
}
