import { createRef } from 'react';
import { emitEvent } from '@/base/events';
import { failure, success } from '@/base/outcome';
import type { ActionSteps } from '@/kit/Actions';
import { tokenInPath } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { PagedList } from '@/kit/PagedList';
import { reviewForm } from '@/ui/form/reviewForm';
import { ImageViewer } from '@/ui/media/ImageViewer';
import type { CenterDemandPlan, StoreDept } from '../records';
import { isPicture, missingIn, shownFiles, storedFiles } from './planFiles';
import { PlanRow } from './PlanRow';
import { PlanTicketsDialog } from './PlanTicketsDialog';
import { ScopedPlanList } from './ScopedPlanList';

const noRight = '暂无权限操作';
/** More than this is no text for a toast. */
const longest = 10;

const isIn = (state: number, plan: CenterDemandPlan) => Number(plan.state) === state;
const isDeleted = (plan: CenterDemandPlan) => isIn(2, plan);
const isCancelled = (plan: CenterDemandPlan) => isIn(3, plan);
const isRefused = (plan: CenterDemandPlan) => String(plan.checked_state) === '0';
const isAudited = (plan: CenterDemandPlan) => isIn(4, plan) && !isRefused(plan);

const hasDifference = ({ difference }: CenterDemandPlan) =>
  [difference?.numDiffData, difference?.delData, difference?.newData].some((list) => list?.length);

/** The demands of the offices for goods of the central store, with what can be done with each. */
export class CenterStoragePlan extends ScopedPlanList {
  private readonly tickets = createRef<PlanTicketsDialog>();
  private readonly pictures = createRef<ImageViewer>();

  private readonly changed = () => emitEvent('refreshCenterStorageList');
  private readonly showFirst = () => void this.list.search();

  /** The office for which an office user acts at the moment. */
  private get actingOffice() {
    const { office_id, office_name: ownDeptName } = this.scope.office;
    return this.isOffice ? { office_id, ownDeptName } : {};
  }

  protected override add = (selBase: StoreDept) =>
    this.push('CenterStoragePlanAdd', {
      selBase,
      refreshCallback: this.showFirst,
      ...this.params,
      ...this.actingOffice,
    });

  private edit = (plan: CenterDemandPlan) =>
    this.push('CenterStoragePlanEdit', {
      selBase: this.scope.base,
      operate: this.isBase ? 'change' : 'edit',
      rowData: plan,
      refreshCallback: this.changed,
      ...this.params,
      ...this.actingOffice,
    });

  private showDetail = (plan: CenterDemandPlan) =>
    this.push('CenterStoragePlanDetail', { rowData: plan, ...this.params });

  private showDifference = (plan: CenterDemandPlan) =>
    this.push('CenterDifference', { rowData: plan, ...this.params });

  /** Does something with a plan for which the server must name an address. */
  private act<Result>(endpoint: string, steps: ActionSteps<void, Result>) {
    return this.run({
      check: () => !this.endpoints?.[endpoint] && noRight,
      wait: '操作中...',
      done: '操作成功',
      then: this.changed,
      ...steps,
    });
  }

  private remove = ({ id }: CenterDemandPlan) => {
    const word = this.isBase ? '取消' : '删除';
    return this.act('delete_plan_url', {
      ask: { title: word, text: `是否确定${word}该发货计划单?` },
      send: () => this.api.post('delete_plan_url', { id }, { query: { base: this.scope.base?.deptid } }),
      failed: (reason) => `操作失败${reason}`,
    });
  };

  private restore = ({ id }: CenterDemandPlan) =>
    this.act('delete_plan_url', {
      ask: { text: '是否恢复该条已取消的发货计划单?', ok: '确定恢复', cancel: '暂不恢复' },
      send: () =>
        this.api.post('delete_plan_url', { id }, { query: { base: this.scope.base?.deptid, recovery: 1 } }),
      failed: (reason) => `操作失败${reason}`,
    });

  private check = async ({ id, checked_reason, checked_state }: CenterDemandPlan) => {
    if (!this.endpoints?.check_plan_url) return this.tell(noRight);
    const audited = await this.askForm({
      ...reviewForm({
        reasonFor: 'all',
        last: { remark: checked_reason, isPassed: Number(checked_state) === 1 },
      }),
      of: String(id),
      wait: '操作中...',
      send: ({ result, remark }) =>
        this.api.post(
          'check_plan_url',
          { id, checked_state: result === 'pass' ? '1' : '0', checked_reason: remark },
          { ...tokenInPath, path: { base: this.scope.base?.deptid } },
        ),
      done: '操作成功',
      failed: (reason) => `操作失败：${reason}`,
    });
    if (audited) this.showFirst();
  };

  private cancelCheck = async ({ id, planno = '' }: CenterDemandPlan) => {
    if (!this.endpoints?.cancelCheck_url) return this.tell(noRight);
    const answer = await this.askForm({
      title: '取消审核',
      start: { reason: '' },
      rows: () => [
        { kind: 'heading', title: planno, shown: Boolean(planno) },
        {
          kind: 'text',
          field: 'reason',
          multiline: true,
          hint: '请输入取消审核原因',
          missing: '请输入取消审核的原因！',
        },
      ],
      of: String(id),
      wait: '操作中',
      send: ({ reason }) =>
        this.api.post('cancelCheck_url', { id, cancel_check_reason: reason }, tokenInPath),
      done: '操作成功',
      failed: this.tellWhy,
      // A refusal may mean that the plan has changed.
      otherwise: this.changed,
    });
    if (answer) this.changed();
  };

