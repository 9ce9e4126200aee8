import { createRef } from 'react';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { SidePopupList } from '@/ui/pickers/SidePopupList';
import { OpenPages } from '@/ui/screen/OpenPages';
import { Screen } from '@/ui/screen/Screen';
import type { ProjectMenuEntry, ProjectMenuParams } from '../../kit/menu';
import { getRoles, type Team } from './installer';
import { InstallerTab } from './InstallerTab';
import { TeamTabs } from './TeamTabs';

const [addNew, addKnown] = ['新增安装工', '添加已有安装工'];

/** Who fits the doors of a project, team by team. */
export class InstallerInfo extends Screen<ProjectMenuParams<ProjectMenuEntry<Team>>> {
  override title = this.params.title || '安装工信息';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  private readonly roles = this.loads(() => getRoles(this.api, this.params.pjId));
  private readonly menu = createRef<SidePopupList<string>>();
  private readonly tabs = new OpenPages<InstallerTab>();

  private get teams() {
    return listOf(this.params.submenus?.types);
  }

  private reload = () => {
    for (const tab of this.tabs) void tab.refreshData();
  };

  private add = (way: string) => {
    const { pjId, pjName } = this.params;
    this.push(way === addNew ? 'addInstaller' : 'daoruInstaller', {
      pjId,
      pjName,
      teams: this.teams,
      reBack: this.reload,
    });
  };

  protected override navBar() {
    const mayAdd = isDataValid(this.params.urls?.addUrl);
    return mayAdd
      ? { rightIconName: 'add-to' as const, onRightButtonPress: () => this.menu.current?.toggle() }
      : {};
  }

  protected override renderContent() {
    const { pjId, pjName, urls } = this.params;
    const roles = listOf(this.roles.data);
    return (
      <>
        <TeamTabs locked teams={this.teams}>
          {(type) => this.renderPart(InstallerTab, { pjId, pjName, type, roles }, this.tabs.keep)}
        </TeamTabs>
        <SidePopupList
          ref={this.menu}
          itemIsNotObj
          data={isDataValid(urls?.getbangdingUrl) ? [addNew, addKnown] : [addNew]}
          onItemClick={this.add}
        />
      </>
    );
  }
}
