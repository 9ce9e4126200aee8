import { Latest, pending, success, type Pending } from '@/base/outcome';
import type { Loadable, Phase } from './Content';
import { namesOf } from './changes';
import { listOf } from './listOf';
import { Model } from './Model';

/**
 * What a page of a list is asked with; the search fields of the list stand beside it. A type and no interface, so
 * that it can be handed on as the values of a request.
 */
export type Page = { page: number; pagesize: number };

export interface PagedListOptions<Row, Query, Reply> {
  size?: number;
  load(page: Page & Query): Pending<Reply>;
  /**
   * The first search fields. A function gives them anew with each first page, such as a period up to today: what the
   * user has not changed moves on.
   */
  query?: Query | (() => Query);
  /** Where the reply holds its rows and its total, if not in one of the usual places. */
  rows?(reply: Reply): Row[] | undefined;
  total?(reply: Reply): unknown;
  /** What a failed first page does to the rows shown before; a failed later page always keeps them. */
  onFirstFailure?: 'clear' | 'keep';
  /** Told of every failed load, for a toast. */
  onFailure?(text: string, page: number): void;
  /** Told of every search, for an overlay until its rows are there. */
  onSearch?(loaded: Promise<void>): void;
}

type UsualReply<Row> = Row[] | { list?: Row[]; data?: Row[]; count?: unknown; total?: unknown } | null;

const usualRows = <Row>(reply: UsualReply<Row>) =>
  Array.isArray(reply) ? reply : (reply?.list ?? reply?.data);
/** Some servers send a count of 0 beside the total that they mean. */
const usualTotal = (reply: UsualReply<unknown>) =>
  Array.isArray(reply) ? undefined : Number(reply?.count) || reply?.total;

interface ReadReply<Row, Reply> {
  reply: Reply;
  fresh: Row[];
  total: number;
}

interface Load<Query> {
  /** Several pages begin at the first and are asked for as one large page. */
  from: number;
  to: number;
  query: Query;
  /** Begins the list anew. */
  isNew?: boolean;
}

/**
 * The rows of a list that comes in pages, and the rules that every such list follows: a new first page makes every
 * earlier load void; later pages use the search of the first; one further page at a time; the page number rises
 * only after success.
 */
export class PagedList<Row, Query extends object = {}, Reply = any> extends Model implements Loadable {
  rows: Row[] = [];
  /** The newest page as it came, for what it holds beside its rows. */
  reply?: Reply;
  /** The first page, for what that one alone tells. */
  first?: Reply;
  /** The server's total. */
  count = 0;
  /** How many pages are loaded. */
  page = 0;
  errorText = '';
  /** Rises with every new first page: what shows the rows begins anew with it. */
  turn = 0;
  /** Search fields as the user sees them. They count from the next first page on. */
  query: Query;

  readonly size: number;
  readonly options: PagedListOptions<Row, Query, Reply>;
  private readonly latest = new Latest();
  private running?: 'first' | 'more';
  /** The search that brought the rows shown; their later pages belong to it too. */
  private shown: Query;
  /** The search that was sent last. */
  private sent: Query;
  /** Rows came or went here, so the server's next page no longer begins where these end. */
  private shifted = false;
  /** How often the rows shown became old, and up to which of these times they are renewed. */
  private aged = 0;
  private renewed = 0;
  /** When the rows shown were new. */
  private newAt = 0;
  private last: Load<Query>;
  /** The first search fields as they were given last. */
  private given: Query;

  constructor(options: PagedListOptions<Row, Query, Reply>) {
    super();
    this.options = options;
    this.size = options.size ?? 10;
    this.query = this.given = this.firstQuery();
    this.shown = this.sent = { ...this.query };
    this.last = { from: 1, to: 1, query: this.query, isNew: true };
  }

  /** How many rows are loaded. */
  get dataSize() {
    return this.rows.length;
  }

  get busy() {
    return Boolean(this.running);
  }

  /** A first page is on its way while an older one is still shown. */
  get refreshing() {
    return this.running === 'first' && this.page > 0;
  }

  get hasMore() {
    return this.page > 0 && this.dataSize < this.count;
  }

  /** What is shown may have changed on the server. */
  get isOld() {
    return this.renewed < this.aged;
  }

  /** What is shown is all that the server has of it by now, as far as anybody knows. */
  get isNew() {
    return this.page > 0 && !this.running && !this.errorText && !this.isOld;
  }

  /** Somebody else may have changed by now what is shown. */
  get hasStood() {
    return Date.now() - this.newAt > 60_000;
  }

  get phase(): Phase {
    if (this.dataSize) return 'ready';
    if (this.errorText) return 'failed';
    return this.page ? 'empty' : 'loading';
  }

  /** The first page again, with the search fields as they are now. */
  reload() {
    return this.load({ from: 1, to: 1, query: { ...this.query }, isNew: true });
  }

  /** Sets search fields and loads their first page. */
  search(query: Partial<Query> = {}) {
    this.query = { ...this.query, ...query };
    const loaded = this.reload();
    this.options.onSearch?.(loaded);
    return loaded;
  }

  /** `search` for what the user chooses, such as a state: choosing the same again changes nothing. */
  async filter(query: Partial<Query>) {
    const isNew = (name: string) => query[name as keyof Query] !== this.query[name as keyof Query];
    if (Object.keys(query).some(isNew)) await this.search(query);
  }

  /**
   * Takes over what the user types into a search field. It counts from the next first page on; only where he empties
   * a field that was searched by, that search ends at once.
   */
  async type(name: keyof Query, typed: string) {
    const text = typed.trim();
    this.query = { ...this.query, [name]: text };
    if (!text && this.sent[name]) await this.search();
  }

