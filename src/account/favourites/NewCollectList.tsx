import type { Pending } from '@/base/outcome';
import type { Page } from '@/kit/PagedList';
import { ListScreen } from '@/ui/screen/ListScreen';

/** A kind of favourites, as the server names it. */
export interface CollectTab {
  name: string;
  /** 1 = products, 2 = news, 3 = notices. */
  id: number;
  url: string;
  /** Hands out the token of the notices. */
  tokenUrl?: string;
}

/** Where a favourite is given up, and its id there. */
interface Cancel {
  url?: string;
  id?: string | number;
}

/** The favourites of one kind, inside the screen that holds them all. */
export abstract class NewCollectList<Row> extends ListScreen<Row, { tab: CollectTab }> {
  list = this.paged<{}, any>({ load: (page) => this.load(page) });

  protected abstract cancelOf(row: Row): Cancel;

  protected load(page: Page): Pending<unknown> {
    const { url, id } = this.params.tab;
    return this.api.get(url, { labelid: id, ...page });
  }

  protected cancel = (row: Row) =>
    this.run({
      ask: '是否确认取消收藏？',
      wait: '取消中…',
      send: async () => {
        const { url = '', id } = this.cancelOf(row);
        const cancelled = await this.api.get(url, { id }, { changes: true });
        if (cancelled.ok) await this.list.reload();
        return cancelled;
      },
    });
}
