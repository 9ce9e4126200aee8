import { pending, success } from '@/base/outcome';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScanCache } from '../cache/ScanCache';
import type { EffectiveType } from '../types';
import type { Store } from '../store';

export interface HalfParams {
  effectiveType: EffectiveType;
  store: Store;
}

/** Rows of the scan cache, read anew whenever their tab is chosen. */
export abstract class CachedList<Row, Params extends object = {}> extends ListScreen<
  Row,
  Params & HalfParams
> {
  protected readonly cache = new ScanCache(this.params.store);

  list = this.paged({ load: () => pending(async () => success(await this.read())) });

  protected abstract read(): Promise<Row[]>;

  protected override shown(byTab: boolean) {
    if (byTab) void this.list.reload();
  }
}
