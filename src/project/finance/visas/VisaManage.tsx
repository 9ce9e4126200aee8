import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { LoadingViews } from '@/ui/LoadingViews';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { ProjectMenuEntry, ProjectMenuParams } from '../../kit/menu';
import type { VisaType } from './visa';
import { VisaTab } from './VisaTab';

/** What is added to the price of a project, and what is taken off. */
export class VisaManage extends Screen<ProjectMenuParams<ProjectMenuEntry<VisaType>>> {
  override title = this.params.title || '签证、扣款/罚款管理';
  protected override backTitle = this.params.pjName;
  private readonly types = listOf(this.params.submenus?.types);
  private readonly tabs: (VisaTab | null)[] = [];
  private shownTab = 0;

  protected override navBar() {
    if (!isDataValid(this.params.urls?.addurl) || !this.types.length) return {};
    return {
      rightIconName: 'icontianjia01' as const,
      onRightButtonPress: () => this.tabs[this.shownTab]?.openForm({}),
    };
  }

  protected override renderContent() {
    const { pjId, pjName } = this.params;
    if (!this.types.length) return LoadingViews.noDataContent();
    return (
      <TabPages
        pages={this.types.map((type, index) => ({
          title: type.typename ?? '',
          render: () =>
            this.renderPart(VisaTab, { pjId, pjName, type }, (tab) => void (this.tabs[index] = tab)),
        }))}
        onChangeTab={(index) => (this.shownTab = index)}
      />
    );
  }
}
