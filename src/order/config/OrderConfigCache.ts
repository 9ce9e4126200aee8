import { readJson } from '@/base/json';
import type { SqlValue } from '@/base/sqlite/DatabaseFile';
import { SqlCache, type Statement } from '@/base/sqlite/SqlCache';
import { listOf } from '@/kit/listOf';
import type { ConfigMode } from '../records';
import type { AttributeClass, AttributeValue } from './records';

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
  private readonly sqlite = new SqlCache({
    name: 'ordersystem',
    version: '1.2',
    tables: {
      tbConfigClass:
        'doortype varchar, configmode INTEGER, classdata text, PRIMARY KEY(doortype, configmode)',
      tbRemarkData: 'doortype varchar, base varchar, remarkdata text, PRIMARY KEY(doortype, base)',
    },
  });

  deleteData = () => this.sqlite.clear();

  insertData(lists: ClassList[]) {
    const insert = 'REPLACE INTO tbConfigClass(doortype, configmode, classdata) VALUES (?, ?, ?)';
    const statements = lists.map(({ door_type, configmode, configclass }): Statement => [
      insert,
      [door_type, configmode, asText(configclass)],
    ]);
    return this.sqlite.together(statements, { goOn: true });
  }

  insertRemark(doorType: string, base: string, options: AttributeValue[]) {
    return this.sqlite.run('REPLACE INTO tbRemarkData(doortype, base, remarkdata) VALUES (?, ?, ?)', [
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
  private async queryData<Entry>(sql: string, values: SqlValue[]): Promise<Entry[] | undefined> {
    const [row] = await this.sqlite.find<{ list: string }>(sql, values);
    const list = listOf<Entry>(readJson(row?.list));
    return list.length ? list : undefined;
  }
}
