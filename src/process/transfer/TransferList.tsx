import {
  IndexList,
  plainBadgeColors,
  StatusFilter,
  type IndexListParams,
  type InstanceForm,
  type ListQuery,
  type ListReply,
  type RowCode,
} from '@/workflow/parts';
import { stateText } from './transfer';

/** The records of one kind, in all states or the one that the user chooses. */
export abstract class TransferList<
  Form extends InstanceForm,
  Params extends IndexListParams = IndexListParams,
> extends IndexList<Form, Params> {
  /** What else the service wants to know. */
  protected readonly asked: object = {};

  protected override getData(page: number, pageSize: number, { searchKey, stateName }: ListQuery) {
    const { templateId } = this.params;
    const filters = { ...(searchKey && { searchKey }), ...(Boolean(stateName) && { stateName }) };
    const data = { page, pageSize, templateId, ...filters, ...this.asked };
    return this.api.post<ListReply>(this.listUrl, { data });
  }

  protected override stateOf({ status }: Form) {
    return { text: stateText(status), colors: plainBadgeColors(status) };
  }

  protected override get operations(): RowCode[] {
    return [...super.operations, 'again'];
  }

  protected override renderHeader() {
    const statuses = this.params.userInfo?.statusArr;
    return <StatusFilter list={this.list} statuses={statuses} field="stateName" keeps="dictName" />;
  }
}
