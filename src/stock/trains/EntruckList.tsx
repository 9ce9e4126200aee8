import { listOf } from '@/kit/listOf';
import { SearchScreen } from '@/ui/screen/SearchScreen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { StockMainParams, TrainPlateGroup, TrainRecord } from '../types';
import { EntruckTab } from './EntruckTab';
import type { TrainFlag } from './TrainRuns';

export interface EntruckListParams extends StockMainParams {
  /** Where the data of the menu comes from, for openers that don't call it `seltypeurl`. */
  url?: string;
}

/** The trains of the stock, and of the base general store. */
export class EntruckList extends SearchScreen<EntruckListParams> {
  override title = '车次列表';

  protected override get endpoints() {
    return this.params.searchUrls;
  }

  private refreshAll = () => Promise.all([...this.pages].map((page) => page.refreshData()));

  /** Shows in every tab what has become of some trains. */
  private changeTrains = (changed: TrainRecord[], changes: TrainRecord) => {
    const isMeant = (train: TrainRecord) =>
      changed.some(({ id, train_number }) => id === train.id && train_number === train.train_number);
    const change = (train: TrainRecord) => (isMeant(train) ? { ...train, ...changes } : train);
    for (const { list } of this.pages) {
      list.update((runs: TrainPlateGroup[]) =>
        runs.map((run) => ({ ...run, trainlist: listOf(run.trainlist).map(change) })),
      );
    }
  };

  protected override renderContent() {
    const page = (title: string, flag: TrainFlag) => ({
      title,
      render: () =>
        this.renderPart(
          EntruckTab,
          { flag, opener: this.params, changeTrains: this.changeTrains, refreshAll: this.refreshAll },
          this.searched,
        ),
    });
    return <TabPages pages={[page('正在装车', 1), page('装车完成', 2), page('全部', 0)]} />;
  }
}
