import { createRef } from 'react';
import { Keyboard } from 'react-native';
import type { Page } from '@/kit/PagedList';
import { DatePickerModal } from '@/ui/pickers/DatePickerModal';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { OrderRouteTable } from '../records';
import { ApplyFilterBar } from './ApplyFilterBar';
import type { SpecialStartApplication } from './records';
import { SpecialApplyRow } from './SpecialApplyRow';

interface SpecialApplyListParams {
  urls: OrderRouteTable;
  /** 1 = they wait for the user. */
  status: 1 | 2;
}

type Filter = { searchKey: string; startDate: string; endDate: string };

interface ListReply {
  list?: SpecialStartApplication[];
  checkAuth?: unknown;
}

/** The applications under one of the tabs. */
export class SpecialApplyList extends ListScreen<SpecialStartApplication, SpecialApplyListParams> {
  protected override backend = 'specialStart' as const;
  private readonly datePicker = createRef<DatePickerModal>();
  private asked?: Page & Filter;
  /** The user has the right to audit. The first page tells. */
  private checkAuth = false;

  list = this.paged<Filter, ListReply>({
    size: 20,
    query: { searchKey: '', startDate: '', endDate: '' },
    load: (page) => {
      this.asked = page;
      return this.api.get('getApplyListUrl', { status: this.params.status, ...page });
    },
    rows: ({ list, checkAuth }) => {
      if (this.asked?.page === 1) this.checkAuth = Boolean(checkAuth) && checkAuth !== 'no';
      return list;
    },
  });

  protected override opened() {
    this.listen('refreshSpecialListData', () => void this.refreshData());
  }

  private search = (filter: Partial<Filter> = {}) => {
    Keyboard.dismiss();
    void this.busy.during(this.list.search(filter));
  };

  /** Typed text counts from the next search on. Emptying the box ends one. */
  private type = (searchKey: string) => {
    this.list.query = { ...this.list.query, searchKey };
    if (!searchKey && this.asked?.searchKey) this.search();
  };

  private chooseDate = (end: 'startDate' | 'endDate') =>
    this.datePicker.current?.show(this.list.query[end], (date) => this.search({ [end]: date }));

  private modify = (rowData: SpecialStartApplication) =>
    this.push('specialApplyAdd', {
      urls: this.params.urls,
      batchNumber: rowData.batchNumber,
      rowData,
      callback: () => void this.refreshData(),
    });

  private audit = (rowData: SpecialStartApplication) =>
    this.push('specialApplyApproval', { urls: this.params.urls, rowData });

  private remove = ({ batchNumber }: SpecialStartApplication) =>
    this.run({
      ask: '是否确定删除该条申请？',
      wait: '',
      send: () => this.api.post('applyDeleteUrl', { batchNumber }),
      done: '操作成功',
      then: this.refreshData,
    });

  private actionsFor(row: SpecialStartApplication) {
    if (this.params.status === 2) return undefined;
    return [
      { text: '删除', isAllowed: row.applyDel, act: this.remove },
      { text: '修改', isAllowed: row.applyModify, act: this.modify },
      { text: '审核', isAllowed: row.applyCheck, act: this.audit },
    ]
      .filter(({ isAllowed }) => isAllowed)
      .map(({ text, act }) => ({ text, onPress: () => void act(row) }));
  }

  override renderRow = (row: SpecialStartApplication) => (
    <SpecialApplyRow
      application={row}
      mayAudit={this.checkAuth}
      actions={this.actionsFor(row)}
      onPress={() => this.push('specialApplyDetail', { urls: this.params.urls, rowData: row })}
    />
  );

  protected override listLook() {
    return { showNew: true };
  }

  protected override renderHeader() {
    const { startDate, endDate } = this.list.query;
    return (
      <>
        <ApplyFilterBar
          {...{ startDate, endDate }}
          onDate={this.chooseDate}
          onType={this.type}
          onSearch={() => this.search()}
        />
        <DatePickerModal ref={this.datePicker} />
      </>
    );
  }
}
