import {
  IndexList,
  NodeLine,
  RowActionButtons,
  rowActions,
  type IndexListParams,
  type InstanceForm,
  type RowCode,
  type WorkflowInstanceRow,
} from '@/workflow/parts';

/** Applications whose step is named to those who can decide there, and leads them to the approval. */
export abstract class CaseList<
  Form extends InstanceForm,
  Params extends IndexListParams = IndexListParams,
> extends IndexList<Form, Params> {
  protected override get operations(): RowCode[] {
    return ['cancel', 'urging', 'edit', 'transfer', 'takeBack'];
  }

  protected renderStep(row: WorkflowInstanceRow<Form>) {
    const { currentNode, operateList } = row;
    return (
      operateList?.includes('check') && <NodeLine node={currentNode} onPress={() => this.toCheck(row)} />
    );
  }

  protected override renderOperateView(row: WorkflowInstanceRow<Form>) {
    const actions = rowActions(this, row, this.operations).map((action) =>
      action.title === '修改' ? { ...action, title: '编辑' } : action,
    );
    return <RowActionButtons actions={actions} isCancelled={Number(row.form?.status) === 4} />;
  }
}
