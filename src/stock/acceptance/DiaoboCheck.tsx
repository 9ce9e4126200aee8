import type { ReactNode } from 'react';
import { getAppVersion } from '@/base/net/version';
import { pending } from '@/base/outcome';
import { getCurrentMonthFirst, today } from '@/base/tools/days';
import { tokenInQuery, type CallOptions } from '@/kit/Api';
import { Choice } from '@/kit/Choice';
import type { Page } from '@/kit/PagedList';
import type { Period } from '@/kit/period';
import { PicksInSight } from '@/kit/PicksInSight';
import { requireLogin } from '@/kit/requireLogin';
import { PeriodBar } from '@/ui/PeriodBar';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableColumn } from '@/ui/table/columns';
import type { TablePage } from '@/ui/table/PagedTable';
import type { ScrollTableProps } from '@/ui/table/props';
import type { OneKeyKind, PendingAcceptGroup, ShowType, StockTypeSelection } from '../types';
import { pickCounterpart } from '../counterpart/counterpart';
import { AcceptBar } from './AcceptBar';
import type { AcceptListIndexParams } from './AcceptListIndex';
import { groupCells, groupColumns, groupWidths, type GroupOrigin } from './groupTable';
import type { PendingAcceptDetailParams } from './PendingAcceptDetail';
import { infoOf, oneKeyWords, posting, type OneKeyUrls } from './posting';

export interface DiaoboCheckParams {
  /** Of the list: an address, or its name in the endpoint table. */
  url: string;
  label: GroupOrigin;
  /** Where the detail saves whom the goods of a group are for. */
  saveCustomerUrl?: string;
  showType: ShowType;
  /** What the screen around was opened with. */
  opener: AcceptListIndexParams;
}

export type GroupQuery = { searchKey: string } & Required<Period>;

export interface GroupPage extends TablePage, OneKeyUrls {
  /** Takes accepted groups. */
  check_url?: string;
  /** Those of other departments have addresses of their own. */
  one_click_delivery_dept_url?: string;
  one_click_sales_dept_url?: string;
}

/** Goods of one origin that wait for acceptance, by trip or by the department and customer that they come from. */
export class DiaoboCheck<Params extends DiaoboCheckParams = DiaoboCheckParams> extends TableScreen<
  PendingAcceptGroup,
  Params
