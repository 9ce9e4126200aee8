import type { SQLiteDatabase } from 'expo-sqlite';
import { failure, success, type Outcome } from '../outcome';
import { ownKey } from '../storage/store';
import { DatabaseFile, rowsOf, statementFailed, type SqlValue } from './DatabaseFile';

export interface CacheSettings<Table extends string> {
  /** Its name in the table of versions that the caches of a file share. */
  name: string;
  /** A decimal number. When it goes up, the tables are dropped and made again, empty. */
  version: string;
  /** The columns of each table, with its keys. */
  tables: Record<Table, string>;
  file?: string;
  /**
   * The version of a newer app stays, and when that comes back it finds its rows. Else it finds the version of the
   * older one, and starts anew.
   */
  keepsNewer?: true;
}

export type Statement = [sql: string, values?: SqlValue[]];

/**
 * A cache in SQLite. Statements run in the order in which they are issued, also those of other caches in the same file,
 * so a list read right after a write holds what was written. Values are always bound, never part of the text:
 *
 *     const plans = new SqlCache({
 *       name: 'plans',
 *       version: '1.0',
 *       tables: { plan: 'code varchar PRIMARY KEY, content text' },
 *     });
 *     await plans.run('REPLACE INTO plan VALUES (?, ?)', [code, content]);
 *     const [plan] = await plans.find<Plan>('SELECT * FROM plan WHERE code = ?', [code]);
 */
export class SqlCache<Table extends string = string> {
  private readonly db: DatabaseFile;
  private ready?: Promise<void>;

  constructor(private readonly settings: CacheSettings<Table>) {
    this.db = DatabaseFile.open(settings.file);
  }

  /** One statement, with the rows that it gives. */
  run<Row = any>(sql: string, values?: SqlValue[]): Promise<Outcome<Row[]>> {
    return this.carryOut('run', (connection) => rowsOf<Row>(connection, sql, values));
  }

  /** The rows of a query. One that fails is as good as one that finds nothing. */
  async find<Row = any>(sql: string, values?: SqlValue[]): Promise<Row[]> {
    const found = await this.run<Row>(sql, values);
    return found.ok ? found.data : [];
  }

  /** How many rows a table has; undefined where it can't be read. */
  async count(table: Table) {
    const [row] = await this.find<{ count: number }>(`SELECT COUNT(*) AS count FROM ${table}`);
    return row?.count;
  }

  /** Several statements that count together: one that fails undoes all, unless the others `goOn`. */
  together(statements: Statement[], { goOn = false } = {}): Promise<Outcome<void>> {
    return this.carryOut('transact', async (connection) => {
      for (const [sql, values] of statements) {
        await rowsOf(connection, sql, values).catch((error) => {
          if (!goOn) throw error;
          this.log(error);
        });
      }
    });
  }

  /**
   * The `ownKey` of a place, before its rows are read: what an earlier version kept there for everybody, or at an `older`
   * place, goes to the first user who looks. What it kept once a login had ended goes to the first who `takes` it.
   */
  async claim(
    table: Table,
    column: string,
    place: string,
    { older = place, takes }: { older?: string; takes?(): Promise<boolean> } = {},
  ) {
    const own = await ownKey(place);
    const nobodys = `${place}_`;
    const move = `UPDATE OR IGNORE ${table} SET ${column} = ? WHERE ${column} IN (?, ?)`;
    await this.run(move, [own, place, older]);
    if (!takes || own === nobodys) return own;
    const [lost] = await this.find(`SELECT 1 FROM ${table} WHERE ${column} = ? LIMIT 1`, [nobodys]);
    if (lost && (await takes())) await this.run(move, [own, nobodys, nobodys]);
    return own;
  }

  /** Takes every row of these tables, or of all. */
  clear(...tables: Table[]) {
    const names = tables.length ? tables : Object.keys(this.settings.tables);
    return this.together(names.map((table) => [`DELETE FROM ${table}`]));
  }

  private async carryOut<T>(
    how: 'run' | 'transact',
    job: (connection: SQLiteDatabase) => Promise<T>,
  ): Promise<Outcome<T>> {
    // It has its turn before the job, which therefore never waits for it.
    const ready = (this.ready ??= this.prepare());
    try {
      return success(await this.db[how]((connection) => ready.then(() => job(connection))));
    } catch (error) {
      this.log(error);
      return failure(statementFailed);
    }
  }

  private prepare() {
    const { name, version, tables, keepsNewer } = this.settings;
    const columns = Object.entries<string>(tables);
    const prepared = this.db.transact(async (connection) => {
      await connection.execAsync(
        'CREATE TABLE IF NOT EXISTS dbver (name varchar PRIMARY KEY, version varchar)',
      );
      const known = 'SELECT version FROM dbver WHERE name = ?';
      const [row] = await connection.getAllAsync<{ version: string }>(known, [name]);
      const stored = parseFloat(row?.version ?? '');
      if (stored < parseFloat(version)) {
        for (const [table] of columns) await connection.execAsync(`DROP TABLE IF EXISTS ${table}`);
      }
      for (const [table, text] of columns) {
        await connection.execAsync(`CREATE TABLE IF NOT EXISTS ${table} (${text})`);
      }
      if (keepsNewer && stored > parseFloat(version)) return;
      await connection.getAllAsync('REPLACE INTO dbver (name, version) VALUES (?, ?)', [name, version]);
    });
    // What was asked meanwhile fails with it; the next statement tries again.
    prepared.catch(() => (this.ready = undefined));
    return prepared;
  }

  private log = (error: unknown) => console.warn('SQLite', this.settings.name, error);
}
