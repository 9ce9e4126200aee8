import { ListScreen } from '@/ui/screen/ListScreen';
import { WaybillRow, type Waybill } from './WaybillRow';

/** The model of a list screen: rows from the server, a search, a way to the detail. */
export class WaybillList extends ListScreen<Waybill, { state?: string }> {
  override title = '运单信息';
  protected override searchBox = { placeholder: '运单号、收货人' };
  list = this.paged({
    query: { searchKey: '', state: this.params.state },
    load: (page) => this.api.get('waybills', page),
  });

  override renderRow = (waybill: Waybill) => (
    <WaybillRow waybill={waybill} onPress={() => this.openDetail(waybill)} />
  );

  private openDetail({ code }: Waybill) {
    this.push('waybillDetail', { code, callback: this.refreshData });
  }
}
