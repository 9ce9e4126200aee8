import { Keyboard } from 'react-native';
import { isReversed, type Period, type PeriodEnd } from '@/kit/period';
import { LoadingViews } from '@/ui/LoadingViews';
import { NavSearchDateBar } from '@/ui/NavSearchDateBar';
import { OpenPages } from '@/ui/screen/OpenPages';
import { periodEnds } from '@/ui/screen/PagedScreen';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { ProjectMenuParams } from '../../kit/menu';
import type { PaymentTabEntry } from './payment';
import { PaymentTab } from './PaymentTab';

/** The money of a project, a table for each kind, all of them for one period. */
export class PaymentManagement extends Screen<ProjectMenuParams<unknown>, Period> {
  override title = '款项管理';
  override state: Period = {};
  private readonly pages = new OpenPages<PaymentTab>();

  /** A menu without tabs hands on its own entry in their place. */
  private get tabs(): PaymentTabEntry[] {
    const { submenus } = this.params;
    return Array.isArray(submenus) ? submenus : [];
  }

  private changeDate = async (end: PeriodEnd) => {
    const { title, refusal } = periodEnds[end];
    const date = await this.pickDate(this.state[end], { titleIOS: title });
    if (!date) return;
    if (isReversed({ ...this.state, [end]: date })) return this.tell(refusal);
    this.setState({ [end]: date });
  };

  private search = () => {
    Keyboard.dismiss();
    for (const page of this.pages) void page.list.search(this.state);
  };

  protected override renderNavBar() {
    if (!this.tabs.length) return super.renderNavBar();
    return (
      <NavSearchDateBar
        goback={this.leave}
        {...this.state}
        changeDate={this.changeDate}
        rightIcon="search"
        onRightPress={this.search}
      />
    );
  }

  protected override renderContent() {
    const { urls, pjXh, pjName } = this.params;
    if (!this.tabs.length) return LoadingViews.noDataContent('暂无可查询的模块数据');
    return (
      <TabPages
        locked
        pages={this.tabs.map((tab) => ({
          title: tab.menuname ?? '',
          render: () =>
            this.renderPart(
              PaymentTab,
              { urls: { ...urls, ...tab.url }, tab, pjXh, pjName },
              this.pages.keep,
            ),
        }))}
      />
    );
  }
}
