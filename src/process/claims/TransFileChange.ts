import { success, type Outcome } from '@/base/outcome';
import {
  TemplateFieldsForm,
  type Choice,
  type Ending,
  type FieldValues,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { askDictionary } from '../transfer/askDictionary';
import { claims, type Claim } from './claims';

/** The service changes such a claim by itself; for any other reason it is filled in anew. */
const wrongClaimant = '认领主体错误';

/** Why a claim has to be changed. */
export class TransFileChange extends TemplateFieldsForm<Claim> {
  protected override process = claims;
  protected override readonly buttonText = '变更';
  protected override readonly doneWords = '变更成功';
  protected override edited = {
    extraChangeReason: { fieldName: '变更原因', textTips: '请选择资金认领变更的原因', mustHaveValue: 1 },
  };

  protected override getFieldHttpParams(field: WorkflowTemplateField) {
    return askDictionary(this.templateId, field);
  }

  protected override getPostData(fields: FieldValues) {
    const { billNo: originalBillNo } = this.rowData.form ?? {};
    return { originalId: this.apply_id, originalBillNo, extraIsChangeApply: '1', ...fields };
  }

  protected override async doPost(): Promise<Outcome<Ending>> {
    const { extraChangeReason } = this.posted;
    if ((extraChangeReason as Choice).text === wrongClaimant) return super.doPost();
    return success(() => this.fillInAnew(extraChangeReason as Choice));
  }

  private fillInAnew(extraChangeReason: Choice) {
    const { form } = this.rowData;
    const marks = { extraOriginalBillNo: form?.billNo, extraIsChangeApply: '1', extraChangeReason };
    this.replace('TransFileAddNew', {
      ...this.params,
      title: '变更操作',
      isAgainUp: true,
      // The list goes on showing its own.
      rowData: { ...this.rowData, form: { ...form, ...marks, billNo: undefined } },
    });
  }

  protected override navBar() {
    const { title } = super.navBar();
    return { title, rightButtonTitle: '取消', onRightButtonPress: this.leave };
  }
}
