import { listOf } from '@/kit/listOf';
import type { TreeNode } from '@/ui/pickers/MutilTreeSelect';
import {
  FormItemType,
  WorkflowApplyForm,
  type ApplyParams,
  type FieldHttpParams,
  type FormItem,
  type WorkflowNode,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { dateTitle, loading, type LoadSample } from './loading';

export interface LoadSampleAddParams extends ApplyParams {
  /** The card that opened the form. It shows what was before, and closes with a saved form. */
  curkey?: string;
}

/** The service says "无" where the user belongs to no department. */
const known = (department?: string) => (department === '无' ? undefined : department);

export class LoadSampleAdd extends WorkflowApplyForm<LoadSample, LoadSampleAddParams> {
  protected override process = loading;
  override title = this.changesSaved ? '修改无忧上样' : '新增无忧上样';

  protected override get buttonText() {
    return '提交';
  }

  protected override initStateData() {
    const { id, text, dept, deptSecond } = this.userInfo;
    return {
      form: {
        wfBusinessOperator: { id, text },
        wfBusinessDept: known(dept),
        wfDeptSecond: known(deptSecond),
      },
    };
  }

  /** The tree of departments loads itself. */
  protected override getFieldHttpParams(field: WorkflowTemplateField): FieldHttpParams {
    return { method: field.showColumn === 'wfBusinessDept' ? 'none' : 'get' };
  }

  /** The applicant chooses who checks it first. */
  protected override offerApprovers(node: WorkflowNode) {
    super.offerApprovers(node);
    const field = this.dropDownData.find(({ fieldLabel }) => fieldLabel === 'sale_standard_users');
    if (!field) return;
    field.fieldOptionalValue = listOf(node.checkUserList).map((user) => ({ ...user, text: user.username }));
  }

  protected override buildEvent(item: FormItem<LoadSample>, form: LoadSample, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    // Without a hint of its own an item names itself.
    item.placeholder = item.subTitle;
    if (item.fieldLabel === 'is_for_other') item.type = FormItemType.switch;
    if (item.postLabel === 'wfSigningDate') item.title = dateTitle(form);
    if (item.postLabel === 'wfDeptSecond') Object.assign(item, { disabled: true, notRequired: true });
    if (item.postLabel === 'wfBusinessDept') {
      item.type = FormItemType.tree;
      item.onSelect = (department?: TreeNode) => {
        form.wfBusinessDept = department?.name;
        form.wfDeptSecond = department?.pName;
        this.redraw();
      };
    }
    if (item.type === FormItemType.files) {
      item.fileTypeImg = 'picture';
      item.subTitle ||= `上传图片，最多${item.maxLength}张`;
    }
  }

  protected override get savedWith() {
    const { ccUserList: _, ...currentNode } = super.savedWith.currentNode;
    return { currentNode };
  }

  protected override getPostFormData() {
    const posted = super.getPostFormData();
    const { formData } = posted;
    if ('isForOther' in formData) formData.isForOther ??= { id: '1', text: '否' };
    return posted;
  }

  /** The service itself sends on what was saved. */
  protected override async gotoApproval() {
    this.tell(this.changesSaved ? '修改成功!' : '提交成功！');
    this.onEditSuccess();
  }

  protected override onEditSuccess() {
    const { curkey } = this.params;
    if (curkey) this.link.close(curkey);
    super.onEditSuccess();
  }
}
