import { backends } from '@/base/backends';
import { EscPrinterModule } from '@/base/native/printer';
import { pending, success } from '@/base/outcome';
import { cheackNonInteger } from '@/base/tools/checks';
import type { Row } from '@/ui/form/rows';
import { BasePrinterPage } from './BasePrinterPage';
import { LabelPreview } from './LabelPreview';
import { LabelPrinter } from './LabelPrinter';
import { counterfoil, labelPage, mainLabel, type LabelPlan } from './shippingLabels';

export interface LabelPrintParams {
  /** The number of the waybill. */
  invoiceNum: string;
}

/** The fields that are free texts. */
type TextField = Exclude<keyof LabelPlan, 'totalNumber'>;

/** A count of pieces as it was typed; what is none counts as 0. */
const changeDoorNum = (typed: string) => {
  if (!typed) return '';
  return cheackNonInteger(typed) ? String(Number(typed)) : '0';
};

const calcuteTotal = ({ doorNumber, fittingNumber }: LabelPlan) =>
  [doorNumber, fittingNumber].reduce<number>((sum, count) => sum + (Math.trunc(Number(count)) || 0), 0);

/** Prints the labels of a shipping plan: one for every piece, and a counterfoil. */
export class LabelPrintPage extends BasePrinterPage<LabelPrintParams> {
  override title = '标签打印';
  protected override backend = { ...backends.order, token: { query: 'token' } };
  protected override entry = this.enters({
    tokenUrl: this.params.urls?.tokenUrl ?? '',
    table: () => this.params.urls,
  });

  private readonly plan = this.loads<LabelPlan | null>(() =>
    pending(async () => {
      const { invoiceNum } = this.params;
      const reply = await this.api.get<LabelPlan | null>('printDetail', { invoiceNum });
      if (reply.ok && reply.data) this.form.fill(reply.data);
      return reply;
    }),
  );

  form = this.rowForm<LabelPlan>({}, (plan) => {
    const text = (title: string, field: TextField): Row<LabelPlan> => ({
      kind: 'text',
      title,
      field,
      required: false,
    });
    const count = (title: string, field: 'doorNumber' | 'fittingNumber'): Row<LabelPlan> => ({
      kind: 'text',
      title,
      field,
      required: false,
      keyboard: 'number-pad',
      maxLength: 4,
      typed: changeDoorNum,
      follows: (typed: string) => ({ totalNumber: calcuteTotal({ ...plan, [field]: typed }) }),
    });
    return [
      { kind: 'heading', title: '产品信息' },
      { kind: 'show', title: '运单号', text: this.params.invoiceNum },
      count('门产品', 'doorNumber'),
      count('配件', 'fittingNumber'),
      { kind: 'show', title: '合计', text: `${plan.totalNumber ?? 0} 件` },
      { kind: 'heading', title: '收货信息' },
      text('收货人', 'recipientName'),
      text('联系电话', 'recipientPhone'),
      text('收货地址', 'recipientAddress'),
      text('详细地址', 'recipientAddressDetails'),
      { kind: 'heading', title: '物流信息' },
      text('物流名称', 'logisticName'),
      text('物流地址', 'logisticAddress'),
      text('物流电话', 'logisticPhone'),
    ];
  });

  /** Keeps the plan as it is corrected. */
  private readonly saving = {
    check: ({ doorNumber, fittingNumber }: LabelPlan) =>
      !(Number(doorNumber) > 0 || Number(fittingNumber) > 0) && '请输入门产品或配件的数量！',
    wait: '保存中',
    send: (plan: LabelPlan) => this.api.post('saveUrl', plan),
    done: '保存成功',
  };
  private save = this.sends(this.form, this.saving);

  protected override doSubmit = this.sends(this.form, {
    ...this.saving,
    ask: { title: '确认打印！', text: '确认信息无误，立即保存打印？', cancel: '关闭', ok: '打印' },
    then: () => this.printLabels(),
  });

  /** The labels in their order, each as it is wanted: one for every piece, then the counterfoil. */
  private labelAt(index: number) {
    const plan = this.form.values;
    const { invoiceNum } = this.params;
    return index < this.total
      ? mainLabel(plan, invoiceNum, index + 1, this.total)
      : counterfoil(plan, invoiceNum, this.total);
  }

  private get total() {
    return Number(this.form.values.totalNumber) || 0;
  }

  private printLabels = () =>
    this.run({
      check: () => this.total <= 0 && '无门产品或配件数量',
      wait: '传输打印中',
      holds: true,
      send: async () => {
        for (let index = 0; index <= this.total; index += 1) {
          const printed = await this.Printer.printTable(this.labelAt(index), labelPage);
          if (!printed.ok) return printed;
        }
        return success(null);
      },
      done: EscPrinterModule.isPreview ? '预览完成，标签未打印' : '打印成功',
    });

  protected override navBar() {
    return this.plan.phase === 'ready'
      ? { rightButtonTitle: '保存', onRightButtonPress: () => void this.save() }
      : {};
  }

  protected override renderFields() {
    return (
      <>
        {super.renderFields()}
        {EscPrinterModule.isPreview && this.total > 0 && (
          <LabelPreview
            count={this.total + 1}
            pageAt={(index) => new LabelPrinter().pageOf(this.labelAt(index), labelPage)}
          />
        )}
      </>
    );
  }

  protected override renderFooter() {
    return this.renderPrintBtn();
  }

  protected override renderContent() {
    const draw = () => (
      <>
        {this.renderDevice()}
        {super.renderContent()}
      </>
    );
    return <>{this.renderLoadable(this.plan, draw, '查无数据')}</>;
  }
}
