import { Text } from 'react-native';
import type { FieldList } from '@/ui/Fields';
import { text } from '@/ui/text';
import {
  getVlaue,
  IndexList,
  NodeLine,
  RowActionButtons,
  rowActions,
  RowCard,
  statusBadgeColors,
  statusName,
  type InstanceForm,
  type ListQuery,
  type ListReply,
  type WorkflowInstanceRow,
} from '@/workflow/parts';

/** Two lines of a long text. */
export const shortened = (value: unknown) => (
  <Text numberOfLines={2} style={[text.value, { flexShrink: 1 }]}>
    {getVlaue(value)}
  </Text>
);

/** A list in which the service looks for words in some fields only, and which has a call of its own for to-dos. */
export abstract class SearchedList<Form extends InstanceForm> extends IndexList<Form> {
  private readonly isToDo = Number(this.params.status) === -1;
  protected override listUrl =
    this.params.urls.workflow[this.isToDo ? 'needToDoApp' : this.params.process.list];
  protected abstract readonly searchFields: string[];

  protected abstract titleOf(form: Form): string;
  protected abstract fieldsOf(form: Form): FieldList;

  protected override getData(page: number, pageSize: number, { searchKey, status }: ListQuery) {
    const searchKeyList = searchKey ? [{ keyword: searchKey, fieldList: this.searchFields }] : [];
    const { templateId } = this.params;
    const data = { templateId, page, pageSize, searchKeyList, ...(!this.isToDo && { status }) };
    return this.post<ListReply>(this.listUrl, { data });
  }

  protected override renderOperateView(row: WorkflowInstanceRow<Form>) {
    return <RowActionButtons actions={rowActions(this, row, this.operations)} />;
  }

  override renderRow = (row: WorkflowInstanceRow<Form>) => {
    const { form = {} as Form, currentNode } = row;
    const { userInfo } = this.params;
    return (
      <RowCard
        status={{
          text: statusName(userInfo?.statusArr, form.status),
          colors: statusBadgeColors(this.isToDo ? -1 : form.status),
        }}
        title={this.titleOf(form)}
        aside={<Text style={text.note}>{form.billNo || '-'}</Text>}
        fields={this.fieldsOf(form)}
        onPress={() => this.toDetail(row)}
      >
        <NodeLine node={currentNode} />
        {this.renderOperateView(row)}
      </RowCard>
    );
  };
}
