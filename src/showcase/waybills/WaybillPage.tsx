import { PeriodBar } from '@/ui/PeriodBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { WaybillRow, type Waybill } from './WaybillRow';

/** The model of a page below a tab: the search stands in the bar of the screen around, the period above the page. */
export class WaybillPage extends ListScreen<Waybill, { state: string }> {
  list = this.paged({
    query: { searchKey: '', startDate: '', endDate: '', state: this.params.state },
    load: (page) => this.api.get('waybills', page),
  });

  override renderRow = (waybill: Waybill) => (
    <WaybillRow waybill={waybill} onPress={() => this.openDetail(waybill)} />
  );

  private openDetail({ code }: Waybill) {
    this.push('waybillDetail', { code, callback: this.refreshData });
  }

  protected override renderHeader() {
    return <PeriodBar period={this.list.query} onPress={this.changeDate} />;
  }
}
