import type { Applicant, FormItem, WorkflowTemplateField } from '@/workflow/parts';
import { CaseForm } from '../quality/CaseForm';
import type { Case } from '../quality/quality';
import { optionsRequest } from '../quality/rules';
import { subsidyProcess } from './subsidy';

/** They begin with their first option. */
const preset = [
  ...['subsidyMethods', 'lbSubsidyCalc', 'lbOurTax'],
  ...['lbOurLeaveFactory', 'lbOurHandle', 'lbOurDoorCloser'],
];

/** The form of a subsidy, which is on its way as soon as it is sent. */
export class SalesSubsidiesAdd extends CaseForm {
  protected override process = subsidyProcess;
  protected override readonly sendsAtOnce = true;
  protected override readonly checksOptionalRows = false;

  protected override getFieldHttpParams(field: WorkflowTemplateField) {
    return optionsRequest(
      {
        lb_product_category: 'category',
        wf_problem_category: 'problemCategory',
        wf_after_sales_dept: 'alone',
        wf_problem_level: 'later',
      },
      field,
      { templateId: this.templateId, applyType: this.params.applyType },
    );
  }

  protected override buildEvent(item: FormItem<Case>, form: Case, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    const key = String(item.postLabel);
    if (!preset.includes(key) || !Array.isArray(item.data)) return;
    const [first] = item.data;
    if (inListBox) item.initValue = first;
    else if (this.takesPreset(key)) this.selectSingle(first, item.postLabel!);
  }

  protected override takeApplicant(person: Applicant = {}) {
    super.takeApplicant(person);
    this.values.applyUserDept = person.erpDeptName || person.erpDept;
  }
}
