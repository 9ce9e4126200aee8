import { inTurn, success, type Outcome } from '@/base/outcome';
import { WorkflowApplyForm, type ApplyParams, type WorkflowTemplateField } from '@/workflow/parts';
import { goodsReturn, type GoodsReturn } from './goodsReturn';

export interface GoodsPageParams extends ApplyParams {
  /** The two fields of the goods: their lines, and the files that name them. */
  listBoxField?: WorkflowTemplateField;
  fileField?: WorkflowTemplateField;
  /** What was filled in before. */
  baseForm: GoodsReturn;
  /** The form where that was. It closes with the application. */
  listPageKey: string;
}

/** The second half of an application: what goes back. Only here all of it is saved. */
export abstract class GoodsPage extends WorkflowApplyForm<GoodsReturn, GoodsPageParams> {
  protected override process = goodsReturn;
  protected abstract readonly field?: WorkflowTemplateField;

  protected override get buttonText() {
    return '提交';
  }

  protected override get listPageKey() {
    return this.params.listPageKey;
  }

  /** Who goes back a page and comes again, by either way, still sends the same application. */
  protected override get doubtKey() {
    return `goods of ${this.listPageKey}`;
  }

  protected override getData(): Promise<Outcome<unknown>> {
    this.dropDownData = structuredClone([this.field!]);
    return inTurn(
      () => this.getSelectData(),
      async () => success(await this.getRowDataState()),
    );
  }

  protected override getPostFormData() {
    const { formData, nextNode } = super.getPostFormData();
    const { lbReturnDetails, wfReturnDetailsFile } = this.rowData.form ?? {};
    const id = this.apply_id || undefined;
    const stored = { lbReturnDetails, wfReturnDetailsFile };
    return { formData: { ...this.params.baseForm, ...stored, ...formData, id }, nextNode };
  }

  /** The form where it began closes, too: whoever swipes back to it would save the application a second time. */
  protected override gotoApproval(form: GoodsReturn) {
    this.link.close(this.listPageKey);
    return super.gotoApproval(form);
  }

  protected override onEditSuccess() {
    this.link.close(this.listPageKey);
    super.onEditSuccess();
  }
}
