import { tokenInQuery } from '@/kit/Api';
import { CusBottomButton } from '@/ui/CusBottomButton';
import type { RowForm } from '@/ui/form/RowForm';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { archives, type ArchiveKind, type ArchiveRecord } from './archives';

export interface ArchivesInfoAddParams {
  pageLabel: ArchiveKind;
  /** To change it; a new one without it. */
  rowData?: ArchiveRecord;
  /** Called after every save. */
  callback?(): void;
}

interface SaveSteps<Values> {
  check?(values: Values): string | false;
  /** What is saved of them. */
  record(values: Values): ArchiveRecord;
  saved?(values: Values): unknown;
}

/** Adds records to an archive, one after the other, or changes one. */
export abstract class ArchiveForm extends RowFormScreen<ArchivesInfoAddParams> {
  protected abstract readonly submit: () => Promise<boolean>;
  private readonly isEdit = Boolean(this.params.rowData?.id);
  private readonly action = this.isEdit ? '编辑' : '新增';
  override title = `${this.action}${this.params.pageTitle ?? ''}`;

  protected saves<Values extends object>(form: RowForm<Values>, { check, record, saved }: SaveSteps<Values>) {
    return this.sends(form, {
      check,
      wait: '',
      send: (values) =>
        this.api.post(archives[this.params.pageLabel].save, { data: record(values) }, tokenInQuery),
      done: this.isEdit ? '编辑成功' : '添加成功',
      then: (_, values) => {
        void saved?.(values);
        this.params.callback?.();
        if (this.isEdit) this.back();
        else form.reset();
      },
    });
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" btnStyle={{ width: '65%' }} onClick={this.submit} />;
  }
}
