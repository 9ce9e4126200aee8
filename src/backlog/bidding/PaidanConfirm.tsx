import { ListScreen } from '@/ui/screen/ListScreen';
import { bidding } from '../calls';
import type { BidItem } from './bid';
import { ConrirmBidRowView } from './bidRows';
import { dispatchAnswer, dueBids, dueSize } from './dispatch';

interface PaidanConfirmParams {
  fromPage?: string;
  /** Called after each answer. */
  callback?(): void;
}

/** The products that are due for dispatch to the user, until he has answered for all of them. */
export class PaidanConfirm extends ListScreen<BidItem, PaidanConfirmParams> {
  override title = '派单确认';
  protected override backend = bidding;
  list = this.paged({ size: dueSize, load: (page) => dueBids(this.api, page) });

  private answer = (item: BidItem, isWanted: boolean) =>
    this.run(
      {
        ...dispatchAnswer(this.api, isWanted),
        then: () => {
          this.params.callback?.();
          this.list.update((items) => items.filter(({ id }) => id !== item.id));
          return this.goOn();
        },
        unanswered: () => this.goOn(),
      },
      item,
    );

  private async goOn() {
    await this.refreshData();
    if (!this.list.dataSize) this.back();
  }

  protected override listLook = () => ({ contentContainerStyle: { paddingTop: 10 } });

  override renderRow = (item: BidItem) => (
    <ConrirmBidRowView
      rowData={item}
      viewFileUrl={this.endpoints?.viewFile}
      onCancel={() => void this.answer(item, false)}
      onConfirm={() => void this.answer(item, true)}
    />
  );
}
