import type { Loadable, Phase } from './Content';
import { Model } from './Model';
import type { Pending } from './outcome';

/** What a page of a list is asked with; the search fields of the list stand beside it. */
export interface Page {
  page: number;
  pagesize: number;
}

export interface PagedListOptions<Row, Query, Reply> {
  size?: number;
  load(page: Page & Query): Pending<Reply>;
  /** The first search fields. */
  query?: Query;
  /** Where the reply holds its rows and its total, if not in one of the usual places. */
  rows?(reply: Reply): Row[] | undefined;
  total?(reply: Reply): unknown;
  /** What a failed first page does to the rows shown before; a failed later page always keeps them. */
  onFirstFailure?: 'clear' | 'keep';
  /** Told of every failed load, for a toast. */
  onFailure?(text: string, page: number): void;
}

type UsualReply<Row> = Row[] | { list?: Row[]; data?: Row[]; count?: unknown; total?: unknown } | null;

const usualRows = <Row>(reply: UsualReply<Row>) =>
  Array.isArray(reply) ? reply : (reply?.list ?? reply?.data ?? []);
const usualTotal = (reply: UsualReply<unknown>) =>
  Array.isArray(reply) ? undefined : (reply?.count ?? reply?.total);

/**
 * The rows of a list that comes in pages, and the rules that every such list follows: a new first page makes every
 * earlier load void; later pages use the search of the first; one further page at a time; the page number rises
 * only after success.
 */
export class PagedList<Row, Query extends object = {}, Reply = any> extends Model implements Loadable {
  rows: Row[] = [];
  /** The server's total. */
  count = 0;
  page = 0;
  errorText = '';
  /** Search fields as the user sees them. They count from the next first page on. */
  query: Query;

  readonly size: number;
  private readonly options: PagedListOptions<Row, Query, Reply>;
  private running?: { request: Pending<Reply>; kind: 'first' | 'more' };
  /** The search that brought the rows shown; their later pages belong to it too. */
  private shown: Query;

  constructor(options: PagedListOptions<Row, Query, Reply>) {
    super();
    this.options = options;
    this.size = options.size ?? 10;
    this.query = this.shown = options.query ?? ({} as Query);
  }

  /** How many rows are loaded. */
  get dataSize() {
    return this.rows.length;
  }

  get busy() {
    return Boolean(this.running);
  }

  /** A first page is on its way while older rows are still shown. */
  get refreshing() {
    return this.running?.kind === 'first' && this.page > 0;
  }

  get loadingMore() {
    return this.running?.kind === 'more';
  }

  get hasMore() {
    return this.page > 0 && this.dataSize < this.count;
  }

  get phase(): Phase {
    if (this.dataSize) return 'ready';
    if (this.running?.kind === 'first' || this.page === 0) return this.errorText ? 'failed' : 'loading';
    return this.errorText ? 'failed' : 'empty';
  }

  /** The first page again, with the search fields as they are now. */
  reload(): Promise<void> {
    return this.loadFirst(this.query, 1, this.options.onFirstFailure === 'keep');
  }

  /** Sets search fields and loads their first page. */
  search(query: Partial<Query>) {
    this.query = { ...this.query, ...query };
    return this.reload();
  }

  /** Everything that is shown again, in one request; scrolling goes on behind it. */
  reloadShown(): Promise<void> {
    return this.loadFirst(this.shown, Math.max(this.page, 1), true);
  }

  /** The next page, if there is one and none is on its way. */
  async more(): Promise<void> {
    if (this.running || !this.hasMore) return;
    const page = this.page + 1;
    const reply = await this.run('more', { page, pagesize: this.size, ...this.shown });
    if (reply === undefined) return;
    const rows = this.rowsOf(reply);
    // A server that miscounts its rows must not be asked for the same empty page for ever.
    this.take([...this.rows, ...rows], rows.length ? reply : undefined, page);
  }

  /** Changes rows in place, as after an action on one of them. */
  update(change: (rows: Row[]) => Row[]) {
    const rows = change(this.rows);
    this.count += rows.length - this.rows.length;
    this.rows = rows;
    this.changed();
  }

  override dispose() {
    this.running?.request.abort();
    super.dispose();
  }

  private async loadFirst(query: Query, pages: number, keepRows: boolean) {
    this.running?.request.abort();
    this.errorText = '';
    const reply = await this.run('first', { page: 1, pagesize: this.size * pages, ...query });
    if (reply !== undefined) {
      this.shown = query;
      this.take(this.rowsOf(reply), reply, pages);
    } else if (!keepRows) {
      this.rows = [];
      this.count = this.page = 0;
      this.changed();
    }
  }

  private async run(kind: 'first' | 'more', page: Page & Query): Promise<Reply | undefined> {
    const request = this.options.load(page);
    this.running = { request, kind };
    this.changed();
    const outcome = await request;
    this.running = undefined;
    if (outcome.ok) return outcome.data ?? ([] as Reply);
    this.errorText = outcome.text;
    this.options.onFailure?.(outcome.text, page.page);
    this.changed();
    return undefined;
  }

  private take(rows: Row[], reply: Reply | undefined, page: number) {
    const total = reply && (this.options.total ?? usualTotal)(reply as never);
    this.rows = rows;
    this.count = total === undefined || total === null || total === '' ? rows.length : Number(total) || 0;
    this.page = page;
    this.errorText = '';
    this.changed();
  }

  private rowsOf(reply: Reply) {
    return ((this.options.rows ?? usualRows)(reply as never) ?? []) as Row[];
  }
}
