import { SQLiteHelper, type SqlValue } from '@/base/sqlite/SQLiteHelper';
import type { ConfigMode } from '../records';
import type { AttributeClass, AttributeValue } from './records';

const name = 'ordersystem';
const version = '1.2';

/** The attribute classes of one door type in one mode, as the server hands them out for all at once. */
export interface ClassList {
  door_type: string;
  configmode: ConfigMode | string;
  configclass: AttributeClass[] | string;
}

/** The list, or its JSON text as it came. */
const asText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/**
 * What the order system knows of its door types, kept on the phone. A failure is as good as an empty cache: nobody
 * hears of it, and the server is asked.
 */
export class OrderConfigCache {
  private readonly sqlite = new SQLiteHelper();
  /** Older tables must be gone before the first read. */
  private readonly ready = this.init();

  private async init() {
    await this.createTable();
    const stored = await new Promise<string | null>((done) => this.sqlite.getDbVersion(name, done));
    if (stored === null) this.sqlite.ceateDbVerTable(() => {});
    else if (parseFloat(version) > parseFloat(stored)) {
      await this.dropTable();
      await this.createTable();
    }
    this.sqlite.updateDbverion(name, version);
  }

  private async createTable() {
    await this.executeSql(
      'CREATE TABLE IF NOT EXISTS tbConfigClass(doortype varchar, configmode INTEGER, classdata text, PRIMARY KEY(doortype, configmode))',
    );
    await this.executeSql(
      'CREATE TABLE IF NOT EXISTS tbRemarkData(doortype varchar, base varchar, remarkdata text, PRIMARY KEY(doortype, base))',
    );
  }

  private async dropTable() {
    await this.executeSql('DROP TABLE IF EXISTS tbConfigClass');
    await this.executeSql('DROP TABLE IF EXISTS tbRemarkData');
  }

  async deleteData() {
    await this.ready;
    await this.executeSql('DELETE FROM tbConfigClass');
    await this.executeSql('DELETE FROM tbRemarkData');
  }

  async insertData(lists: ClassList[]) {
    await this.ready;
    this.sqlite.openTransaction((transaction) => {
      for (const { door_type, configmode, configclass } of lists) {
        transaction.executeSql(
          'REPLACE INTO tbConfigClass(doortype, configmode, classdata) VALUES (?, ?, ?)',
          [door_type, configmode, asText(configclass)],
          undefined,
          this.log,
        );
      }
    });
  }

  async insertRemark(doorType: string, base: string, options: AttributeValue[]) {
    await this.ready;
    await this.executeSql('REPLACE INTO tbRemarkData(doortype, base, remarkdata) VALUES (?, ?, ?)', [
      doorType,
      base,
      asText(options),
    ]);
  }

  /** In any mode without one. */
  findClasses(doorType: string, mode?: ConfigMode) {
    const inMode = mode ? ' AND configmode = ?' : '';
    return this.queryData<AttributeClass>(
      `SELECT classdata AS list FROM tbConfigClass WHERE doortype = ?${inMode} ORDER BY configmode`,
      mode ? [doorType, mode] : [doorType],
    );
  }

  findRemarks(doorType: string, base: string) {
    return this.queryData<AttributeValue>(
      'SELECT remarkdata AS list FROM tbRemarkData WHERE doortype = ? AND base = ?',
      [doorType, base],
    );
  }

  /** The stored list; nothing where there is none, or an empty or broken one. */
  private async queryData<Entry>(sql: string, args: SqlValue[]): Promise<Entry[] | undefined> {
    await this.ready;
    const [row] = await this.executeSql<{ list: string }>(sql, args);
    try {
      const list = JSON.parse(row?.list ?? '[]');
      return Array.isArray(list) && list.length ? list : undefined;
    } catch {
      return undefined;
    }
  }

  private executeSql<Row>(sql: string, args?: SqlValue[]) {
    return new Promise<Row[]>((done) =>
      this.sqlite.executeSql<Row>(
        sql,
        args,
        (_, { rows }) => done(rows),
        (error) => {
          this.log(error);
          done([]);
        },
      ),
    );
  }

  private log = (error: Error) => console.warn('SQLiteStorage', error);
}