> {
  protected override searchWait = '加载中';
  /** What is filled in here is sent by the detail of a group. */
  protected override readonly leavesFreely = true;

  list = this.paged<GroupQuery, GroupPage>({
    size: 25,
    query: () => ({
      searchKey: '',
      startDate: getCurrentMonthFirst(true),
      endDate: today(),
    }),
    load: (page) => pending(() => this.getData(page)),
  });

  protected readonly isDirect = this.params.label === 'direct';
  protected override choice = this.isDirect
    ? undefined
    : this.uses(new PicksInSight<PendingAcceptGroup>(this.list, (group) => this.getMapKey(group)));

  /** The customers that the user gave to groups. The detail of a group sends them. */
  protected readonly customers = this.uses(
    new Choice<PendingAcceptGroup, Pick<PendingAcceptGroup, 'customer_id' | 'customer_name'>>(
      ({ detail_url = '' }) => detail_url,
    ),
  );

  protected override cells = groupCells<PendingAcceptGroup>(this.params.label, {
    edited: this.customers.edited,
    edit: (group) => this.editCustomer(group),
  });

  protected getHeader(): TableColumn[] {
    return groupColumns[this.params.label];
  }

  protected override columns = () => this.getHeader();

  protected async getData({ page, pagesize, searchKey, startDate, endDate }: Page & GroupQuery) {
    return this.api.get<GroupPage>(this.params.url, {
      page,
      pageSize: pagesize,
      appver: await getAppVersion(),
      searchString: searchKey,
      sdate: startDate,
      edate: endDate,
    });
  }

  protected getMapKey(group: PendingAcceptGroup) {
    const { invoice_number = '', source_dept_id, income_expend_customer = '', create_date } = group;
    return this.params.label === 'HQ'
      ? invoice_number
      : `${source_dept_id}${income_expend_customer}_${create_date}`;
  }

  /** The picked groups, each by what the server knows it by. */
  protected getSubmitData(): object[] {
    return (this.choice?.rows ?? []).map((group) => {
      const { invoice_number, source_dept_name, source_dept_id, create_date, income_expend_customer } = group;
      return this.params.label === 'HQ'
        ? { invoice_number, source_dept_name }
        : { source_dept_id, create_date, income_expend_customer };
    });
  }

  protected get actionUrls(): OneKeyUrls {
    const { reply = {} } = this.list;
    return this.params.label === 'HQ'
      ? {
          one_click_delivery_url: reply.one_click_delivery_url,
          one_click_sales_url: reply.one_click_sales_url,
        }
      : {
          one_click_delivery_url: reply.one_click_delivery_dept_url,
          one_click_sales_url: reply.one_click_sales_dept_url,
        };
  }

  protected editCustomer = (group: PendingAcceptGroup) =>
    pickCounterpart({
      isSaleModes: true,
      searchUrls: this.params.opener.searchUrls,
      selectCallback: ({ customerId, customerName }) =>
        this.customers.edit(group, { customer_id: customerId, customer_name: customerName }),
    });

  protected goDetail = (row: PendingAcceptGroup) => {
    const { opener, saveCustomerUrl, label } = this.params;
    this.openDetail({
      ...opener,
      itemData: this.customers.edited(row),
      currentPage: ({ direct: 'direct', HQ: 'zb', local: 'jyb' } as const)[label],
      header: this.getHeader(),
      ...(this.isDirect
        ? { invoice_number: row.invoice_number }
        : { subUrls: { ...this.actionUrls, saveCustomerUrl } }),
      callback: this.refreshData,
    });
  };

  protected openDetail(group: PendingAcceptDetailParams) {
    this.push('signDetails', group);
  }

  /** Posts the picked groups. Once they are taken they are gone from here, whether or not the list loads again. */
  protected doPostData(address = '', body: object, word: string, options: CallOptions = {}) {
    return this.run(
      posting(this.inform, {
        word,
        send: () => this.api.post(address, body, { ...tokenInQuery, ...options }),
        then: () => {
          this.list.update((rows) => rows.filter((group) => !this.choice?.has(group)));
          this.choice?.clear();
          return this.refreshData();
        },
      }),
    );
  }

  protected checkSubmit = async () => {
    const groups = this.getSubmitData();
    if (!groups.length) return this.tell('请选择验收条目');
    if (await requireLogin()) await this.accept(groups);
  };

  protected async accept(groups: object[]): Promise<unknown> {
    const data = this.params.label === 'HQ' ? groups : { dept_date: groups };
    return this.doPostData(this.list.reply?.check_url, { data }, '验收', {
      path: { appver: await getAppVersion() },
    });
  }

  protected toCheckOutSale = async (kind: OneKeyKind) => {
    if (!(await requireLogin())) return;
    const groups = this.getSubmitData();
    if (!groups.length) return this.tell('请选择需要操作的数据');
    if (kind === 0) this.toOut(groups);
    else this.toSale(groups);
  };

  protected toOut(data: object[]) {
    const [first, ...others] = this.choice?.rows ?? [];
    // Nobody sees it in the chooser: what the last goods had must not stay there.
    const incomeExpendCustomer = others.length ? '' : (first?.income_expend_customer ?? '');
    this.oneKey(0, data, { incomeExpendCustomer });
  }

  protected toSale(data: object[]) {
    this.oneKey(1, data);
  }

  /** Posts them under a kind of business that the user chooses. */
  protected oneKey(kind: OneKeyKind, data: object[], preset?: StockTypeSelection) {
    const { one_click_delivery_url, one_click_sales_url } = this.actionUrls;
    this.params.showType(
      kind,
      (selection) =>
        this.doPostData(
          kind === 0 ? one_click_delivery_url : one_click_sales_url,
          this.oneKeyBody(kind, data, selection),
          oneKeyWords[kind],
        ),
      this.choice!,
      preset,
    );
  }

  protected oneKeyBody(kind: OneKeyKind, data: object[], selection: StockTypeSelection): object {
    return { data, info: infoOf(kind, selection) };
  }

  protected override tableLook(): Partial<ScrollTableProps> {
    return {
      labelWidth: groupWidths,
      mergecolumn: this.isDirect ? 'invoice_number' : undefined,
      onPress: (group) => this.goDetail(group),
    };
  }

  protected override renderHeader(): ReactNode {
    return <PeriodBar period={this.list.query} onPress={this.changeDate} />;
  }

  protected override renderFooter() {
    if (!this.choice) return null;
    return (
      <AcceptBar
        choice={this.choice}
        rows={this.list.rows}
        onOneKey={this.toCheckOutSale}
        onAccept={this.checkSubmit}
      />
    );
  }
}
