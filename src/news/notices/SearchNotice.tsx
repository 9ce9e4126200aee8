import { FilterRow } from '@/ui/FilterRow';
import type { NoticeCategory } from './NoticeIndex';
import { NoticeList, type NoticeReply } from './NoticeList';

export interface SearchNoticeParams {
  /** The categories. */
  tabList?: NoticeCategory[];
}

/** Each card leaves room above itself. */
const noGap = { marginBottom: 0 };
const all = { id: '', name: '全部' };

/** Finds notices of all categories, or of one. */
export class SearchNotice extends NoticeList<SearchNoticeParams> {
  override title = '搜索结果';
  private readonly categories: NoticeCategory[] = [all, ...(this.params.tabList ?? [])];

  list = this.paged<{ searchKey: string; classid: NoticeCategory['id'] }, NoticeReply>({
    query: { searchKey: '', classid: '' },
    load: ({ searchKey: keyword, classid, ...page }) => {
      const address = this.endpoints?.listurl ?? '';
      // The word stands for none. Among the values it would be left out.
      return this.api.get(keyword ? address : `${address}/keyword/null`, {
        classid,
        keyword,
        ...page,
      });
    },
  });

  protected override givenUp = () => this.list.reloadShown();

  protected override renderHeader() {
    return (
      <FilterRow
        list={this.list}
        needsKey
        style={noGap}
        options={this.categories}
        field="classid"
        keeps="id"
      />
    );
  }
}
