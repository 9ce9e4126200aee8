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

/** The codes that a user has scanned for a delivery note, by the note's number, until its acceptance is sent. */
export class ArrivalBarcodeCache {
  /** Found when the note opens: the server may answer when somebody else has logged in. */
  private readonly place: Promise<string>;

  constructor(orderNumer: string, takes: () => Promise<boolean>) {
    this.place = sqlite.claim('ProCodeCache', 'orderNumer', orderNumer, { takes });
  }

  queryByInvoiceNum = () =>
    pending(async () => {
      const query = 'SELECT * FROM ProCodeCache WHERE orderNumer = ? ORDER BY id';
      const found = await sqlite.run<ScannedBarcode>(query, [await this.place]);
      return found.ok ? found : failure('获取本地验收缓存失败！');
    });

  addCodeBar = async ({ code, promd5, type }: ScannedBarcode) =>
    sqlite.run('INSERT INTO ProCodeCache(orderNumer, code, promd5, type) VALUES (?, ?, ?, ?)', [
      await this.place,
      code,
      promd5,
      type,
    ]);

  /** Puts what is known now in the place of the code as it was scanned. */
  updateCodeBar = async (oldCode: string, { code, promd5, type }: ScannedBarcode) =>
    sqlite.run('UPDATE ProCodeCache SET code = ?, promd5 = ?, type = ? WHERE orderNumer = ? AND code = ?', [
      code,
      promd5,
      type,
      await this.place,
      oldCode,
    ]);

  delectCodeBar = async (codes: string[]) =>
    sqlite.run('DELETE FROM ProCodeCache WHERE orderNumer = ? AND code IN (SELECT value FROM json_each(?))', [
      await this.place,
      JSON.stringify(codes),
    ]);

  deleteData = async () => sqlite.run('DELETE FROM ProCodeCache WHERE orderNumer = ?', [await this.place]);
}
