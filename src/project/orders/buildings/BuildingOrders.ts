import { pending, success, type Outcome, type Pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { isDataValid } from '@/base/isDataValid';
import type { Api } from '@/kit/Api';
import { Content } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import { Model } from '@/kit/Model';
import { PagedList } from '@/kit/PagedList';
import type { TableColumn } from '@/ui/table/columns';
import type { ProjectOrderSummary } from '../charts/OrderCircleChart';
import type { ProjectContractLine } from '../records';
import { openEnded } from './openEnded';

interface WaitingPage {
  header?: TableColumn[] | null;
  body?: ProjectContractLine[] | null;
}

interface Place {
  projectid: number | string;
  buildid: number | string;
}

/** What was ordered for a building, and what of its contract still waits for an order. */
export class BuildingOrders extends Model {
  /** The one that shows: 0 = ordered, 1 = waiting. */
  tab: 0 | 1 = 0;
  /** The columns of what waits. */
  header: TableColumn[] = [];

  readonly placed = new Content<ProjectOrderSummary[]>(
    () => this.getOrderHttp(),
    undefined,
    (text) => this.tell(text),
  );
  readonly waiting = new PagedList<ProjectContractLine>({
    ...openEnded<ProjectContractLine>((page) => this.getWaitOrderHttp(page)),
    onFailure: (text) => this.waiting.dataSize > 0 && this.tell(text),
  });

  constructor(
    private readonly api: Api,
    private readonly urls: Urls | undefined,
    private readonly place: Place,
    private readonly tell: (text: string) => void,
  ) {
    super();
    for (const part of [this.placed, this.waiting]) part.subscribe(() => this.changed());
    this.waiting.subscribe(this.readOn);
  }

  /** What waits stands in one table, with all of its pages. */
  private readOn = () => {
    const { hasMore, busy, errorText } = this.waiting;
    if (hasMore && !busy && !errorText) void this.waiting.more();
  };

  /** Whether the user may see what waits. */
  get seesWaiting() {
    return isDataValid(this.urls?.waitorderurl);
  }

  /** Loads what shows, unless it is there. */
  open() {
    const shown = this.tab === 0 ? this.placed : this.waiting;
    const isDue = shown.phase !== 'ready' && (this.tab === 0 || this.seesWaiting);
    if (isDue) void shown.reload();
  }

  changeShowType = (tab: number) => {
    this.tab = tab ? 1 : 0;
    this.changed();
    this.open();
  };

  /** An order was changed or deleted: what is there may not be true any more. */
  refresh = () => {
    for (const part of [this.placed, this.waiting]) if (part.phase !== 'loading') void part.reload();
  };

  private getOrderHttp = (): Pending<ProjectOrderSummary[]> =>
    pending(async () => {
      if (!isDataValid(this.urls?.listUrl)) return success([]);
      const reply = await this.api.get<{ list?: { list?: ProjectOrderSummary[] | null }[] | null } | null>(
        'listUrl',
        { ...this.place },
      );
      return reply.ok ? success(listOf(reply.data?.list?.[0]?.list)) : reply;
    });

  private getWaitOrderHttp = (page: { page: number; pagesize: number }): Pending<ProjectContractLine[]> =>
    pending(async (): Promise<Outcome<ProjectContractLine[]>> => {
      const reply = await this.api.get<WaitingPage | null>('waitorderurl', {
        ...this.place,
        state: 1,
        ...page,
        checkstate: 2,
        // The version stands behind the token.
        token: '',
        appver: 'v1',
      });
      if (!reply.ok) return reply;
      this.header = reply.data?.header ?? this.header;
      return success(listOf(reply.data?.body));
    });

  override dispose() {
    this.placed.dispose();
    this.waiting.dispose();
    super.dispose();
  }
}
