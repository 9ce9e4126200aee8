import { FilterRow } from '@/ui/FilterRow';
import {
  IndexList,
  type IndexListParams,
  type InstanceForm,
  type ListQuery,
  type ListReply,
  type RowCode,
  type StatusEntry,
} from '@/workflow/parts';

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

  protected override get operations(): RowCode[] {
    return [...super.operations, 'again'];
  }

  protected override renderHeader() {
    const states = this.params.userInfo?.statusArr;
    const { stateName } = this.list.query;
    return (
      <FilterRow
        list={this.list}
        placeholder="搜索关键字.."
        options={states}
        label="dictName"
        selected={states?.find(({ dictName }) => dictName === stateName)}
        onSelect={({ dictName }: StatusEntry) => void this.list.filter({ stateName: dictName })}
      />
    );
  }
}
