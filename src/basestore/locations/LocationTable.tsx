import { tokenInQuery } from '@/kit/Api';
import { TableScreen } from '@/ui/screen/TableScreen';

/** How the storage locations are used, in the columns that the server names. */
export class LocationTable extends TableScreen {
  list = this.paged({
    size: 20,
    load: ({ page, pagesize }) =>
      this.api.get('getWarehousePositionSummary', { page, pageSize: pagesize }, tokenInQuery),
  });

  protected override tableLook() {
    return { autoWidth: true, hideOrientation: true };
  }
}
