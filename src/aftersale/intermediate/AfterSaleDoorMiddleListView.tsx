import { FilterRow } from '@/ui/FilterRow';
import { ListScreen } from '@/ui/screen/ListScreen';
import { intermediates, type DoorMiddleUrls } from '../service';
import { DoorMiddleCaseCard } from './DoorMiddleCaseCard';
import { roleOf } from './caseProgress';
import type { AfterSaleDoorMiddleCaseRow, DropList } from './records';

interface DoorMiddleListParams {
  urls: DoorMiddleUrls;
  tabLabel: '全部' | '待审批';
  dropList?: DropList | null;
  /** The states that the list can be narrowed to. */
  stateDatas: string[];
  /** A case was changed or reviewed. */
  callback(): void;
}

/** What each list has while the user chooses no state. */
const usualStates = { 全部: '全部', 待审批: '待审核' };

export class AfterSaleDoorMiddleListView extends ListScreen<
  AfterSaleDoorMiddleCaseRow,
  DoorMiddleListParams
> {
  protected override backend = intermediates;

  list = this.paged({
    query: { searchKey: '', stepState: '' },
    load: ({ page, pagesize, searchKey, stepState }) =>
      this.api.get('pageList', {
        page,
        pageSize: pagesize,
        keyword: searchKey || undefined,
        stepState: stepState || usualStates[this.params.tabLabel],
      }),
  });

  protected override renderHeader() {
    return (
      <FilterRow
        needsKey
        list={this.list}
        options={this.params.stateDatas}
        field="stepState"
        unchosen="状态"
      />
    );
  }

  private doCancel = ({ applyId, stepId }: AfterSaleDoorMiddleCaseRow) =>
    this.run({
      ask: '是否确定取消申报？',
      wait: '取消中…',
      send: () => this.api.post('cancelApply', { applyId, stepId }),
      done: '已取消申报！',
      then: this.params.callback,
    });

  private doEdit = (rowData: AfterSaleDoorMiddleCaseRow) => {
    const { dropList, callback } = this.params;
    this.push('AfterSaleDoorMiddleAdd', {
      pageTitle: '修改',
      isEdit: true,
      rowData,
      dropList,
      callback,
    });
  };

  private goOperaPage = (rowData: AfterSaleDoorMiddleCaseRow) => {
    const { dropList, callback } = this.params;
    this.push('AfterSaleDoorMiddleAudit', {
      showState: roleOf(rowData),
      rowData,
      dropList,
      callback,
    });
  };

  override renderRow = (row: AfterSaleDoorMiddleCaseRow) => (
    <DoorMiddleCaseCard
      row={row}
      onPress={() => this.push('AfterSaleDoorMiddleDetail', { rowData: row })}
      onCancel={() => void this.doCancel(row)}
      onEdit={() => this.doEdit(row)}
      onReview={() => this.goOperaPage(row)}
    />
  );
}
