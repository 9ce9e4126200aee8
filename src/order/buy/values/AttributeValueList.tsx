import type { BackendName } from '@/base/backends';
import { basestyle } from '@/ui/basestyle';
import { RowSearchBox, type SearchResult } from '@/ui/rows/RowSearchBox';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { AttributeValue } from '../../config/records';
import { tokenInQuery } from '../../OrderApi';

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
  /** The attribute's name. */
  protected abstract attribute: string;
  /** Where its values are, with the picks of the other attributes in the query. */
  protected abstract address: string;

  list = this.paged({
    size: 24,
    query: { searchString: this.params.searchText ?? '' },
    onFirstFailure: 'keep',
    load: ({ page, pagesize, searchString }) =>
      this.api.get(this.address, undefined, {
        ...tokenInQuery,
        query: { page, pageSize: pagesize, searchString },
      }),
  });

  private search = ({ key }: SearchResult) => this.busy.during(this.list.search({ searchString: key }), '');

  protected override renderHeader() {
    const { searchText } = this.params;
    return (
      <RowSearchBox
        searchKey={searchText}
        isDoSearch={Boolean(searchText)}
        placeholder={`请输入${this.attribute}名称`}
        doSearch={this.search}
        style={basestyle.pageSearch}
      />
    );
  }
}
