import { PluginList } from '@/base/native/PluginList';
import { failure, success, type Outcome } from '@/base/outcome';
import { DatabaseFile, statementFailed, type SqlValue } from '@/base/sqlite/DatabaseFile';
import { SqlCache } from '@/base/sqlite/SqlCache';
import type { Store } from '../store';

/** Runs statements on the scans of one store, in the order in which they are issued. */
export interface ScanDatabase {
  /** A query that fails finds nothing. */
  query<Row>(statement: string, values?: SqlValue[]): Promise<Row[]>;
  handle(statement: string, values?: SqlValue[]): Promise<Outcome<null>>;
}

/** The database that the phone keeps, with copies of what was submitted. */
const phone: ScanDatabase = {
  query: (statement, values) =>
    new Promise((done) =>
      PluginList.useTesmarSQl('query', statement, values, (rows) => done(Array.isArray(rows) ? rows : [])),
    ),
  handle: (statement, values) =>
    new Promise((done) =>
      PluginList.useTesmarSQl('handle', statement, values, (answer) =>
        done(answer === 'success' ? success(null) : failure(answer || 'fail')),
      ),
    ),
};

const baseStoreFile = 'divazezuro_basestore.db';

const BaseStoreSQLite = new SqlCache({
  name: 'basestore_scan',
  version: '1.0',
  file: baseStoreFile,
  tables: {
    Invoic_type:
      'type text, typekey text, issuccess integer, countent text, gdcode text, qcprice text, ' +
      'effectiveType integer, PRIMARY KEY (type, effectiveType)',
    Invoic_scan:
      'scan text, type text, typekey text, gdcode text, time text, effectiveType integer, ' +
      'PRIMARY KEY (scan, effectiveType)',
  },
});

const baseStore: ScanDatabase = {
  query: (statement, values) => BaseStoreSQLite.find(statement, values),
  async handle(statement, values) {
    const outcome = await BaseStoreSQLite.run(statement, values);
    return outcome.ok ? success(null) : outcome;
  },
};

/** Without this, a list of barcodes would read through all their products, which are long. */
const index =
  'CREATE INDEX IF NOT EXISTS Invoic_type_found ON Invoic_type (type, effectiveType, issuccess, typekey)';

/**
 * Copies of what was submitted, by user. Phones have former ones which didn't tell users apart: these are only emptied,
 * since they may be the tables of the maker's module.
 */
const records = [
  `CREATE TABLE IF NOT EXISTS Invoic_type_sent (type text, typekey text, issuccess integer, countent text, gdcode text,
    effectiveType integer, phone text, PRIMARY KEY (type, effectiveType, phone))`,
  `CREATE TABLE IF NOT EXISTS Invoic_scan_sent (scan text, type text, typekey text, gdcode text, time text,
    effectiveType integer, phone text, PRIMARY KEY (scan, effectiveType, phone))`,
  'DELETE FROM Invoic_type_post',
  'DELETE FROM Invoic_scan_post',
];

function prepared(db: ScanDatabase, ...statements: string[]): ScanDatabase {
  let isPrepared = false;
  const prepare = () => {
    if (isPrepared) return;
    isPrepared = true;
    for (const statement of statements) void db.handle(statement);
  };
  return {
    query(...statement) {
      prepare();
      return db.query(...statement);
    },
    async handle(...statement) {
      prepare();
      const outcome = await db.handle(...statement);
      if (outcome.ok) return outcome;
      console.warn('SQLite', outcome.text);
      return failure(statementFailed);
    },
  };
}

export const scanDatabases: Record<Store, ScanDatabase> = {
  stock: prepared(phone, index, ...records),
  basestore: prepared(baseStore, index),
};

/** The next statement opens the file again. */
export const closeBaseStoreSqlite = () => DatabaseFile.open(baseStoreFile).close();
