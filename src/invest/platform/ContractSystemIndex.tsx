import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { halves, modeOf } from './modes';
import { PlatformBar } from './PlatformBar';
import { ProjectPage } from './ProjectPage';

export interface ContractSystemParams {
  /** "zhaoshang" for the platform of investment promotion, else the general one. */
  menuType?: string;
  /** "mylist" for what the user has signed up for. */
  pageType?: string;
}

/** Projects that are let out at a fixed price for everything: those that one can sign up for, and the others. */
export class ContractSystemIndex extends Screen<ContractSystemParams> {
  override title =
    this.params.pageType === 'mylist' ? '我的工程业务' : modeOf(this.params.menuType === 'zhaoshang').title;

  /** The bar holds the tabs. */
  protected override renderNavBar() {
    return null;
  }

  protected override renderContent() {
    return (
      <TabPages
        locked
        pages={halves.map((title, half) => ({
          title,
          render: () => this.renderPart(ProjectPage, { platform: this.params, half }),
        }))}
        renderTabBar={(pager) => <PlatformBar {...pager} title={this.title} goBack={this.leave} />}
      />
    );
  }
}
