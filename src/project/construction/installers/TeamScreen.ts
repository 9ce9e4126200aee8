import { listOf } from '@/kit/listOf';
import { Screen } from '@/ui/screen/Screen';
import { getRoles, type InstallerParams } from './installer';

/** A screen that gives people a role in the project. */
export abstract class TeamScreen<Params extends InstallerParams> extends Screen<Params> {
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  protected override entry = this.loads(() => getRoles(this.api, this.params.pjId));

  protected get roles() {
    return listOf(this.entry.data);
  }
}
