import { Choice } from '@/kit/Choice';
import type { PagedList } from '@/kit/PagedList';

/** Ticks that end when their list begins anew: nothing is accepted that the user does not see. */
export class PicksInSight<Row, Edit extends object = {}> extends Choice<Row, Edit> {
  constructor(list: PagedList<any, any>, keyOf: (row: Row) => string) {
    super(keyOf);
    const shown = () => list.dataSize && list.first;
    let before = shown();
    list.subscribe(() => {
      if (shown() === before) return;
      before = shown();
      this.clearPicked();
    });
  }
}
