import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { failure, pending, success } from '@/base/outcome';
import { underlineToHump } from '@/base/tools/keyCase';
import type { CallOptions } from '@/kit/Api';
import { changesOf } from '@/kit/changes';
import { PagedList, type Page } from '@/kit/PagedList';
import { PicksInSight } from '@/kit/PicksInSight';
import { requireLogin } from '@/kit/requireLogin';
import { keepsUnsent, losesGoods } from '@/ui/overlay/keepsUnsent';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScrollTable } from '@/ui/table/ScrollTable';
import type { PendingAcceptGroup, ShowType } from '../types';
import { ScanPriceEditor } from '../priceEditor/ScanPriceEditor';
import { getHeader } from '../product/getHeader';
import type { KeyFamily } from '../product/productFields';
import type { PendingAcceptItem } from './acceptedLine';
import { groupCells, groupWidths } from './groupTable';
import type { PendingAcceptDetailParams } from './PendingAcceptDetail';
import { PendingAcceptRow, type PendingAcceptRowProps } from './PendingAcceptRow';
import { posting, type Posting } from './posting';
import { splitOf, withParts } from './quantitySplit';
import { QuantitySplitDialog } from './QuantitySplitDialog';

export interface PendingAcceptLinesParams extends PendingAcceptDetailParams {
  showType: ShowType;
  /** Closes the search box above the goods. */
  endSearch(): void;
}

export interface LinesPage {
  list?: PendingAcceptItem[];
  total?: number;
  /** Options of the price editor. */
  deliver_method?: string[];
  is_invoice?: string[];
  pricing_method?: string[];
  /** Take accepted goods. */
  submit_url?: string;
  check_url?: string;
  oneClickAcceptanceUrl?: string;
  /** Takes what is chosen for the whole group, if the opener has no address for it. */
  saveCustomerUrl?: string;
  /** What is known of it. */
  income_expend_customer?: string;
  handled_by?: string;
  position_code?: string;
  unchecked_amount?: string | number;
  total_amount?: string | number;
}

/** The goods of one group. What the user fills in stays over searches and reloads, until it is sent. */
export abstract class PendingAcceptLines<State = {}> extends ListScreen<
  PendingAcceptItem,
  PendingAcceptLinesParams,
  State
