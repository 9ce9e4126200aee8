import type { PagedScreen } from '@/ui/screen/PagedScreen';
import { Screen } from '@/ui/screen/Screen';

type List = PagedScreen<any, any, any>;

/** A screen with lists of cases under its tabs. What is declared or handled may stand in any of them. */
export abstract class CaseListsScreen<Params extends object> extends Screen<Params> {
  private readonly lists = new Set<List>();

  /** The reference of each list. */
  protected keep = (list: List | null) => {
    if (!list) return;
    this.lists.add(list);
    return () => void this.lists.delete(list);
  };

  protected doRefreshPage = () => {
    for (const list of this.lists) void list.refreshData();
  };
}
