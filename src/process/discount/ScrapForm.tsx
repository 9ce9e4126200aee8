import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { spendTap } from '@/base/taps';
import { leadingNumber } from '@/kit/money';
import {
  WorkflowApplyForm,
  type Applicant,
  type FieldValues,
  type FormItem,
  type ListBoxInfo,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import type { LineKeys, ScrapApplication } from './scrap';

interface Person extends Applicant {
  deptName?: string;
}

/** The form in which goods are listed to be scrapped. A side names its list of goods and draws it. */
export abstract class ScrapForm<Form extends ScrapApplication> extends WorkflowApplyForm<Form> {
  /** `box` is the field that holds the goods. */
  protected abstract readonly goods: LineKeys & { box: string };

  protected abstract renderGoods(): ReactNode;

  /** What a line must have beside its quantity. */
  protected isComplete(_line: FieldValues) {
    return true;
  }

  protected get lines(): FieldValues[] {
    return ((this.listBoxInfo as ListBoxInfo)[this.goods.box] ??= []);
  }

  /** Lines came, went or were changed. What is added up of them follows here. */
  protected linesChanged() {
    this.markFilledIn();
    this.redraw();
  }

  /** Nothing is merged: the same goods may stand in two lines. */
  protected addLines = (lines: FieldValues[]) => {
    this.lines.push(...lines);
    this.linesChanged();
  };

  protected deleteLine(line: FieldValues) {
    // The next one moves under the finger.
    spendTap();
    this.lines.splice(this.lines.indexOf(line), 1);
    this.linesChanged();
  }

  protected override buildObj(field: WorkflowTemplateField, inListBox = false) {
    // It has no line until the user brings one.
    const isGoods = field.showColumn === this.goods.box;
    return super.buildObj(isGoods ? { ...field, notInitDefault: true } : field, inListBox);
  }

  protected override buildEvent(item: FormItem<Form>, form: Form, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    if (item.postLabel === this.goods.box) item.renderView = () => this.renderGoods();
  }

  protected override takeApplicant({ erpDeptName, deptName, phone }: Person = {}) {
    this.form.applyDept = erpDeptName || deptName || '';
    this.form.wfApplyUserPhone = phone;
  }

  private get problem() {
    const { lines, goods } = this;
    if (!lines.length || !lines.every((line) => this.isComplete(line))) return '请完善报废明细！';
    const empty = lines.findIndex((line) => !((leadingNumber(line[goods.quantity]) ?? 0) > 0));
    return empty >= 0 && `第${empty + 1}项明细的数量小于0！`;
  }

  protected override async submit() {
    Keyboard.dismiss();
    const { problem } = this;
    if (!problem) return super.submit();
    this.tell(problem);
    return false;
  }
}
