import type { Urls } from '@/base/records';
import { getCurrentMonthFirst, today } from '@/base/tools/days';
import { tokenInQuery } from '@/kit/Api';
import type { Period } from '@/kit/period';
import { PeriodBar } from '@/ui/PeriodBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { TrainPlateGroup } from '../types';
import { isBaseStore } from './train';

/** Which trains a list has: all of them, those that are being loaded, or the complete ones. */
export type TrainFlag = 0 | 1 | 2;

type RunQuery = { searchKey: string } & Required<Period>;

interface RunPage {
  list?: TrainPlateGroup[];
  total?: number;
  /** Where actions on these trains go. */
  suburl?: Urls;
}

/** Vehicles by day, each with its trains. */
export abstract class TrainRuns<Params extends object, State = {}> extends ListScreen<
  TrainPlateGroup,
  Params,
  State
> {
  protected readonly isBaseStore = isBaseStore();

  /** Where the trains come from, and which of them. */
  protected abstract get source(): { url?: string; flag: TrainFlag };

  list = this.paged<RunQuery, RunPage | null>({
    size: 5,
    query: () => ({
      searchKey: '',
      startDate: getCurrentMonthFirst(true),
      endDate: today(),
    }),
    load: ({ page, pagesize, searchKey, startDate, endDate }) => {
      const { url, flag } = this.source;
      return this.api.get(
        `${url}/flag/${flag}/`,
        {
          page,
          pageSize: pagesize,
          searchstr: searchKey,
          startdate: startDate,
          enddate: endDate,
          isCentral: Number(this.isBaseStore),
        },
        tokenInQuery,
      );
    },
    // The end of the list says itself when a later page is missing.
    onFailure: (text, page) => page === 1 && this.tell(text),
  });

  protected override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <PeriodBar period={this.list.query} onPress={this.changeDate} />
      </>
    );
  }
}