> {
  private readonly editor = createRef<ScanPriceEditor>();
  private readonly splitter = createRef<QuantitySplitDialog>();
  protected readonly columns = getHeader(this.params.currentPage, false, this.family);
  protected override asksFirmly = true;

  list = this.paged<{ searchKey: string }, LinesPage>({
    query: { searchKey: '' },
    load: (page) => this.getData(page),
  });

  /** What is picked and filled in. */
  protected readonly lines = this.uses(
    new PicksInSight<PendingAcceptItem, PendingAcceptItem>(this.list, (line) => this.keyOf(line)),
  );

  /** Under which names the goods hold their fields. */
  protected get family(): KeyFamily {
    return 'dealer';
  }

  /** Fields as these goods call them. */
  protected named = (fields: Record<string, unknown>): PendingAcceptItem =>
    this.family === 'baseStore' ? underlineToHump(fields) : fields;

  /** The group as its list has it, with its newest numbers. */
  protected get head(): PendingAcceptGroup {
    const { itemData } = this.params;
    const { unchecked_amount = itemData.unchecked_amount, total_amount = itemData.total_amount } =
      this.list.first ?? {};
    return { ...itemData, unchecked_amount, total_amount };
  }

  protected idOf({ record_id }: PendingAcceptItem) {
    return record_id;
  }

  /** What tells the goods apart. */
  protected keyOf(line: PendingAcceptItem) {
    return String(this.idOf(line));
  }

  protected getData({ page, pagesize, searchKey }: Page & { searchKey: string }) {
    return this.api.get<LinesPage>(this.head.detail_url ?? '', {
      page,
      pageSize: pagesize,
      searchString: searchKey,
      incomeExpendCustomer: this.head.income_expend_customer,
    });
  }

  /** What the user chose for the whole group. It counts for all goods but those that were given their own since. */
  protected get chosenForAll(): PendingAcceptItem | undefined {
    return undefined;
  }

  /** Gives goods the customer of their group, or whatever else was chosen for it. */
  protected initCustomerName = (line: PendingAcceptItem): PendingAcceptItem => ({
    ...line,
    ...(this.chosenForAll && this.named(this.chosenForAll)),
  });

  /** Goods as the user sees them, and as they are sent. */
  protected lineOf = (line: PendingAcceptItem) =>
    withParts(line, { ...this.initCustomerName(line), ...this.lines.editsOf(line) }, this.family);

  /** All goods of the group, also those that a search hides or that nobody has scrolled to. */
  private getAll = () =>
    pending(async () => {
      const { isNew, hasMore, query, rows } = this.list;
      if (isNew && !hasMore && !query.searchKey) return success(rows);
      const all = new PagedList<PendingAcceptItem, { searchKey: string }>({
        size: 100,
        query: { searchKey: '' },
        load: (page) => this.getData(page),
      });
      await all.reload();
      while (all.hasMore && !all.errorText) await all.more();
      return all.errorText ? failure(all.errorText) : success(all.rows);
    });

  /** Does something with all of them. */
  protected async withAll(act: (lines: PendingAcceptItem[]) => unknown) {
    if (!(await requireLogin())) return;
    await this.run({
      reads: true,
      send: this.getAll,
      then: (lines) => act(lines.map(this.lineOf)),
    });
  }

  protected edit = (line: PendingAcceptItem) => {
    const before = this.lineOf(line);
    this.editor.current?.open(before, this.editorOptions, (edited) =>
      this.lines.edit(line, changesOf(before, edited)),
    );
  };

  /** What the price editor offers, by field. */
  protected get editorOptions() {
    const { pricingMethods = [] } = this.params;
    const { deliver_method = [], is_invoice = [], pricing_method = pricingMethods } = this.list.reply ?? {};
    return this.named({ deliver_method, is_invoice, pricing_method }) as Record<string, string[]>;
  }

  protected onSplitNum = (line: PendingAcceptItem) => {
    const seen = this.lineOf(line);
    this.splitter.current?.split(
      seen,
      (parts) => this.lines.edit(line, splitOf(seen, parts, this.family)),
      this.family === 'baseStore',
    );
  };

  /** Posts something about the goods, and loads them anew. */
  protected doSubmit(address = '', body: object, posted: Omit<Posting, 'send'> & { options?: CallOptions }) {
    return this.run(
      posting(this.inform, {
        ...posted,
        send: () => this.api.post(address, body, posted.options),
        then: () => {
          posted.then?.();
          this.params.callback?.();
          return this.busy.during(this.list.reload(), '刷新中');
        },
      }),
    );
  }

  protected _onRefresh = () => this.list.reload();

  protected override backPressed() {
    return this.list.dataSize > 0 && keepsUnsent(this.ask, this.back, losesGoods);
  }

  /** Gives the whole group another customer, where its table lets the user do that. */
  protected readonly toChangeCustomer?: () => unknown;

  /** Stands between the group and its goods. */
  protected renderGroupBar(): ReactNode {
    return null;
  }

  protected abstract renderActions(): ReactNode;

  /** The cells of the group that show more than their value. */
  protected headCells(): ReturnType<typeof groupCells> {
    return groupCells(this.params.currentPage === 'direct' ? 'direct' : 'HQ', {
      edited: (group) => group,
      edit: () => this.toChangeCustomer?.(),
    });
  }

  protected override renderHeader() {
    const { header } = this.params;
    const cells = this.headCells();
    return (
      <>
        <View>
          <ScrollTable
            header={header.map((column) => ({ ...column, noText: column.field! in cells }))}
            data={[this.head]}
            itemChild={(group, { field }) => cells[field!]?.(group)}
            labelWidth={groupWidths}
            hideOrientation
          />
        </View>
        {this.list.dataSize > 0 && this.renderGroupBar()}
      </>
    );
  }

  /** What a tap on goods does, where they are picked one by one. */
  protected readonly pick?: (line: PendingAcceptItem) => void;

  /** What is special about the row of some goods. */
  protected rowLook(_line: PendingAcceptItem): Partial<PendingAcceptRowProps> {
    return {};
  }

  override renderRow = (line: PendingAcceptItem) => (
    <PendingAcceptRow
      line={this.lineOf(line)}
      columns={this.columns}
      isPicked={this.lines.has(line)}
      onPick={this.pick && (() => this.pick?.(line))}
      onEdit={() => this.edit(line)}
      onSplit={() => this.onSplitNum(line)}
      {...this.rowLook(line)}
    />
  );

  protected override listLook = () => ({
    onRefresh: () => void this._onRefresh(),
    style: { marginTop: 8 },
  });

  protected override renderFooter() {
    const { currentPage, searchUrls } = this.params;
    return (
      <>
        {this.list.page > 0 && this.renderActions()}
        <ScanPriceEditor ref={this.editor} pageType={currentPage} family={this.family} urls={searchUrls} />
        <QuantitySplitDialog ref={this.splitter} urls={searchUrls} />
      </>
    );
  }
}
