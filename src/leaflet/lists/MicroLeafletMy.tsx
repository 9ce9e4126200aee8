/*
 * Shows the leaflets of one pageType, either as a single page or as the first of two tabs. For
 * 'myLeaflet' the number of assigned leaflets is loaded on entry, and a number above 0 brings in
 * the second tab. SwitchNavBar then replaces the usual bar, and the reset button of either bar
 * clears the filters of the pages through their refs.
 */
import { createRef } from 'react';
import { pending, success } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { LeafletParams } from '../kit/records';
import { LeafletPage } from './LeafletPage';
import { listToken, type PageType } from './pages';
import { SwitchNavBar } from './SwitchNavBar';

interface MicroLeafletMyParams extends LeafletParams {
  pageType: PageType;
}

const reset = '重置筛选';

/** The leaflets of a user. What others assigned to him stands on a page of its own, as soon as there is any. */
export class MicroLeafletMy extends Screen<MicroLeafletMyParams, { count?: number }> {
  override title = this.params.pageTitle || '我的传单';
  override state: { count?: number } = {};
  protected override backend = 'microLeaflet' as const;

  /**
   * Must be declared before entry, which reads it while the fields are set up.
   */
  private readonly assigned = this.loads(() => pending(() => this.countAssigned()), { later: true });
  /**
   * Other page types have no entry to load, so they stay with the single page.
   */
  protected override entry = this.params.pageType === 'myLeaflet' ? this.assigned : undefined;

  private readonly all = createRef<LeafletPage>();
  private readonly own = createRef<LeafletPage>();

  /** Without an answer there are none: the other leaflets don't wait for it. */
  private async countAssigned() {
    // Only the total matters, so a page of one row is enough.
    const reply = await this.api.post<{ total?: number } | null>(
      'getAppointList',
      { page: 1, pageSize: 1 },
      listToken,
    );
    return success(reply.ok ? Number(reply.data?.total ?? 0) : 0);
  }

  private resetFilter = () => {
    // A page that isn't mounted has a null ref and is skipped; without tabs that is the case for
    // own.
    for (const { current } of [this.all, this.own]) void current?.resetFilter();
  };

  protected override navBar = () => ({
    rightButtonTitle: reset,
    rightButtonStyle: basestyle.font12,
    onRightButtonPress: this.resetFilter,
  });

  protected override renderNavBar() {
    // The tabs bring their own bar, so this one must go or there would be two.
    return this.assigned.data ? null : super.renderNavBar();
  }

  private renderPage(pageType: PageType) {
    const { roleAuth, userInfo } = this.params;
    return this.renderPart(LeafletPage, { pageType, roleAuth, userInfo }, this.all);
  }

  protected override renderContent() {
    const { pageType, roleAuth, userInfo } = this.params;
    // A count of 0 is treated like no count. The tabs hang on the loaded number, not on
    // state.count, so they stay when the latter drops to 0.
    if (!this.assigned.data) return this.renderPage(pageType);
    // The assigned page reports new counts here. They take precedence over the loaded one, and a
    // reported 0 counts too, which removes the badge.
    const changeCount = (count: number) => this.setState({ count });
    return (
      <TabPages
        pages={[
          { title: '全部', render: () => this.renderPage(pageType) },
          {
            title: '我的派单',
            render: () =>
              this.renderPart(LeafletPage, { pageType: 'paidan', roleAuth, userInfo, changeCount }, this.own),
          },
        ]}
        renderTabBar={(pager) => (
          <SwitchNavBar
            {...pager}
            count={this.state.count ?? this.assigned.data}
            onLeftButtonPress={this.leave}
            rightButtonTitle={reset}
            onRightButtonPress={this.resetFilter}
          />
        )}
      />
    );
  }
}
