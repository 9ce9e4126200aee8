import type { SQLiteBindValue, SQLiteDatabase } from 'expo-sqlite';

export type SqlValue = string | number | boolean | null | undefined;

/** The rows are an ordinary list, which also answers by number. */
export interface ResultSet<Row = any> {
  rows: Row[] & { item(index: number): Row };
}

export interface Transaction {
  executeSql<Row = any>(
    sql: string,
    args?: SqlValue[],
    onSuccess?: (transaction: Transaction, result: ResultSet<Row>) => void,
    onFailure?: (error: Error) => void,
  ): void;
}

/** What the user reads of a failed statement, whose words are logged. A browser gives one window alone the files. */
export const statementFailed = '本机存储出错，请检查存储空间，或关闭其他窗口后重新打开应用';

/** The number access stays out of sight, so that the list can be copied and compared like any other. */
export const resultOf = <Row>(rows: Row[]) =>
  ({
    rows: Object.defineProperty(rows, 'item', { value: (index: number) => rows[index] }),
  }) as ResultSet<Row>;

/** The rows that a statement gives. A missing value is bound as NULL, which the library does without its types saying so. */
export const rowsOf = <Row = any>(connection: SQLiteDatabase, sql: string, values: SqlValue[] = []) =>
  connection.getAllAsync<Row>(sql, values as SQLiteBindValue[]);

/** A file with the one connection that all caches in it share. Whatever it is asked runs one after another. */
export class DatabaseFile {
  private static readonly files = new Map<string, DatabaseFile>();
  /** While the browser's SQLite starts, a second file would be shut out until the page is loaded anew. */
  private static opening: Promise<unknown> = Promise.resolve();
  private connection?: Promise<SQLiteDatabase>;
  private last: Promise<unknown> = Promise.resolve();

  private constructor(private readonly name: string) {}

  /** The caches share one file, unless they name another. */
  static open(name = 'divazezuro.db') {
    const file = this.files.get(name) ?? new DatabaseFile(name);
    this.files.set(name, file);
    return file;
  }

  run<T>(job: (connection: SQLiteDatabase) => Promise<T>): Promise<T> {
    const turn = this.last.then(async () => {
      const connection = await this.connect();
      try {
        return await job(connection);
      } catch (error) {
        // One that can't begin is dead, or stuck in what it could not undo: the next job has a new one.
        await connection.execAsync('BEGIN; ROLLBACK').catch(this.end);
        throw error;
      }
    });
    this.last = turn.catch(() => undefined);
    return turn;
  }

  /** What the job does counts whole, or not at all. */
  transact<T>(job: (connection: SQLiteDatabase) => Promise<T>): Promise<T> {
    return this.run(async (connection) => {
      await connection.execAsync('BEGIN');
      try {
        const result = await job(connection);
        await connection.execAsync('COMMIT');
        return result;
      } catch (error) {
        // A full disk has undone it already.
        await connection.execAsync('ROLLBACK').catch(() => undefined);
        throw error;
      }
    });
  }

  /** `work` and the callbacks of its statements issue the statements. */
  transaction(work: (transaction: Transaction) => void): Promise<void> {
    return this.transact(async (connection) => {
      const statements: (() => Promise<void>)[] = [];
      const transaction: Transaction = {
        executeSql: (sql, args, onSuccess, onFailure) =>
          void statements.push(async () => {
            const rows = await rowsOf(connection, sql, args).catch((error) => {
              // A caller that takes the failure goes on with the others.
              if (!onFailure) throw error;
              onFailure(error);
            });
            if (rows) onSuccess?.(transaction, resultOf(rows));
          }),
      };
      work(transaction);
      for (const statement of statements) await statement();
    });
  }

  /** The next statement, from whichever cache, connects again. */
  close() {
    this.last = this.last.then(this.end);
  }

  private end = async () => {
    const opened = this.connection;
    this.connection = undefined;
    await opened
      ?.then((connection) => connection.closeAsync())
      .catch((error) => console.warn('SQLite close', this.name, error));
  };

  private connect() {
    if (this.connection) return this.connection;
    const opened = DatabaseFile.opening
      .then(() => import('expo-sqlite'))
      .then(({ openDatabaseAsync }) => openDatabaseAsync(this.name));
    DatabaseFile.opening = opened.catch((error) => {
      this.connection = undefined;
      console.warn('SQLite open', this.name, error);
    });
    return (this.connection = opened);
  }
}
