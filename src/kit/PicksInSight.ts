import { Choice } from './Choice';
import type { PagedList } from './PagedList';

/**
 * Ticks that end when their list begins anew, or what was ticked has left it: nothing is accepted that the user does not
 * see.
 */
export class PicksInSight<Row, Edit extends object = {}> extends Choice<Row, Edit> {
  constructor(
    list: PagedList<any, any>,
    keyOf: (row: Row) => string,
    /** What can be ticked, where that is not the rows of the list. */
    inSight: () => Row[] = () => list.rows,
  ) {
    super(keyOf);
    let { turn, rows } = list;
    list.subscribe(() => {
      if (list.rows === rows && list.turn === turn) return;
      if (list.turn !== turn || !list.dataSize) this.clearPicked();
      else this.refresh(inSight(), true);
      ({ turn, rows } = list);
    });
  }
}
