import { RefusedScans } from '@/scan';
import { TypedRow } from '@/stock/parts';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import type { HandlingOtherInfo, SaleMode } from './handling';
import { customerSearch, infoRows } from './infoRows';

interface PanelParams {
  otherInfo: HandlingOtherInfo;
  saleModeData: SaleMode[];
  confirm(changed: HandlingOtherInfo): void;
}

/** What the application says beside its products, to be changed between two scans. */
export class PsczOtherInfoPanel extends RowFormScreen<PanelParams> {
  protected override form = this.rowForm<HandlingOtherInfo>(this.params.otherInfo, () => {
    const { customer, saleMode, reason, handler, remark } = infoRows(this.params.saleModeData, () =>
      this.push('invoicingTypeSearch', customerSearch(this.endpoints, this.form)),
    );
    /** A text that takes no code, whichever field the scanner types into. */
    const typed = (
      field: 'remark' | 'clReason' | 'hander',
      title: string,
      placeholder: string,
    ): Row<HandlingOtherInfo> => ({
      kind: 'own',
      field,
      render: (set) => (
        <TypedRow
          title={title}
          placeholder={placeholder}
          maxLength={100}
          value={this.form.values[field]}
          onChangeText={(text) => set({ [field]: text })}
        />
      ),
    });
    return [
      { kind: 'show', title: '申请类型', text: '积压处理申请' },
      { ...customer, title: '选择客户', hint: '请选择客户', required: false },
      typed('remark', remark.title, remark.hint),
      typed('clReason', reason.title, reason.hint),
      { ...saleMode, required: false },
      typed('hander', handler.title, '输入经手人'),
    ];
  });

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
