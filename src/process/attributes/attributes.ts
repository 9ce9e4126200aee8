import type { Choice, FieldValues, InstanceForm, ListBoxValue, WorkflowProcess } from '@/workflow/parts';

/** New values of attributes, and colours that a client asks for by a board of his own. */
export const attributes: WorkflowProcess = {
  templateId: '-1',
  title: '工作流申请',
  list: 'queryPageListApp',
  form: 'ApplyAttributeAdd',
  approval: 'ApplyAttributeApproval',
  detail: 'ApplyAttributeDetail',
};

/** Choices under columns that the service brings for a single row. */
export type Constraints = ListBoxValue<Record<string, Choice | null>>;

interface GoodsCategory extends Choice {
  wfReceivingDept?: string;
}

export interface AttributeForm extends InstanceForm {
  wfApplyUser?: Choice;
  wfApplyUserDept?: string;
  wfContacts?: string;
  wfApplyReason?: string;
  wfSourceCompany?: string;
  wfExpressDelivery?: string;
  wfGoodsCategory?: GoodsCategory;
  wfReceivingDept?: string;
  wfBase?: Choice;
  wfProductType?: Choice;
  wfApplyDetail?: ListBoxValue<{
    lbProductBase?: Choice;
    lbProductType?: Choice;
    lbAttributeName?: Choice;
    lbAttributeValue?: string;
    lbApplyNature?: Choice;
    lbLbConstraintList?: Constraints;
  }>;

  // Filled in at the steps of a colour board.
  nfCheckSurfaceCode4403?: Choice;
  nfColorPaletteConfirm4406?: Choice;
  nfSurfaceCodeConf4406?: ListBoxValue<{
    lbProductBase?: Choice;
    lbProductType?: Choice;
    lbSurfaceMode?: Choice;
    lbLbCodeConf?: Constraints;
    lbLbConstraintList?: Constraints;
    lbAttributeValue?: string;
  }>;
}

export type AttributeRow = FieldValues & {
  lbProductBase?: Choice;
  lbProductType?: Choice;
  lbAttributeName?: Choice;
  lbAttributeValue?: string;
  lbSurfaceMode?: Choice;
};
