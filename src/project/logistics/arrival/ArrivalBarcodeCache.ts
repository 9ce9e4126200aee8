import { failure, pending } from '@/base/outcome';
import { SqlCache } from '@/base/sqlite/SqlCache';

/** What the server said of a code: nothing yet, that the door is on the note, or that it can't be accepted. */
export type CodeState = 0 | 1 | 2;

export interface ScannedBarcode {
  code: string;
  /** The line of the note to which the door belongs. */
  promd5: string;
  type: CodeState;
}

const sqlite = new SqlCache({
  name: 'projectTransManage',
  version: '1.0',
  tables: {
    ProCodeCache:
      'id INTEGER PRIMARY KEY AUTOINCREMENT,orderNumer CHAR(50),code CHAR(50),promd5 CHAR(50),type INT',
  },
});

/** The codes that were scanned for delivery notes, by the note's number, until their acceptance is sent. */
export const ArrivalBarcodeCache = {
  queryByInvoiceNum: (orderNumer: string) =>
    pending(async () => {
      const query = 'SELECT * FROM ProCodeCache WHERE orderNumer = ? ORDER BY id';
      const found = await sqlite.run<ScannedBarcode>(query, [orderNumer]);
      return found.ok ? found : failure('获取本地验收缓存失败！');
    }),

  addCodeBar: (orderNumer: string, { code, promd5, type }: ScannedBarcode) =>
    sqlite.run('INSERT INTO ProCodeCache(orderNumer, code, promd5, type) VALUES (?, ?, ?, ?)', [
      orderNumer,
      code,
      promd5,
      type,
    ]),

  /** Puts what is known now in the place of the code as it was scanned. */
  updateCodeBar: (orderNumer: string, oldCode: string, { code, promd5, type }: ScannedBarcode) =>
    sqlite.run('UPDATE ProCodeCache SET code = ?, promd5 = ?, type = ? WHERE orderNumer = ? AND code = ?', [
      code,
      promd5,
      type,
      orderNumer,
      oldCode,
    ]),

  delectCodeBar: (orderNumer: string, code: string) =>
    sqlite.run('DELETE FROM ProCodeCache WHERE orderNumer = ? AND code = ?', [orderNumer, code]),

  deleteData: (orderNumer: string) =>
    sqlite.run('DELETE FROM ProCodeCache WHERE orderNumer = ?', [orderNumer]),
};
