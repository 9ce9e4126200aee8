import { ImportTab } from './ImportTab';
import type { InstallerParams } from './installer';
import { TeamScreen } from './TeamScreen';
import { TeamTabs } from './TeamTabs';

/** Brings people to the project who have worked elsewhere. */
export class ImportInstallers extends TeamScreen<InstallerParams> {
  override title = '添加已有安装工';

  private done = () => {
    this.params.reBack?.();
    this.back();
  };

  protected override renderContent() {
    const { done } = this;
    return (
      <TeamTabs teams={this.params.teams}>
        {(type) => this.renderPart(ImportTab, { pjId: this.params.pjId, type, roles: this.roles, done })}
      </TeamTabs>
    );
  }
}
