import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { FilterRow } from '@/ui/FilterRow';
import type { NavBarProps } from '@/ui/NavBar';
import { PeriodBar } from '@/ui/PeriodBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { backlog } from '../calls';
import { ApplicationRow } from './ApplicationRow';
import { allows, type HandlingApplicationRow, type HandlingInitData } from './handling';

interface Query {
  searchKey: string;
  state: string | number;
  startDate: string;
  endDate: string;
}

/** Applications to handle backlog stock: the user makes them, or reviews those of others. */
export class ApplicationList extends ListScreen<HandlingApplicationRow> {
  protected override backend = backlog;
  protected override readonly periodTitles = { startDate: '选择起始时间', endDate: '选择截止时间' };
  protected override entry = this.loads<HandlingInitData>(() => needed(this.api.get('newUrl')));

  list = this.paged<Query>({
    size: 20,
    query: { searchKey: '', state: '', startDate: '', endDate: '' },
    load: ({ searchKey: keywords, state, startDate: stime, endDate: etime, ...page }) =>
      this.api.get('getApplyList', { keywords, state, stime, etime, ...page }),
  });

  protected override navBar(): NavBarProps {
    if (this.entry.phase !== 'ready') return {};
    return { rightIconName: 'plus-circle', onRightButtonPress: this.add };
  }

  private add = () => {
    const { handler, saleMode, approver } = this.entry.data!;
    if (!approver?.length) return this.tell('暂无审批人员！');
    this.push('addApply', {
      handler: handler ?? '',
      saleMode: listOf(saleMode),
      approver,
      callback: this.refreshData,
    });
  };

  private openApplication = (rowData: HandlingApplicationRow) => {
    const params = { urls: this.endpoints, rowData };
    if (!allows(rowData.allow_audit)) return this.push('applicationDetails', params);
    const review = { ...params, callback: this.refreshData };
    if (!allows(rowData.can_edit_fu_role)) return this.push('applicationApproval', review);
    this.push('applicationDetails', { ...review, allowAudit: true });
  };

  private end = ({ id }: HandlingApplicationRow, type: 'del' | 'invalid') =>
    this.run({
      check: () => !this.endpoints?.delApply && '暂无权限操作',
      ask: {
        title: '提示',
        text: `即将${type === 'del' ? '删除' : '作废'}该申请，是否确定？`,
        cancel: '关闭',
      },
      wait: '取消中…',
      send: () => this.api.post('delApply', { id, type }),
      then: this.refreshData,
    });

  protected override renderHeader() {
    const { list } = this;
    const states = [{ id: '', name: '全部状态' }, ...listOf(this.entry.data?.auditState)];
    return (
      <>
        <FilterRow list={list} options={states} field="state" keeps="id" placeholder="请输入关键字" />
        <PeriodBar period={list.query} onPress={this.changeDate} />
      </>
    );
  }

  override renderRow = (application: HandlingApplicationRow) => (
    <ApplicationRow
      application={application}
      isApplicant={allows(this.entry.data?.isApplicant)}
      onPress={() => this.openApplication(application)}
      on={{
        删除: () => this.end(application, 'del'),
        作废: () => this.end(application, 'invalid'),
        审核: () => this.openApplication(application),
      }}
    />
  );
}
