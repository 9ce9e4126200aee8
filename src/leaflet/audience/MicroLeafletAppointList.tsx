import { RoundButton } from '@/ui/press/RoundButton';
import { basestyle } from '@/ui/basestyle';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { Code, LeafletParams } from '../kit/records';
import { SearchView } from '../kit/SearchView';
import { AssignmentCard, type LeafletAssignDetail } from './AssignmentCard';

interface AppointListParams extends LeafletParams {
  /** The leaflet. */
  id: Code;
  /** Somebody more has it, or no longer. */
  callback?(): void;
}

interface ShareState {
  name: string;
  value?: string;
}

const all: ShareState = { name: '全部' };
const states = [all, { name: '已分享', value: '1' }, { name: '未分享', value: '0' }];

/** Who is to share a leaflet, and who has done so. */
export class MicroLeafletAppointList extends ListScreen<LeafletAssignDetail, AppointListParams> {
  override title = '指派';
  protected override backend = 'microLeaflet' as const;

  list = this.paged({
    size: 20,
    query: { searchKey: '', state: all },
    load: ({ page, pagesize, searchKey, state }) =>
      this.api.post('assignDetailList', {
        page,
        pageSize: pagesize,
        leafletId: this.params.id,
        searchKey,
        state: state.value,
      }),
  });

  private changed = () => {
    void this.refreshData();
    this.params.callback?.();
  };

  private withdraw = ({ id }: LeafletAssignDetail) =>
    this.run({
      wait: '提交中',
      send: () => this.api.post('cancelAssign', { leafletId: this.params.id, leafletDetailsId: id }),
      done: '取消成功',
      failed: (reason) => reason || '取消失败!',
      then: this.changed,
    });

  private assignMore = () =>
    this.push('MicroLeafletAppoint', { ...this.params, from: 'assignList', callback: this.changed });

  protected override renderHeader() {
    return (
      <SearchView
        list={this.list}
        options={states}
        field="state"
        label="name"
        placeholder="输入关键字搜索..."
      />
    );
  }

  override renderRow = (assignment: LeafletAssignDetail) => (
    <AssignmentCard assignment={assignment} onWithdraw={() => this.withdraw(assignment)} />
  );

  protected override listLook() {
    return { footerStyle: basestyle.underFloating };
  }

  protected override renderFooter() {
    return <RoundButton icon="tianjia" label="指派" onPress={this.assignMore} />;
  }
}
