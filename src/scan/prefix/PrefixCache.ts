import type { AnyBackend } from '@/base/backends';
import { settle, success, type Outcome, type Pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import type { SqlCache } from '@/base/sqlite/SqlCache';
import { now } from '@/base/tools/days';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { Api } from '@/kit/Api';
import { Model } from '@/kit/Model';
import { lookupFailed, type ScanOutcome } from '../outcome';

/** The columns of the table of products; the value beside the product has one more. */
export const prefixTypes = 'type text PRIMARY KEY, typekey text, issuccess integer, content text';
/** The columns of the table of codes. */
export const prefixScans = 'scan text PRIMARY KEY, type text, time text';

interface PrefixRules<Product> {
  cache: SqlCache;
  /** The names of its two tables. */
  types: string;
  scans: string;
  /** The column of a value beside the product, such as its price, and what it starts with. */
  extra: { column: string; of?(product: Product): string | number | null | undefined };
  /** What tells products apart. One without a key is none. */
  keyOf(product: Product): unknown;
  /** The one that is asked. */
  backend: AnyBackend;
  /** Asks for the product of a code; null where there is none. */
  look(code: string, api: Api): Pending<Product | null>;
}

/** A product with all of its codes, whatever prefixes they have; the newest first. */
export interface MatchedProduct<Product> {
  key: string;
  product: Product;
  extra: string;
  codes: string[];
  /** When the newest was scanned, "yyyy-MM-dd hh:mm:ss". */
  time: string;
}

/** Codes of one prefix that have no product; the newest first. */
export interface UnmatchedCodes {
  type: string;
  codes: string[];
  time: string;
}

interface ScanRow {
  scan: string;
  type: string;
  time: string;
}

interface Lookup<Product> {
  outcome: Promise<ScanOutcome<Product>>;
  /** Several codes wait for it. */
  isShared: boolean;
}

/** All codes of a product differ in their last four characters alone. */
const typeOf = (code: string) => code.slice(0, -4);

function group<Row extends { scan: string; time: string }>(rows: Row[], keyOf: (row: Row) => string) {
  const groups = new Map<string, { first: Row; codes: string[]; time: string }>();
  for (const row of rows) {
    const known = groups.get(keyOf(row));
    if (known) known.codes.push(row.scan);
    else groups.set(keyOf(row), { first: row, codes: [row.scan], time: row.time });
  }
  return [...groups];
}

/**
 * Scanned codes with their products, which outlast the app. One lookup serves all codes of a prefix, and those that
 * come later join their product. Whoever shows them subscribes, and never disposes: the app has one for each kind.
 */
export class PrefixCache<Product extends object> extends Model {
  private readonly lookups = new Map<string, Lookup<Product>>();
  /** What became of these is not known yet. */
  private readonly entering = new Set<string>();

  constructor(private readonly rules: PrefixRules<Product>) {
    super();
  }

  /** Keeps a code and looks for its product, to the end, also when the screen has been left. */
  async enter(code: string, urls?: Urls): Promise<ScanOutcome<Product>> {
    this.entering.add(code);
    try {
      return await this.take(code, new Api(this.rules.backend, () => urls));
    } finally {
      this.entering.delete(code);
      this.changed();
    }
  }

  /** Keeps a value for a product, whatever prefix its codes have, now or later. */
  async setExtra(key: string, value: string): Promise<Outcome<unknown>> {
    const { cache, types, extra } = this.rules;
    const saved = await cache.run(`UPDATE ${types} SET ${extra.column} = ? WHERE typekey = ?`, [value, key]);
    this.changed();
    return saved;
  }

  async has(code: string) {
    const found = await this.rules.cache.find(`SELECT scan FROM ${this.rules.scans} WHERE scan = ?`, [code]);
    return found.length > 0;
  }

  count = () => this.rules.cache.count(this.rules.scans);

  /** Takes codes out, and products that are left without any. False where none of the codes was there. */
  async remove(codes: string[]): Promise<Outcome<boolean>> {
    const { cache, types, scans } = this.rules;
    const removed = await cache.run(
      `DELETE FROM ${scans} WHERE scan IN (SELECT value FROM json_each(?)) RETURNING scan`,
      [JSON.stringify(codes)],
    );
    if (!removed.ok) return removed;
    await cache.run(`DELETE FROM ${types} WHERE type NOT IN (SELECT type FROM ${scans})`);
    this.changed();
    return success(removed.data.length > 0);
  }

  async matched(): Promise<Outcome<MatchedProduct<Product>[]>> {
    const { cache, types, scans, extra } = this.rules;
    const products = await cache.run<{ type: string; typekey: string; content: string; extra: unknown }>(
      `SELECT type, typekey, content, ${extra.column} AS extra FROM ${types} WHERE issuccess = 1`,
    );
    if (!products.ok) return products;
    const found = await cache.run<ScanRow>(
      `SELECT scan, type, time FROM ${scans} ORDER BY time DESC, rowid DESC`,
    );
    if (!found.ok) return found;
    const byType = new Map(products.data.map((product) => [product.type, product]));
    const rows = found.data.filter(({ type }) => byType.has(type));
    return success(
      group(rows, ({ type }) => byType.get(type)!.typekey).map(([key, { first, codes, time }]) => {
        const { content, extra: value } = byType.get(first.type)!;
        return { key, product: JSON.parse(content), extra: String(value ?? ''), codes, time };
      }),
    );
  }

  /**
   * The codes without a product (0), or those whose lookup failed (-1) or was cut off with the app. What is being looked
   * up is none of them.
   */
  async failed(why: 0 | -1): Promise<Outcome<UnmatchedCodes[]>> {
    const { cache, types, scans } = this.rules;
    const found = await cache.run<ScanRow>(
      `SELECT s.scan, s.type, s.time FROM ${scans} s LEFT JOIN ${types} t ON t.type = s.type
        WHERE ifnull(t.issuccess, -1) = ? ORDER BY s.time DESC, s.rowid DESC`,
      [why],
    );
    if (!found.ok) return found;
    const rows = found.data.filter(({ scan }) => !this.entering.has(scan));
    return success(group(rows, ({ type }) => type).map(([type, { codes, time }]) => ({ type, codes, time })));
  }

  async clear(): Promise<Outcome<void>> {
    const { cache, types, scans } = this.rules;
    const cleared = await cache.clear(types, scans);
    this.changed();
    return cleared;
  }

  private async take(code: string, api: Api): Promise<ScanOutcome<Product>> {
    const { cache, types, scans } = this.rules;
    const type = typeOf(code);
    // The server may take long, and the app may be closed meanwhile: the code is kept before anything is asked.
    const noted = await cache.run(
      `REPLACE INTO ${scans} (scan, type, time) SELECT ?, ?, ? WHERE NOT EXISTS (
        SELECT 1 FROM ${scans} s JOIN ${types} t ON t.type = s.type AND t.issuccess = 1 WHERE s.scan = ?)
        RETURNING scan`,
      [code, type, now(), code],
    );
    if (!noted.ok) return { fate: 'notStored', msg: noted.text };
    if (!noted.data.length) return { fate: 'twice' };
    const product = await this.productOf(type);
    if (product) return { fate: 'known', product };
    if (!isTokenLogin(await readMainToken())) return lookupFailed({ errcode: -2 });
    return this.lookUp(code, type, api);
  }

  private lookUp(code: string, type: string, api: Api) {
    const running = this.lookups.get(type);
    if (running) {
      running.isShared = true;
      return running.outcome;
    }
    const ask = async () => this.keep(type, await settle(() => this.rules.look(code, api)));
    const lookup: Lookup<Product> = {
      isShared: false,
      outcome: ask()
        // A single failure would cost all of them their product.
        .then((outcome) => (outcome.fate === 'failed' && lookup.isShared ? ask() : outcome))
        .finally(() => this.lookups.delete(type)),
    };
    this.lookups.set(type, lookup);
    return lookup.outcome;
  }

  /** Keeps what came of a lookup. Nothing replaces a product that is known already. */
  private async keep(type: string, reply: Outcome<Product | null>): Promise<ScanOutcome<Product>> {
    const { cache, types, extra, keyOf } = this.rules;
    const product = reply.ok ? reply.data : null;
    const key = String((product && keyOf(product)) ?? '');
    const { column } = extra;
    const saved = await cache.run(
      `REPLACE INTO ${types} (type, typekey, issuccess, content, ${column}) SELECT ?, ?, ?, ?, ifnull(
        (SELECT ${column} FROM ${types} WHERE typekey = ? AND issuccess = 1 AND ${column} <> '' LIMIT 1), ?)
        WHERE NOT EXISTS (SELECT 1 FROM ${types} WHERE type = ? AND issuccess = 1)`,
      [
        type,
        key,
        key ? 1 : reply.ok ? 0 : -1,
        JSON.stringify(product),
        key,
        (key && extra.of?.(product!)) ?? '',
        type,
      ],
    );
    if (!saved.ok) return { fate: 'notStored', msg: saved.text };
    const known = await this.productOf(type);
    if (known) return { fate: 'stored', product: known };
    return lookupFailed(reply.ok ? { errcode: 0 } : { errcode: -1, msg: reply.text });
  }

  private async productOf(type: string): Promise<Product | undefined> {
    const [row] = await this.rules.cache.find<{ content: string }>(
      `SELECT content FROM ${this.rules.types} WHERE type = ? AND issuccess = 1`,
      [type],
    );
    return row && JSON.parse(row.content);
  }
}
