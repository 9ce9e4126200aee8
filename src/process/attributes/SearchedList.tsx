import { Text } from 'react-native';
import { text } from '@/ui/text';
import {
  getVlaue,
  IndexList,
  RowActionButtons,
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

  protected override getData(page: number, pageSize: number, { searchKey, status }: ListQuery) {
    const searchKeyList = searchKey ? [{ keyword: searchKey, fieldList: this.searchFields }] : [];
    const { templateId } = this.params;
    const data = { templateId, page, pageSize, searchKeyList, ...(!this.isToDo && { status }) };
    return this.post<ListReply>(this.listUrl, { data });
  }

  protected override renderOperateView(row: WorkflowInstanceRow<Form>) {
    return <RowActionButtons actions={this.getOperateList(row)} />;
  }

  protected override stateOf({ status }: Form) {
    return {
      text: statusName(this.params.userInfo?.statusArr, status),
      colors: statusBadgeColors(this.isToDo ? -1 : status),
    };
  }
}
