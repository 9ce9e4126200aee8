import type { ReactNode } from 'react';
import { daysFrom } from '@/base/tools/days';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { RowForm } from '@/ui/form/RowForm';
import type { Row } from '@/ui/form/rows';
import type { EvidenceSettings } from './evidence/evidence';
import { EvidenceSection } from './evidence/EvidenceSection';

const isNone = (value: unknown) => typeof value === 'string' && value.trim() === '无';

/** Rows in which "无" is no answer where one is asked for. */
const wantingAnswers = <Values extends object>(rows: Row<Values>[], values: Values) =>
  rows.map((row) =>
    'field' in row && isNone(values[row.field as keyof Values]) ? { ...row, filled: false } : row,
  ) as Row<Values>[];

/** Rows that need not be filled in, but for one of them. */
export const optionalRows = <Values extends object>(rows: Row<Values>[], butFor?: keyof Values) =>
  rows.map((row) => {
    if (row.kind === 'own') return { ...row, missing: '' };
    if (row.kind === 'lines') {
      return { ...row, rows: (...line: Parameters<typeof row.rows>) => optionalRows(row.rows(...line)) };
    }
    return 'field' in row ? { ...row, required: row.field === butFor } : row;
  }) as Row<Values>[];

/** A form that a list of cases opens and that is done once it is sent. */
export abstract class AfterSaleForm<Params extends { callback?(): void }> extends RowFormScreen<Params> {
  protected abstract doSumbit: () => unknown;

  protected get submitText() {
    return '提交';
  }

  protected override rowForm<Values extends object>(start: Values, rows: (values: Values) => Row<Values>[]) {
    return super.rowForm(start, (values) => wantingAnswers(rows(values), values));
  }

  /** The photos and the video of this form, and where they go. */
  protected evidenceSection(settings: EvidenceSettings, upload: () => string) {
    return new EvidenceSection({ settings, form: () => this.form, upload, busy: this.busy });
  }

  /** Lets the user pick the first or the last day of a repair. Neither moves beyond the other one. */
  protected async pickRepairDay(form: RowForm<any>, day: string, [first, last]: readonly [string, string]) {
    const date = await this.pickDate(form.values[day]);
    if (!date) return;
    const days = { ...form.values, [day]: date };
    if (daysFrom(days[first], days[last])! < 0) {
      return this.tell(
        day === first ? '处理开始日期必须小于处理完成日期' : '处理完成日期必须大于处理开始日期',
      );
    }
    form.set({ [day]: date });
  }

  protected saved = () => {
    this.params.callback?.();
    this.back();
  };

  protected override renderFooter(): ReactNode {
    return <CusBottomButton text={this.submitText} onClick={this.doSumbit} />;
  }
}
