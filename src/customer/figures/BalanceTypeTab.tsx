import { ListScreen } from '@/ui/screen/ListScreen';
import { orderInQuery } from '../calls';
import type { Id } from '../records';
import { MovementRow, type Movement } from './MovementRow';

interface BalanceTypeParams {
  url: string;
  /** What the movements are asked for by, beside the page. */
  of: { typeId?: Id; deptId?: Id; phone?: string };
}

/** What made the balance of one type. */
export class BalanceTypeTab extends ListScreen<Movement, BalanceTypeParams> {
  protected override backend = orderInQuery;

  list = this.paged({
    size: 20,
    load: (page) => this.api.get(this.params.url, { ...page, ...this.params.of }),
  });

  protected override pageStyle() {
    return { backgroundColor: 'transparent' };
  }

  override renderRow = (movement: Movement) => <MovementRow {...movement} />;
}
