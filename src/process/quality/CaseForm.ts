import { isDataValid } from '@/base/isDataValid';
import { pending, success } from '@/base/outcome';
import {
  itemRules,
  WorkflowApplyForm,
  type ApplyParams,
  type Choice,
  type FieldKey,
  type FormItem,
} from '@/workflow/parts';
import type { Case } from './quality';
import { askForProblem, levelOf } from './rules';

export interface CaseParams extends ApplyParams {
  /** The kind of product that the list is for. */
  applyType?: string | number;
}

const tracing = '中间产品质量追溯';

/** What is not asked of a complaint that only traces a fault back, and what of all others. */
const unasked = {
  tracing: ['estimatedLosses', 'expectedProcessing'],
  others: [
    ...['customerName', 'doorProductNumber', 'doorProblem', 'doorRepairDeadline'],
    ...['travelFee', 'materialFee', 'laborFee', 'freightFee', 'otherFee', 'totalRepairFee'],
  ],
};

/** The form of an application about faulty products: their orders, the loss, who complains. */
export abstract class CaseForm extends WorkflowApplyForm<Case, CaseParams> {
  protected override get itemRules() {
    const { fields, types } = itemRules;
    return { types, fields: { ...fields, lb_product_category: types.radio } };
  }

  /** What the form fills in by itself, by the label of its field. */
  protected get kinds(): Record<string, Choice> {
    const { applyType } = this.params;
    return { wf_category: { id: applyType === '门配' ? '2' : '1', text: String(applyType ?? '') } };
  }

  protected override async getRowDataState() {
    // Hidden first: nobody could choose a stored one anew.
    for (const field of this.dropDownData) if (field.fieldLabel === 'wf_category') field.showOrHide = 1;
    await super.getRowDataState();
    for (const { fieldLabel = '', showColumn } of this.dropDownData) {
      const kind = this.kinds[fieldLabel];
      if (kind && !isDataValid(this.values[showColumn])) this.values[showColumn] = kind;
    }
  }

  protected override buildEvent(item: FormItem<Case>, form: Case, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    askForProblem(item, form.businessNature);
    const key = String(item.postLabel);
    const complaint = form.complaintCategory?.text;
    if (complaint && unasked[complaint === tracing ? 'tracing' : 'others'].includes(key)) {
      item.checkIsHidden = () => true;
    }
    if (key === 'estimatedLosses') {
      item.onFocus = () => this.expect('level');
      item.onBlur = () => void this.calLosses();
    }
  }

  protected override selectSingle(value: unknown, key: FieldKey<Case>, item?: FormItem) {
    super.selectSingle(value, key, item);
    if (key === 'businessNature' || key === 'complaintCategory') void this.calLosses();
  }

  private calLosses() {
    const { businessNature: nature, estimatedLosses: losses, problemLevel: level } = this.form;
    const asksForLoss = this.form.complaintCategory?.text !== tracing;
    return this.derive(
      'level',
      () =>
        asksForLoss
          ? levelOf(this.api, this.urls.wf_problem_level, { nature, losses, level })
          : pending(async () => success('')),
      (found) => (this.form.problemLevel = found),
      { mayFail: true },
    );
  }
}
