import { readJson } from '@/base/json';
import { SqlCache } from '@/base/sqlite/SqlCache';
import { ownKey } from '@/base/storage/store';
import { listOf } from '@/kit/listOf';
import type { FittingLine } from '../records';

const day = 24 * 3600 * 1000;

/** The fittings that wait on the phone until their user submits the plan, by the number of that plan. */
export class FittingPlanCache {
  private readonly sqlite = new SqlCache({
    name: 'peijianFahuoPlan',
    version: '1.1',
    tables: {
      tbPeijianFahuoPlanCache:
        'invoicenum varchar, jidi varchar, listdata text, updatetime number, PRIMARY KEY(invoicenum)',
    },
  });

  /** A list that can't be read is as good as none. */
  async queryDataByPlanNumber(number: string, takes?: () => Promise<boolean>): Promise<FittingLine[]> {
    const [row] = await this.sqlite.find<{ listdata: string }>(
      'SELECT listdata FROM tbPeijianFahuoPlanCache WHERE invoicenum = ?',
      [await this.sqlite.claim('tbPeijianFahuoPlanCache', 'invoicenum', number, { takes })],
    );
    return listOf(readJson(row?.listdata));
  }

  updateData = async (number: string, base: string, list: FittingLine[]) =>
    this.sqlite.run(
      'REPLACE INTO tbPeijianFahuoPlanCache(invoicenum, jidi, listdata, updatetime) VALUES (?, ?, ?, ?)',
      [await ownKey(number), base, JSON.stringify(list), Date.now()],
    );

  cleanDataByPlanNumber = async (number: string) =>
    this.sqlite.run('DELETE FROM tbPeijianFahuoPlanCache WHERE invoicenum = ?', [await ownKey(number)]);

  /** Lists that nobody has touched for so many days. */
  deleteDataByDay = (days: number) =>
    this.sqlite.run('DELETE FROM tbPeijianFahuoPlanCache WHERE updatetime < ?', [Date.now() - days * day]);
}
