import { ListScreen } from '@/ui/screen/ListScreen';
import { bidding } from '../calls';
import type { BidItem } from './bid';
import { RowView } from './bidRows';
import { ownBids } from './dispatch';

/** The products that the user bids for. */
export class JiyaBidMine extends ListScreen<BidItem, { fromPage?: string }> {
  override title = '我的竞标';
  protected override backend = bidding;
  list = this.paged({ load: (page) => ownBids(this.api, page) });

  protected override opened() {
    this.listen('refJiyaList', () => void this.list.reloadShown());
  }

  protected override listLook = () => ({ contentContainerStyle: { paddingTop: 10 } });

  override renderRow = (item: BidItem) => (
    <RowView
      fromMine
      rowData={item}
      viewFileUrl={this.endpoints?.viewFile}
      onRowPress={() => this.push('jiyaBidDetail', { data: item, fromPage: 'jiyaBidMine' })}
    />
  );
}
