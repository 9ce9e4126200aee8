import { Text } from 'react-native';
import { getCurrentMonthFirst, today } from '@/base/tools/days';
import { listOf } from '@/kit/listOf';
import type { Period } from '@/kit/period';
import { PicksInSight } from '@/kit/PicksInSight';
import { basestyle } from '@/ui/basestyle';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { FilterRow } from '@/ui/FilterRow';
import { PeriodBar } from '@/ui/PeriodBar';
import { FootButton } from '@/ui/press/FootButton';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableColumn } from '@/ui/table/columns';
import {
  accepted,
  colourOf,
  isWaiting,
  mayAccept,
  type TransferBatchRow,
  type TransferParams,
} from './transfer';

interface DiaoboListParams extends TransferParams {
  pjXh?: string | number;
}

interface Status {
  id: number | string;
  state: string;
}

interface TransferPage {
  list?: TransferBatchRow[];
  count?: number;
  state?: Status[];
}

interface TransferQuery extends Period {
  searchKey: string;
  status: Status;
}

const everyStatus: Status = { id: '', state: '全部状态' };

const columns: TableColumn[] = [
  { headerName: '验收状态', field: 'chech_state_text' },
  { headerName: '序号', field: 'batch' },
  { headerName: '往来主体', field: 'contacts_body' },
  { headerName: '数量', field: 'number' },
];

/** The goods that were transferred to a project, batch by batch. */
export class DiaoboList extends TableScreen<TransferBatchRow, DiaoboListParams> {
  override title = '商品调拨明细';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;

  list = this.paged<TransferQuery, TransferPage>({
    size: 20,
    query: () => ({
      searchKey: '',
      startDate: getCurrentMonthFirst(true),
      endDate: today(),
      status: everyStatus,
    }),
    load: ({ searchKey, startDate, endDate, status, ...page }) =>
      this.api.get('listUrl', {
        project_xh: this.params.pjXh,
        ...page,
        seachkey: searchKey,
        s_date: startDate,
        e_date: endDate,
        state: status.id,
      }),
  });

  protected override columns = () => columns;
  protected override mayPick = ({ check_state }: TransferBatchRow) => check_state !== accepted;
  protected override choice = mayAccept(this.params)
    ? this.uses(
        new PicksInSight<TransferBatchRow>(
          this.list,
          ({ batch }) => batch,
          () => this.list.rows.filter(this.mayPick),
        ).follows(this.list, isWaiting),
      )
    : undefined;
  protected override tickHeading = '选择';

  /** Batches in any other state are ticked one by one. */
  protected override get pickable() {
    return this.list.rows.filter(isWaiting);
  }

  private untick(batches: string[]) {
    for (const row of this.choice?.rows ?? []) if (batches.includes(row.batch)) this.choice!.set(row, false);
  }

  protected override cells = {
    chech_state_text: ({ check_state, chech_state_text }: TransferBatchRow) => (
      <Text style={[basestyle.dynamicText, { backgroundColor: colourOf(check_state) }]}>
        {chech_state_text}
      </Text>
    ),
  };

  protected override tableLook() {
    return { autoWidth: true, labelWidth: { contacts_body: 120, number: 50 }, onPress: this.goDetailPage };
  }

  protected override renderHeader() {
    const { query, reply } = this.list;
    return (
      <>
        <PeriodBar period={query} onPress={this.changeDate} />
        <FilterRow
          list={this.list}
          placeholder="搜索往来主体 / 大类 / 非标"
          options={[everyStatus, ...listOf(reply?.state)]}
          label="state"
          field="status"
        />
      </>
    );
  }

  /** What was accepted is not ticked any more, also where the list can't be loaded again. */
  private onRefresh = (batches: string[]) => {
    this.untick(batches);
    void this.refreshData();
  };

  private goDetailPage = ({ batch }: TransferBatchRow) => {
    const { pjName, check_auth } = this.params;
    this.push('diaoboDetail', { batch, pjName, check_auth, refresh: this.onRefresh });
  };

  private doSubmit = () => {
    const { has } = this.choice!;
    const chosen = this.list.rows.filter(has);
    if (!chosen.length) return this.tell('请选择需要验收的条目！');
    const batches = () => chosen.filter(has).map(({ batch }) => batch);
    this.push('diaoboToCheck', { batches, refresh: this.onRefresh });
  };

  protected override renderFooter() {
    return (
      this.choice && (
        <ChoiceBar choice={this.choice} rows={this.pickable} undoText="取消全选">
          <FootButton filled text="验收" onPress={this.doSubmit} />
        </ChoiceBar>
      )
    );
  }
}
