import { Choice } from '@/kit/Choice';
import type { PagedList } from '@/kit/PagedList';
import type { InstallerRecord } from './installer';

/**
 * The people who are brought to a project. "全选" takes in those of later pages, too, until one is taken back or the
 * list begins anew. Who ticks one after the other means nobody else.
 */
export class People extends Choice<InstallerRecord, Pick<InstallerRecord, 'role' | 'replace_check'>> {
  private isEverybody = false;

  constructor() {
    super(({ id }) => id, true);
  }

  override follows(list: PagedList<InstallerRecord, any>) {
    let { turn } = list;
    list.subscribe(() => {
      if (list.turn !== turn) this.isEverybody = false;
      turn = list.turn;
    });
    return super.follows(list, () => this.isEverybody);
  }

  override toggleAll(rows: InstallerRecord[]) {
    super.toggleAll(rows);
    this.isEverybody = this.hasAll(rows);
  }

  protected override remove(rows: InstallerRecord[]) {
    this.isEverybody = false;
    super.remove(rows);
  }
}
