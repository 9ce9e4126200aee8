import { createRef } from 'react';
import { emitEvent } from '@/base/events';
import { pending, success } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { NavBarSelBase } from '@/ui/NavBarSelBase';
import { Screen } from '@/ui/screen/Screen';
import { SegmentedTabBar } from '@/ui/tabs/SegmentedTabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { ShipPlanTools } from '../kit/ShipPlanTools';
import type { DropOption, PlanListParams } from '../records';
import { DemandListPage } from './DemandListPage';
import { PlanListPage } from './PlanListPage';

const titles = {
  door: '发货计划单',
  joinStorageCheck: '拼借库存发货单审核',
  moneyCheck: '资金审核',
  peijian: '配件发货计划单',
};

const allBases: DropOption = { value: '', label: '全部基地' };

/** The saved plans of one kind. Beside those of doors are the demands for borrowed stock. */
export class FahuoPlanList extends Screen<PlanListParams, { base?: DropOption }> {
  override state: { base?: DropOption } = {};
  private readonly plantype = this.params.plantype ?? 'door';
  override title = titles[this.plantype];

  private readonly plans = createRef<PlanListPage>();
  private readonly demands = createRef<DemandListPage>();
  private isAtDemands = false;

  /** The lists work without the bases, too. */
  private readonly bases = this.loads(() =>
    pending(async () => {
      const data = await ShipPlanTools.getJidiDropData(this.endpoints ?? {});
      return success([allBases, ...listOf(data?.product_base)]);
    }),
  );

  private add = () => {
    if (this.plantype === 'peijian') {
      this.push('PeijianPlanAdd');
    } else if (this.isAtDemands) {
      const reBack = () => {
        emitEvent('refreshWaitCount', 1);
        void this.demands.current?.refreshData();
      };
      this.push('addJoinStoragePlan', { pageType: 'joinStorage', reBack });
    } else {
      const reBack = () => void this.plans.current?.refreshData();
      this.push('addFahuoPlan', { pageType: 'planList', reBack });
    }
  };

  protected override renderNavBar() {
    if (this.plantype === 'joinStorageCheck') return super.renderNavBar();
    return (
      <NavBarSelBase
        goback={this.leave}
        title={this.title}
        baseData={this.bases.data ?? []}
        label="label"
        selBase={this.state.base}
        onSelect={(base: DropOption) => this.setState({ base })}
        rightText={this.plantype === 'moneyCheck' ? '' : '添加'}
        onRightPress={this.add}
      />
    );
  }

  protected override renderContent() {
    const { plantype } = this;
    const { base } = this.state;
    if (plantype === 'joinStorageCheck') {
      return this.renderPart(DemandListPage, { pageType: plantype }, this.demands);
    }
    if (plantype !== 'door') return this.renderPart(PlanListPage, { pageType: plantype, base }, this.plans);
    return (
      <TabPages
        pages={[
          {
            title: '发货计划单',
            render: () => this.renderPart(PlanListPage, { pageType: 'planList', base }, this.plans),
          },
          {
            title: '拼借库存需求单',
            render: () => this.renderPart(DemandListPage, { pageType: 'joinStorage', base }, this.demands),
          },
        ]}
        onChangeTab={(index) => (this.isAtDemands = index === 1)}
        renderTabBar={(pager) => <SegmentedTabBar {...pager} />}
      />
    );
  }
}
