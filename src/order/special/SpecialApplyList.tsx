import { ListScreen } from '@/ui/screen/ListScreen';
import type { OrderRouteTable } from '../records';
import { ApplyFilterBar } from './ApplyFilterBar';
import type { SpecialStartApplication } from './records';
import { SpecialApplyRow } from './SpecialApplyRow';
import { refused, specialStart } from './specialStart';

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
  protected override backend = specialStart;
  protected override searchWait = '加载中..';

  list = this.paged<Filter, ListReply>({
    size: 20,
    query: { searchKey: '', startDate: '', endDate: '' },
    load: (page) => this.api.get('getApplyListUrl', { status: this.params.status, ...page }),
  });

  protected override opened() {
    this.listen('refreshSpecialListData', this.refreshData);
  }

  private get mayAudit() {
    const { checkAuth } = this.list.first ?? {};
    return Boolean(checkAuth) && checkAuth !== 'no';
  }

  private modify = (rowData: SpecialStartApplication) =>
    this.push('specialApplyAdd', {
      batchNumber: rowData.batchNumber,
      rowData,
      callback: this.refreshData,
    });

  private audit = (rowData: SpecialStartApplication) => this.push('specialApplyApproval', { rowData });

  private remove = ({ batchNumber }: SpecialStartApplication) =>
    this.run({
      ask: '是否确定删除该条申请？',
      wait: '',
      send: () => this.api.post('applyDeleteUrl', { batchNumber }),
      done: '操作成功',
      then: this.refreshData,
      otherwise: refused,
    });

  private actionsFor(row: SpecialStartApplication) {
    if (this.params.status === 2) return undefined;
    return [
      { text: '删除', isAllowed: row.applyDel, act: this.remove },
      { text: '修改', isAllowed: row.applyModify, act: this.modify },
      { text: '审核', isAllowed: row.applyCheck, act: this.audit },
    ]
      .filter(({ isAllowed }) => isAllowed)
      .map(({ text, act }) => ({ text, onPress: () => void this.ifUnchanged(row, act) }));
  }

  override renderRow = (row: SpecialStartApplication) => (
    <SpecialApplyRow
      application={row}
      mayAudit={this.mayAudit}
      actions={this.actionsFor(row)}
      onPress={() => this.push('specialApplyDetail', { rowData: row })}
    />
  );

  protected override listLook() {
    return { showNew: true };
  }

  protected override renderHeader() {
    const { startDate, endDate } = this.list.query;
    return (
      <ApplyFilterBar
        {...{ startDate, endDate }}
        onDate={this.changeDate}
        onType={(text) => void this.list.type('searchKey', text)}
        onSearch={this.searchTyped}
      />
    );
  }
}
