import { failure, pending, success, type Outcome } from '@/base/outcome';
import { SqlCache } from '@/base/sqlite/SqlCache';
import { ownKey } from '@/base/storage/store';
import { now } from '@/base/tools/days';

/** A code that waits on the phone. */
export interface OfflineCode {
  ID: number;
  /** The building that it was saved for, and by whom; see `keyOf`. */
  floorId: string;
  /** When it was saved. All that was saved together has one time. */
  createTime: string;
  code: string;
}

const sqlite = new SqlCache({
  name: 'projectShiGong',
  version: '1.0',
  tables: { offlineCode: 'ID INTEGER PRIMARY KEY AUTOINCREMENT,floorId text,createTime text,code text' },
});

/** Of what was scanned before anybody knew the building. */
const noBuilding = '无';

/** Under which the codes of a building lie. */
export const keyOf = (floor?: OfflineFloor) => (floor ? `${floor.pjId}/${floor.building}` : noBuilding);

export interface OfflineFloor {
  pjId: number | string;
  building: string;
}

/** The barcodes that a user has scanned without a network, until he deletes them. */
export const OfflineCodeCache = {
  /** Those of a building, or of none; the newest save first. */
  queryData: (takes: () => Promise<boolean>, floor?: OfflineFloor) =>
    pending<OfflineCode[]>(async () => {
      const query = 'SELECT * FROM offlineCode WHERE floorId = ? ORDER BY createTime DESC, ID';
      // Those that an older app has saved lie under the name of the building alone.
      const place = await sqlite.claim('offlineCode', 'floorId', keyOf(floor), {
        older: floor?.building,
        takes,
      });
      const found = await sqlite.run<OfflineCode>(query, [place]);
      return found.ok ? found : failure('获取离线条码失败');
    }),

  async insertData(codes: string[], floor?: OfflineFloor): Promise<Outcome<unknown>> {
    const time = now();
    const insert = 'INSERT INTO offlineCode(floorId, createTime, code) VALUES (?, ?, ?)';
    const place = await ownKey(keyOf(floor));
    const saved = await sqlite.together(codes.map((code) => [insert, [place, time, code]]));
    return saved.ok ? success(null) : failure('保存失败');
  },

  async deleteData(codes: Pick<OfflineCode, 'floorId' | 'createTime' | 'code'>[]): Promise<Outcome<unknown>> {
    const remove = 'DELETE FROM offlineCode WHERE floorId = ? AND createTime = ? AND code = ?';
    const gone = await sqlite.together(
      codes.map(({ floorId, createTime, code }) => [remove, [floorId, createTime, code]]),
    );
    return gone.ok ? success(null) : failure('删除失败');
  },
};
