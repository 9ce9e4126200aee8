import { Screen } from '@/ui/screen/Screen';
import { ImportTab } from './ImportTab';
import type { InstallerParams, InstallerRole } from './installer';
import { TeamTabs } from './TeamTabs';

/** Brings people to the project who have worked elsewhere. */
export class ImportInstallers extends Screen<InstallerParams> {
  override title = '添加已有安装工';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  protected override entry = this.loads<InstallerRole[] | null>(
    () => this.api.get('roleUrl', { projectid: this.params.pjId }),
    { later: true },
  );

  private done = () => {
    this.params.reBack?.();
    this.back();
  };

  protected override renderContent() {
    const { done } = this;
    return (
      <TeamTabs teams={this.params.teams}>
        {(type) =>
          this.renderPart(ImportTab, { pjId: this.params.pjId, type, roles: this.entry.data ?? [], done })
        }
      </TeamTabs>
    );
  }
}
