import type { PagedListOptions } from '@/kit/PagedList';
import { ListScreen } from '@/ui/screen/ListScreen';

/** The rows of a page and the number of all, as every list of the platform sends them. */
export interface PlatformReply<Row> {
  subitem?: Row[];
  count?: number | string;
}

/** A list of the cooperation platform. */
export abstract class PlatformList<Row, Params extends object = {}> extends ListScreen<Row, Params> {
  protected override searchWait = '搜索中';

  protected listed<Query extends object = {}, Reply extends PlatformReply<Row> = PlatformReply<Row>>(
    options: PagedListOptions<Row, Query, Reply>,
  ) {
    return this.paged<Query, Reply>({ size: 20, rows: ({ subitem }) => subitem, ...options });
  }

  override search = (searchKey: string) => {
    if (!searchKey && !this.list.query.searchKey) return this.tell('请输入搜索关键字');
    void this.list.search({ searchKey });
  };
}
