import {
  DatabaseFile,
  resultOf,
  rowsOf,
  type ResultSet,
  type SqlValue,
  type Transaction,
} from './DatabaseFile';

export type { ResultSet, SqlValue, Transaction };

const nothing = () => {};
const log = (error: Error) => console.warn('SQLite', error);

/**
 * The base of the caches that extend it and answer through callbacks; others hold a `SqlCache`. A cache states its
 * tables and its version; when the version goes up the tables are dropped and made again, empty:
 *
 *     class PlanCache extends SQLiteHelper {
 *       override db = this.init('1.1', 'plans', () => this.createTable(), (done) => this.dropTable(done));
 *     }
 *
 * Statements run in the order in which they are issued, also those of other caches in the same file, so a list read
 * right after a write holds what was written. Values are always bound, never part of the text.
 */
export class SQLiteHelper implements Transaction {
  db?: DatabaseFile;
  db_version = '';
  private failures = 0;

  constructor(private readonly file?: string) {}

  init(
    version: string,
    name: string,
    onCreate: () => void = nothing,
    onUpgrade: (done: () => void) => void = (done) => done(),
  ): DatabaseFile {
    this.db_version = version;
    const db = this.open();
    onCreate();
    this.getDbVersion(name, (stored) => {
      if (stored === null) return this.ceateDbVerTable(() => this.updateDbverion(name, version));
      if (!(parseFloat(version) > parseFloat(stored))) return;
      const before = this.failures;
      onUpgrade(() => {
        onCreate();
        // Only tables that are there again are recorded; else the next start tries once more.
        void db.run(async () => this.failures === before && this.updateDbverion(name, version));
      });
    });
    return db;
  }

  getDbVersion(name: string, callback: (version: string | null) => void) {
    this.executeSql<{ version: string }>(
      'SELECT version FROM dbver WHERE name = ?',
      [name],
      (_, { rows }) => callback(rows[0]?.version ?? null),
      () => callback(null),
    );
  }

  updateDbverion(name: string, version: string) {
    this.executeSql('REPLACE INTO dbver (name, version) VALUES (?, ?)', [name, version]);
  }

  /** Each statement is a transaction of its own. `onFailure` is called once, and never after a success. */
  executeSql<Row = any>(
    sql: string,
    args: SqlValue[] = [],
    onSuccess: (transaction: Transaction, result: ResultSet<Row>) => void = nothing,
    onFailure: (error: Error) => void = log,
  ) {
    this.open()
      .run((connection) => rowsOf<Row>(connection, sql, args))
      .then(
        (rows) => onSuccess(this, resultOf(rows)),
        (error) => this.failed(error, onFailure),
      );
  }

  ceateDbVerTable(done: () => void) {
    this.executeSql('CREATE TABLE IF NOT EXISTS dbver (name varchar PRIMARY KEY, version varchar)', [], done);
  }

  open(): DatabaseFile {
    this.db ??= DatabaseFile.open(this.file);
    return this.db;
  }

  queryData<Row = any>(sql: string, onRows: (rows: Row[]) => void, onFailure?: (error: Error) => void) {
    this.executeSql<Row>(sql, [], (_, { rows }) => onRows(rows), onFailure);
  }

  /**
   * Several statements that count together: one that fails undoes all, unless it has an `onFailure` of its own, which
   * lets the others go on.
   */
  openTransaction(work: (transaction: Transaction) => void, onFailure: (error: Error) => void = log) {
    this.open()
      .transaction(work)
      .catch((error) => this.failed(error, onFailure));
  }

  close() {
    this.db?.close();
    this.db = undefined;
  }

  private failed(error: Error, onFailure: (error: Error) => void) {
    this.failures += 1;
    onFailure(error);
  }
}
