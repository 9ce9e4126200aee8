/** The screens of the engine, which come to the browser as one file. */
export { SelApprover } from './detail/SelApprover';
export { WorkflowDetailView } from './detail/WorkflowDetailView';
export { WorkflowApplyForm } from './form/WorkflowApplyForm';
export { WorkflowApprovalForm } from './form/WorkflowApprovalForm';
export { ContentWorkFlowIndex } from './list/ContentWorkFlowIndex';
export { WorkFlowIndex } from './list/WorkFlowIndex';
export { WorkflowTransfer } from './list/WorkflowTransfer';
