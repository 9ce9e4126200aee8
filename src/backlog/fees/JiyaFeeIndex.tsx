import { needed } from '@/kit/needed';
import { reviewForm } from '@/ui/form/reviewForm';
import type { NavBarProps } from '@/ui/NavBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { FeeRow } from './FeeRow';
import type { FeeEntry, JiyaFeeApplication } from './fees';

/** Applications to clear aged stock: the user makes them, or reviews those of others. */
export class JiyaFeeIndex extends ListScreen<JiyaFeeApplication, { url: string }> {
  override title = '申请列表';
  override searchBox = { placeholder: '请输入搜索关键字' };
  protected override entry = this.loads<FeeEntry>(() => needed(this.api.get(this.params.url)));

  list = this.paged<{ searchKey: string }, { subitem?: JiyaFeeApplication[] }>({
    size: 20,
    query: { searchKey: '' },
    load: ({ searchKey: searchkey, ...page }) => this.api.get('applicationList', { searchkey, ...page }),
    rows: ({ subitem }) => subitem,
  });

  private get isReviewer() {
    return String(this.entry.data?.isApplicant) === '0';
  }

  protected override navBar(): NavBarProps {
    if (this.entry.phase !== 'ready' || this.isReviewer) return {};
    return { rightIconName: 'plus-circle', onRightButtonPress: () => this.push('JiyaFeeAdd', this.common) };
  }

  /** What the screens behind the list are given. */
  private get common() {
    return { urls: this.endpoints, refreshCallback: this.refreshData };
  }

  private cancel = ({ batchno }: JiyaFeeApplication) =>
    this.run({
      ask: { title: '取消', text: '即将取消该申请，是否确定？', cancel: '关闭' },
      wait: '操作中...',
      // The only call whose body is not wrapped, so the others wrap theirs here.
      send: () => this.api.post('delApplication', {}, { path: { method: 'del', batchno } }),
      done: '操作成功',
      failed: (text) => `操作失败${text}`,
      then: this.refreshData,
    });

  private check = async ({ batchno: id = '', check_result }: JiyaFeeApplication) => {
    const checked = await this.askForm({
      ...reviewForm({ last: { remark: check_result, isPassed: false } }),
      of: id,
      wait: '提交中',
      send: ({ result, remark }) => {
        const data = { id, checked_state: result === 'pass' ? '1' : '0', checked_reason: remark };
        return this.api.post('checkApplication', { data });
      },
      done: '提交成功',
    });
    if (checked) await this.refreshData();
  };

  private appeal = async ({ batchno: id = '' }: JiyaFeeApplication) => {
    const appealed = await this.askForm({
      title: '申诉',
      start: { reason: '' },
      rows: () => [
        { kind: 'text', field: 'reason', hint: '填写申诉原因', missing: '请输入申诉原因', multiline: true },
      ],
      of: id,
      ok: '提交',
      wait: '申诉中',
      send: ({ reason }) => this.api.post('addRepre', { data: { id, reason } }),
      done: '申诉成功',
    });
    if (appealed) await this.refreshData();
  };

  override renderRow = (application: JiyaFeeApplication) => {
    const explain = (pagetype: 'check' | 'read') => () =>
      this.push('JiyaFeeExplain', { ...this.common, rowData: application, pagetype });
    return (
      <FeeRow
        application={application}
        isReviewer={this.isReviewer}
        onPress={() => this.push('JiyaFeeDetail', { rowData: application })}
        on={{
          取消: () => this.cancel(application),
          审核: () => this.check(application),
          申述: () => this.appeal(application),
          查看申述: explain('read'),
          申述情况: explain('check'),
        }}
      />
    );
  };
}