  private tellWhy = (reason: string) => {
    if (reason.length <= longest) return reason || '操作失败！';
    void this.inform({ title: '', text: reason });
    return '';
  };

  private confirmTransit = ({ id }: CenterDemandPlan) =>
    this.act('confirmtransit', {
      ask: { title: '确认中转', text: '是否确认中转该发货计划单?' },
      send: () => this.api.post('confirmtransit', { data: { planId: id } }),
      done: '确认成功',
      failed: (reason) => `操作失败！${reason}`,
    });

  private scan = (plan: CenterDemandPlan) => {
    const { planno, office_id, office_name, customer_name, urgency } = plan;
    const delivery_mode = plan.delivery_mode ?? '';
    this.visit('invoicingindex', {
      seltypeurl: this.endpoints?.getClasstypeInfo_url,
      planInfo: {
        planNumber: planno,
        dept_id: office_id,
        incomeExpendCustomer: customer_name,
        customer_name: office_name,
        customer_id: '',
        customer_type: 2,
        urgency,
        delivery_mode: delivery_mode.includes('自提') ? '自提车' : delivery_mode,
        classId: 0,
        typeName: '调拨支出',
        oper_type: '6',
      },
      refreshCallback: this.changed,
    });
  };

  private ticketsOf = ({ files, attachments }: CenterDemandPlan) =>
    shownFiles([...(files || []), ...(attachments || [])], this.endpoints?.viewfile);

  private showTickets = (plan: CenterDemandPlan) => {
    const files = this.ticketsOf(plan);
    if (files.every(isPicture)) this.pictures.current?.open(files);
    else this.tickets.current?.show(files);
  };

  /** A plan as it is by now. One that a colleague has audited meanwhile may have left the chosen state. */
  private async newest({ id, planno = '' }: CenterDemandPlan) {
    const { list } = this;
    const isIt = (plan: CenterDemandPlan) => plan.id === id;
    await list.reloadShown();
    if (list.errorText) return failure(list.errorText);
    const shown = list.rows.find(isIt);
    if (shown) return success(shown);
    const query = { ...list.query, searchKey: planno, status: this.statuses[0]! };
    const all = new PagedList({ ...list.options, query });
    await all.reload();
    return all.errorText ? failure(all.errorText) : success(all.rows.find(isIt));
  }

  private uploadTickets = (plan: CenterDemandPlan) => {
    let known = listOf(plan.files);
    this.tickets.current?.show(shownFiles(plan.files, this.endpoints?.viewfile), async (uploaded) => {
      // A plan takes all of its papers at once, so those that others have added meanwhile have to go along.
      const now = await this.newest(plan);
      if (!now.ok) return now;
      known = [...known, ...uploaded];
      const added = missingIn(known, now.data?.files);
      const saved = await this.api.post(
        'saveplanfiles',
        { data: storedFiles([...uploaded, ...added]) },
        { query: { planId: plan.id } },
      );
      if (saved.ok) await this.list.reloadShown();
      return saved;
    });
  };

  private buttonsOf(plan: CenterDemandPlan) {
    const isOpen = !isDeleted(plan) && !isCancelled(plan);
    // Who asks for goods neither audits his own demand nor ships it.
    const isServed = isOpen && !this.isOffice;
    const waits = isIn(1, plan) && Boolean(this.endpoints?.check_plan_url);
    const button = (name: string, act: (plan: CenterDemandPlan) => unknown, isOffered = isOpen) =>
      isOffered ? [{ text: name, onPress: () => act(plan) }] : [];
    return [
      ...button('查看差异', this.showDifference, Boolean(hasDifference(plan))),
      ...button('查看单据', this.showTickets, this.ticketsOf(plan).length > 0),
      ...button('上传单据', () => this.ifUnchanged(plan, this.uploadTickets)),
      ...button('恢复', this.restore, isCancelled(plan)),
      ...button(this.isBase ? '取消' : '删除', this.remove),
      ...button(this.isBase ? '变更' : '编辑', () => this.ifUnchanged(plan, this.edit)),
      ...button('确认中转', this.confirmTransit, isOpen && Number(plan.isTransit) === 1),
      ...button('取消审核', this.cancelCheck, isServed && isAudited(plan)),
      ...button('审核', () => this.ifUnchanged(plan, this.check), isServed && !isAudited(plan)),
      ...button('扫码发货', this.scan, isServed && !isRefused(plan) && !waits),
    ];
  }

  override renderRow = (plan: CenterDemandPlan) => (
    <PlanRow
      plan={plan}
      status={this.statuses.find(({ value }) => String(value) === String(plan.state))?.label}
      onPress={() => this.showDetail(plan)}
      buttons={this.buttonsOf(plan)}
    />
  );

  protected override renderFooter() {
    return (
      <>
        {super.renderFooter()}
        <PlanTicketsDialog ref={this.tickets} urls={this.endpoints} />
        <ImageViewer ref={this.pictures} label="uri" coverScreen />
      </>
    );
  }
}
