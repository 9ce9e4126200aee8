/** The screens of the engine, which come to the browser as one file. */
export { SelApprover } from './detail/SelApprover';
export { WorkflowDetailView } from './detail/WorkflowDetailView';
export { WorkflowTransfer } from './list/WorkflowTransfer';
export { SelectOrderList } from './orders/SelectOrderList';
export { DeclareAdd, DeclareApproval, DeclareIndex } from './processes/declare';
