/**
 * What the processes of other modules are built of. It stands apart from `index.ts`, which the app loads when it
 * starts.
 */
export { BottomEditView } from './cells/BottomEditView';
export { BaseDetailLinearView } from './detail/BaseDetailLinearView';
export type { DetailBlock, DisplayItem } from './detail/displayItem';
export { ItemView as DetailItemView } from './detail/ItemView';
export { ProcessDetailView } from './detail/ProcessDetailView';
export { WorkflowDetailView, type DetailParams } from './detail/WorkflowDetailView';
export { BoxCard, BoxControl, cardStyles } from './fields/BoxCard';
export { CusAddButton } from './fields/CusAddButton';
export { CusBottomButton } from './fields/CusBottomButton';
export { FieldRow, fieldStyles, FieldTitle, RowEnd } from './fields/FieldRow';
export { FileListView } from './fields/FileListView';
export { fileKeys, keptFile } from './fields/files';
export { FormItemType, type FormItem } from './fields/FormItem';
export { GridView } from './fields/GridView';
export { ImageView } from './fields/ImageView';
export { ItemView } from './fields/ItemView';
export { rowKey } from './fields/listBox';
export { OrderNoInputModal } from '@/ui/orders/OrderNoInputModal';
export { QualityProblemPicker } from '@/ui/pickers/QualityProblemPicker';
export { SelectView } from './fields/choices/SelectView';
export { WorkFlowFormView } from './fields/WorkFlowFormView';
export { ApprovalWithHistory } from './form/ApprovalWithHistory';
export { itemRules, type ItemRules } from './form/items';
export type { FieldHttpParams } from './form/loading';
export { SubmittedApproval } from './form/SubmittedApproval';
export type { Ending } from './form/WorkflowForm';
export { TemplateFieldsForm } from './form/TemplateFieldsForm';
export { WorkflowApplyForm, type Applicant, type ApplyParams } from './form/WorkflowApplyForm';
export { WorkflowApprovalForm, type ApprovalParams } from './form/WorkflowApprovalForm';
export { getVlaue } from './list/getVlaue';
export { ContentIndexList } from './list/ContentIndexList';
export { ContentWorkFlowIndex } from './list/ContentWorkFlowIndex';
export { IndexList } from './list/IndexList';
export type { IndexListParams, ListQuery, ListReply } from './list/params';
export { ArrowLine, NodeLine } from './list/NodeLine';
export { RowActionButtons } from './list/RowActionButtons';
export type { RowAction, RowCode } from './list/rowActions';
export type { Card } from './list/RowCard';
export { plainBadgeColors, statusBadgeColors, statusName } from './list/StatusBadge';
export { StatusFilter } from './list/StatusFilter';
export { TodoMenu, type TodoEntry, type TodoMenuParams } from './list/TodoMenu';
export { WorkFlowIndex, type WorkFlowIndexParams } from './list/WorkFlowIndex';
export { workflowByHeaders } from './fetchHttpData';
export type { WorkflowProcess } from './process';
export { callWorkflow } from './protocol';
export { WorkflowTools } from './WorkflowTools';
export { storedOrder, type OrderLine } from './orders/orderLine';
export type {
  BoxRow,
  Choice,
  ExtraInfo,
  FieldKey,
  FieldValues,
  InstanceForm,
  ListBoxInfo,
  ListBoxValue,
  StatusEntry,
  TaskHistoryEntry,
  WorkflowFile,
  WorkflowInstanceRow,
  WorkflowNode,
  WorkflowParams,
  WorkflowTemplateField,
  WorkflowUser,
} from './records';
