import { success } from '@/base/outcome';
import { WorkflowApplyForm, type WorkflowTemplateField } from '@/workflow/parts';
import { goodsReturn, isImported, type GoodsReturn } from './goodsReturn';

const isOfGoods = ({ showColumn }: WorkflowTemplateField) =>
  showColumn === 'lbReturnDetails' || showColumn === 'wfReturnDetailsFile';

/** The first half of an application: who returns something, and where to. The goods have a page of their own. */
export class TakeBackGoodsAddWorkflow extends WorkflowApplyForm<GoodsReturn> {
  protected override process = goodsReturn;
  private goodsFields: WorkflowTemplateField[] = [];

  protected override get buttonText() {
    return '下一步';
  }

  protected override getSelectData() {
    this.goodsFields = this.dropDownData.filter(isOfGoods);
    this.dropDownData = this.dropDownData.filter((field) => !isOfGoods(field));
    return super.getSelectData();
  }

  /** Nothing is saved before the goods are there. */
  protected override async send() {
    return success(() => this.toGoods());
  }

  private toGoods() {
    this.markFilledIn();
    const fieldOf = (key: string) => this.goodsFields.find(({ showColumn }) => showColumn === key);
    const { templateId, dropDownDataMap, apply_id, rowData } = this;
    const { title, userInfo, callback } = this.params;
    this.push(isImported(this.form) ? 'TakeBackGoodsImport' : 'TakeBackGoodsInput', {
      templateId,
      title,
      dropDownDataMap,
      userInfo,
      apply_id,
      rowData,
      callback,
      listBoxField: fieldOf('lbReturnDetails'),
      fileField: fieldOf('wfReturnDetailsFile'),
      baseForm: this.getPostFormData().formData,
      listPageKey: this.link.key,
    });
  }
}
