import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { FilterRow } from '@/ui/FilterRow';
import { ListScreen } from '@/ui/screen/ListScreen';
import { PositionCard, type StoragePosition } from './PositionCard';

interface PositionState {
  id: string | number;
  name: string;
}

interface PositionQuery {
  searchKey: string;
  state?: PositionState;
}

const everyState: PositionState = { id: '', name: '全部状态' };

/** The storage positions that the maker keeps for dealers. */
export class StoreMngIndex extends ListScreen<StoragePosition> {
  override title = '仓位管理';
  protected override searchWait = '查询中…';
  protected override readonly entry = this.loads(() =>
    needed(this.api.get<{ list?: PositionState[]; urls?: Urls } | null>(this.params.url ?? '')),
  );

  list = this.paged<PositionQuery>({
    query: { searchKey: '' },
    load: ({ page, pagesize, searchKey, state }) =>
      this.api.get('getlistInfo', {
        searchkey: searchKey,
        state: state?.id ? state.name : '',
        page,
        pagesize,
      }),
  });

  private openBalance(position: StoragePosition) {
    const { usablearea } = position;
    if (!isDataValid(usablearea) || Number(usablearea) === 0) return this.tell('暂无数据！');
    this.push('balanceList', { rowData: position });
  }

  protected override renderHeader() {
    return (
      <FilterRow
        needsKey
        list={this.list}
        options={[everyState, ...listOf(this.entry.data?.list)]}
        field="state"
      />
    );
  }

  override renderRow = (position: StoragePosition) => (
    <PositionCard
      position={position}
      onBalance={() => this.openBalance(position)}
      onHistory={() => this.push('historyTable', { rowData: position })}
    />
  );
}
