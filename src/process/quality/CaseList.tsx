import {
  IndexList,
  NodeLine,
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

  protected override below(row: WorkflowInstanceRow<Form>): React.ReactNode {
    const { currentNode, operateList } = row;
    return (
      operateList?.includes('check') && <NodeLine node={currentNode} onPress={() => this.toCheck(row)} />
    );
  }

  protected override getOperateList(row: WorkflowInstanceRow<Form>) {
    return super
      .getOperateList(row)
      .map((action) => (action.title === '修改' ? { ...action, title: '编辑' } : action));
  }
}