  /** Something may have changed. A list that nobody has asked for yet has nothing to renew. */
  age() {
    if (this.page || this.running || this.errorText) this.aged += 1;
  }

  /** Everything that is shown again, and pages `beyond`; scrolling goes on behind it. Should it fail, the rows are old. */
  reloadShown(beyond = 0) {
    return this.load({ from: 1, to: Math.max(this.page, 1) + beyond, query: this.shown });
  }

  /** What failed once more, whatever it was. */
  retry() {
    return this.load(this.last);
  }

  /** The next page, or all up to a later one, if there is one and none is on its way. */
  async more(to = this.page + 1) {
    if (this.running || !this.hasMore) return;
    const isNext = to === this.page + 1 && !this.shifted && !this.isOld;
    await this.load({ from: isNext ? to : 1, to, query: this.shown });
  }

  /** Changes rows in place, as after an action on one of them. */
  update(change: (rows: Row[]) => Row[]) {
    const rows = change(this.rows);
    if (rows.length !== this.rows.length) this.shifted = true;
    this.count += rows.length - this.rows.length;
    this.rows = rows;
    this.changed();
  }

  override dispose() {
    this.latest.abort();
    super.dispose();
  }

  private firstQuery(): Query {
    const { query = {} as Query } = this.options;
    return typeof query === 'function' ? query() : query;
  }

  private moveOn(asked: Load<Query>): Load<Query> {
    const { given } = this;
    const now = (this.given = this.firstQuery());
    const moved = namesOf(now).filter((name) => now[name] !== given[name]);
    const renewed = (query: Query): Query => {
      const isUsers = moved.some((name) => query[name] !== given[name] && query[name] !== now[name]);
      return isUsers ? query : { ...query, ...Object.fromEntries(moved.map((name) => [name, now[name]])) };
    };
    if (!moved.length) return asked;
    this.query = renewed(this.query);
    return { ...asked, query: renewed(asked.query) };
  }

  /** Comes to an end even when a newer load makes this one void. */
  private async load(asked: Load<Query>): Promise<void> {
    const { from, to, query, isNew = false } = (this.last = asked.from === 1 ? this.moveOn(asked) : asked);
    const request = this.read(from, to, query);
    const { aged } = this;
    this.running = from === 1 ? 'first' : 'more';
    this.sent = query;
    this.errorText = '';
    this.changed();
    const outcome = await this.latest.wait(request);
    if (!outcome) return;
    if (outcome.ok && from > 1 && this.hasMoved(outcome.data)) {
      if (this.dataSize + outcome.data.fresh.length >= outcome.data.total) {
        return this.load({ from: 1, to, query });
      }
      this.age();
    }
    this.running = undefined;
    if (outcome.ok) {
      this.take(outcome.data, from, to);
      this.shown = query;
      if (from === 1) this.renewed = aged;
      if (isNew) this.turn += 1;
    } else {
      this.errorText = outcome.text;
      if (from === 1) this.age();
      if (isNew && this.options.onFirstFailure !== 'keep') {
        this.rows = [];
        this.count = this.page = 0;
        this.shown = query;
      }
    }
    this.changed();
    if (!outcome.ok) this.options.onFailure?.(outcome.text, from);
  }

  /** Several pages come as one large page, or one by one where the server refuses that or sends less. */
  private read(from: number, to: number, query: Query): Pending<ReadReply<Row, Reply>> {
    let request: Pending<Reply> | undefined;
    const ask = async (page: number, pagesize = this.size) => {
      request = this.options.load({ page, pagesize, ...query });
      const outcome = await request;
      return outcome.ok ? success(this.rowsOf(outcome.data)) : outcome;
    };
    const read = pending(async () => {
      if (from === to) return ask(from);
      const wanted = this.size * to;
      const all = await ask(1, wanted);
      // Nobody waits for a dead network twice.
      const isRefused = all.ok
        ? all.data.fresh.length < Math.min(all.data.total, wanted)
        : all.code !== undefined;
      if (!isRefused) return all;
      const joined = await ask(1);
      for (let page = 2; joined.ok && joined.data.total && page <= to; page += 1) {
        const next = await ask(page);
        if (!next.ok) return next;
        const { fresh, total } = next.data;
        // Others came or went between two pages.
        if (total && total !== joined.data.total) this.age();
        joined.data.fresh = [...joined.data.fresh, ...fresh];
        if (!fresh.length) joined.data.total = 0;
      }
      return joined;
    });
    return Object.assign(read, { abort: () => request?.abort() });
  }

  /** A reply that can't be read has failed like any other. */
  private rowsOf(sent: Reply): ReadReply<Row, Reply> {
    const { rows = usualRows, total = usualTotal } = this.options;
    const reply = (sent ?? []) as never;
    return { reply: sent, fresh: listOf<Row>(rows(reply) as unknown), total: Number(total(reply)) };
  }

  /**
   * Others came or went meanwhile: with a later page rows may stand here twice, or be missing. The next page brings all
   * anew, and the last one does so itself.
   */
  private hasMoved({ total }: ReadReply<Row, Reply>) {
    return total > 0 && total !== this.count;
  }

  private take({ reply, fresh, total }: ReadReply<Row, Reply>, from: number, to: number) {
    this.rows = from === 1 ? fresh : [...this.rows, ...fresh];
    this.reply = reply;
    if (from === 1) this.first = reply;
    // A server that miscounts its rows must not be asked for the same empty page for ever.
    this.count = (fresh.length > 0 && total) || this.rows.length;
    this.page = to;
    if (from > 1) return;
    this.shifted = false;
    this.newAt = Date.now();
  }
}
