import type { Urls } from '@/base/records';
import { ListScreen } from '@/ui/screen/ListScreen';
import { shipping } from '../shipping';
import { WaybillRow, type Waybill } from './WaybillRow';

interface WaybillPage {
  list?: Waybill[];
  count?: number;
  /** The endpoint table of the screens behind the list. */
  urls?: Urls;
}

/** What leaves the factory for the user, and how far it has come. */
export class WaybillList extends ListScreen<Waybill> {
  override title = '发货信息';
  protected override backend = shipping;
  protected override entry = this.enters({
    tokenUrl: this.params.urls?.tokenurl ?? '',
    table: () => this.params.urls,
  });

  list = this.paged<{}, WaybillPage>({ load: (page) => this.api.get('deliveryInfo', page) });

  protected override listLook = () => ({ contentContainerStyle: { paddingTop: 10 } });

  override renderRow = (waybill: Waybill) => (
    <WaybillRow
      waybill={waybill}
      onPress={() => this.openDetail(waybill)}
      onStatus={() => this.openStatus(waybill)}
    />
  );

  private openDetail({ invoice_num }: Waybill) {
    this.push('deliverInfoDetail', { url: this.list.reply?.urls?.getdetail, invoice_num });
  }

  private openStatus({ invoice_num }: Waybill) {
    this.push('deliverInfoWuliu', { urls: this.list.reply?.urls, invoice_num });
  }
}
