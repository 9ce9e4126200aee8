import type { ReactNode } from 'react';
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import { spendTap } from '@/base/taps';
import { PagedList, type PagedListOptions } from '@/kit/PagedList';
import { isReversed, type Period, type PeriodEnd } from '@/kit/period';
import { basestyle } from '../basestyle';
import { looksSame } from '../looksSame';
import { RowSearchBox } from '../rows/RowSearchBox';
import { Screen } from './Screen';

export const periodEnds = {
  startDate: { title: '开始日期', refusal: '起始时间必须小于截止时间' },
  endDate: { title: '结束日期', refusal: '截止时间必须大于起始时间' },
};

export interface SearchBox {
  placeholder?: string;
  /** Told to who searches for nothing. */
  missing?: string;
  /** The user is about to type. */
  onFocus?(): void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The base of every screen that shows a `PagedList`, whatever its rows are drawn as. Most are a `ListScreen` or a
 * `TableScreen`.
 */
export abstract class PagedScreen<Row, Params extends object = {}, State = {}> extends Screen<Params, State> {
  abstract list: PagedList<Row, any>;

  /** Puts a search box above the list. What the user searches for is `searchKey` in the query of the list. */
  protected readonly searchBox?: SearchBox;
  /** The user may set each end of the period without a look at the other one. */
  protected readonly hasFreePeriod: boolean = false;
  /** Stand above the calendars of the period where they are not the usual ones. */
  protected readonly periodTitles?: Record<PeriodEnd, string>;
  /** Said until the rows of a search are there. */
  protected searchWait = '查询中…';

  protected abstract renderList(): ReactNode;

  /** Stands above the list in every phase: its search box, a filter, a `PeriodBar`. */
  protected renderHeader(): ReactNode {
    if (!this.searchBox) return null;
    const { searchKey } = this.list.query;
    return (
      <RowSearchBox
        placeholder={this.searchBox.placeholder}
        onFocus={this.searchBox.onFocus}
        searchKey={searchKey}
        isDoSearch={Boolean(searchKey)}
        doSearch={({ key }) => this.search(key)}
        style={[basestyle.pageSearch, this.searchBox.style]}
      />
    );
  }

  /** Stands below the list: a sum, a button. */
  protected renderFooter(): ReactNode {
    return null;
  }

  /**
   * Rows from the server, page by page; the first one with the screen. A search blocks the screen until its rows are
   * there. A failed later page is told; why the first one failed stands above the rows, or in their place.
   */
  protected paged<Query extends object = {}, Reply = any>({
    later,
    ...options
  }: PagedListOptions<Row, Query, Reply> & { later?: boolean }) {
    const list = this.uses(
      new PagedList<Row, Query, Reply>({
        onFailure: (text, page) => page > 1 && this.tell(text),
        onSearch: (loaded) => {
          // The second half of a double tap would search once more.
          spendTap();
          void this.busy.during(loaded, this.searchWait);
        },
        ...options,
      }),
    );
    if (!later) this.loadsFirst(list);
    return list;
  }

  /** Shows the rows that have the text. An empty one ends a search, and changes nothing where there was none. */
  search = (searchKey: string) => {
    if (searchKey || this.list.query.searchKey) void this.list.search({ searchKey });
    else this.tell(this.searchBox?.missing ?? '');
  };

  /** Searches for what a bar of the screen's own has handed to `list.type`. */
  protected searchTyped = () => {
    Keyboard.dismiss();
    void this.list.search();
  };

  /** Everything shown again, as after an action on a row or the return from a form. */
  refreshData = () => this.busy.during(this.list.reloadShown(), '刷新中');

  /** `lookAgain` at the rows, unless they have only just come. */
  protected renewRows = async (beyond = 0) =>
    !this.list.hasStood || this.lookAgain(() => this.list.reloadShown(beyond));

  /**
   * Does what goes by all of a row, such as an audit, or a form that sends it whole. Where somebody else has changed the
   * row since it came, the user sees that instead.
   */
  protected ifUnchanged = async (row: Row, act: (row: Row) => unknown) => {
    const isThere = () => this.list.rows.some((now) => looksSame(now, row));
    if (!(await this.renewRows())) return;
    // Newer rows may have pushed it out of the pages that are loaded.
    const isBeyond = !isThere() && this.list.hasMore;
    if (isBeyond && !(await this.lookAgain(() => this.list.reloadShown(1)))) return;
    if (isThere()) await act(row);
    else this.tell('该记录已变更，请核对');
  };

  /** Lets the user pick one end of the period in the query of the list. */
  protected changeDate = async (end: PeriodEnd) => {
    const period: Period = this.list.query;
    const { title, refusal } = periodEnds[end];
    const date = await this.pickDate(period[end], { titleIOS: this.periodTitles?.[end] ?? title });
    if (!date) return;
    if (!this.hasFreePeriod && isReversed({ ...period, [end]: date })) return this.tell(refusal);
    await this.list.filter({ [end]: date });
  };

  protected override renderContent() {
    return (
      <>
        {this.renderHeader()}
        {this.renderList()}
        {this.renderFooter()}
      </>
    );
  }
}
