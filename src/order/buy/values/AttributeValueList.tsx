import type { BackendName } from '@/base/backends';
import { tokenInQuery } from '@/kit/Api';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { SearchBox } from '@/ui/screen/PagedScreen';
import type { AttributeValue } from '../../config/records';

export interface ValueListParams {
  /** "project": the address wants the project system's token in place of the order system's. */
  fromModule?: string;
  /** What the search starts with. */
  searchText?: string;
}

/** All values that an attribute offers for the present configuration, to search and to choose from. */
export abstract class AttributeValueList<Params extends ValueListParams> extends ListScreen<
  AttributeValue,
  Params
> {
  protected override backend: BackendName = this.params.fromModule === 'project' ? 'project' : 'order';
  protected abstract override searchBox: SearchBox;
  protected override searchWait = '';
  /** Where its values are, with the picks of the other attributes in the query. */
  protected abstract address: string;

  list = this.paged({
    size: 24,
    query: { searchKey: this.params.searchText ?? '' },
    onFirstFailure: 'keep',
    load: ({ page, pagesize, searchKey }) =>
      this.api.get(this.address, { page, pageSize: pagesize, searchString: searchKey }, tokenInQuery),
  });
}
