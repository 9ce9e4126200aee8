import type { Values } from '@/base/net/address';
import { Model } from '@/kit/Model';
import type { PagedList } from '@/kit/PagedList';

/** A query that the filter panel gives, beside what else a list of stock is asked with. */
export type StockQuery = { filter: Values };

/** Whether the filter panel of a list of stock is open, and what it does to the list. */
export class StockFilter extends Model {
  isOpen = false;

  constructor(private readonly list: PagedList<any, StockQuery>) {
    super();
  }

  /** Opens the panel, and closes it again. */
  get button() {
    return { buttonTitle: this.isOpen ? '取消筛选' : '筛选', onButtonPress: () => this.turn(!this.isOpen) };
  }

  close = () => this.turn(false);

  apply = (filter: Values) => {
    this.close();
    void this.list.search({ filter });
  };

  private turn(isOpen: boolean) {
    this.isOpen = isOpen;
    this.changed();
  }
}
