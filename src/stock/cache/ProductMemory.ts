import type { EffectiveType } from '../types';
import type { Store } from '../store';
import { scanDatabases, type ScanDatabase } from './database';

/** How many values a statement takes on every phone, with room for others beside them. */
export const mostValues = 900;

interface Read {
  type: string;
  countent: unknown;
  qcprice: string;
}

/** The products of a store that have been read. A list that grows with every scan reads only what is new in it. */
class ProductMemory {
  private readonly halves = [new Map<string, Read>(), new Map<string, Read>()] as const;

  constructor(private readonly db: ScanDatabase) {}

  /** Adds the products to rows of their types. */
  async addTo<Row extends { type: string }>(
    rows: Row[],
    effectiveType: EffectiveType,
  ): Promise<(Row & Read)[]> {
    const read = this.halves[effectiveType];
    const types = rows.map(({ type }) => type).filter((type) => !read.has(type));
    if (types.length) {
      const some = types.length <= mostValues ? types : [];
      const found = await this.db.query<Read>(
        `SELECT type, countent, qcprice FROM Invoic_type WHERE effectiveType = ?
          ${some.length ? `AND type IN (${some.map(() => '?')})` : ''}`,
        [effectiveType, ...some],
      );
      for (const product of found) read.set(product.type, product);
    }
    return rows.map((row) => ({ ...row, ...read.get(row.type)! }));
  }

  /**
   * Forgets the product of a type, or all, while it is written: before, for who reads from now on, and after, for who was
   * reading.
   */
  async during<T>(write: () => Promise<T>, type?: string): Promise<T> {
    this.forget(type);
    return write().finally(() => this.forget(type));
  }

  private forget(type?: string) {
    for (const half of this.halves) {
      if (type === undefined) half.clear();
      else half.delete(type);
    }
  }
}

export const productMemories: Record<Store, ProductMemory> = {
  stock: new ProductMemory(scanDatabases.stock),
  basestore: new ProductMemory(scanDatabases.basestore),
};
