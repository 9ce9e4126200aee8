import type { ReactNode } from 'react';
import { Screen } from '@/ui/screen/Screen';
import { enterOrderSystem } from '../entry';
import type { OrderRouteTable } from '../records';

/**
 * A screen of the order system that other modules open as well. They bring the address of the order system's token;
 * its endpoint table is fetched before anything else.
 */
export abstract class EntryScreen<Params extends object> extends Screen<Params> {
  /** Absent for a caller who brought the endpoint table itself. */
  protected abstract readonly tokenUrl?: string;
  protected readonly table = this.loads(() => enterOrderSystem({ tokenUrl: this.tokenUrl ?? '' }));

  protected abstract renderPage(urls: OrderRouteTable): ReactNode;

  protected override opened() {
    if (this.tokenUrl) void this.table.reload();
    else this.table.set(this.params.urls ?? {});
  }

  protected override renderContent() {
    return this.renderLoadable(this.table, () => this.renderPage(this.table.data!));
  }
}
