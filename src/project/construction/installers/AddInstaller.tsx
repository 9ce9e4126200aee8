import type { InstallerParams, InstallerRecord, TeamType } from './installer';
import { InstallerForm } from './InstallerForm';
import { TeamScreen } from './TeamScreen';
import { TeamTabs } from './TeamTabs';

export interface AddInstallerParams extends InstallerParams {
  /** To change him, and his team. */
  rowData?: InstallerRecord;
  teamType?: TeamType;
}

/** Enters people for the teams of a project, or changes one of them. */
export class AddInstaller extends TeamScreen<AddInstallerParams> {
  override title = this.params.rowData ? '编辑安装工' : '添加安装工';

  private renderForm = (type: TeamType) => {
    const { pjId, rowData, reBack } = this.params;
    const done = () => {
      reBack?.();
      if (rowData) this.back();
    };
    return this.renderPart(InstallerForm, { pjId, rowData, type, roles: this.roles, done });
  };

  protected override renderContent() {
    const { teamType, teams } = this.params;
    return teamType ? this.renderForm(teamType) : <TeamTabs teams={teams}>{this.renderForm}</TeamTabs>;
  }
}
