import type { WorkflowTemplateField } from './records';

const stepField = (
  code: string,
  fieldName: string,
  settings: Partial<WorkflowTemplateField>,
): WorkflowTemplateField => ({
  fieldName,
  fieldLabel: `wf_trans_${code}`,
  showColumn: `next_${code}`,
  fieldType: 'select',
  dataBlock: '审核信息',
  showOrHide: 0,
  mustHaveValue: 1,
  onlyRead: 0,
  labelName: 'username',
  ...settings,
});

/** The fields with which a step of approval goes on. Screens fill in their options, so each call gives new ones. */
export const getCheckNode = () => ({
  checkNext: stepField('check_next', '下一步', { labelName: 'nodeName' }),
  checkUser: stepField('check_user', '审核人', { showOrHide: 4 }),
  curccUser: stepField('curcc_user', '抄送人', { mustHaveValue: 0 }),
  returnUser: stepField('check_return_user', '退回人员', { showOrHide: 4 }),
  returnStep: stepField('check_return', '退回步骤', { labelName: 'nodeName' }),
});
