import { OpenPages } from '@/ui/screen/OpenPages';
import type { PagedScreen } from '@/ui/screen/PagedScreen';
import { Screen } from '@/ui/screen/Screen';

/** A screen with lists of cases under its tabs. What is declared or handled may stand in any of them. */
export abstract class CaseListsScreen<Params extends object> extends Screen<Params> {
  protected readonly lists = new OpenPages<PagedScreen<any, any, any>>();

  protected doRefreshPage = () => {
    for (const list of this.lists) void list.refreshData();
  };
}
