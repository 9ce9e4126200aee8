import { pending, success, type Pending } from '@/base/outcome';
import { getRecord, ownPhone, setRecord } from '@/base/storage/store';
import type { ActionHost } from '@/kit/Actions';
import { takeOver } from '@/scan';
import type { HQtrunkData, StockTypeSelection } from '../types';
import type { Store } from '../store';
import { ScanCache } from './ScanCache';

/** Who has scanned the unsent barcodes of a store, and for what. */
export interface ScanJob {
  phone: string;
  /** A train, a shipping plan, or another job of its own, as the user calls it; empty for everything else. */
  name: string;
  /** Where all of them are put. */
  position_code?: string;
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    scanJobs: Partial<Record<Store, ScanJob>>;
  }
}

/** A train is loaded or unloaded, or goods are scanned for a plan. */
export function jobName({ train_number, unload }: HQtrunkData = {}, plan: StockTypeSelection = {}) {
  if (train_number) return `车次${train_number}${unload ? '卸车' : ''}`;
  return plan.planNumber ? `计划单${plan.planNumber}` : '';
}

const jobOf = async (store: Store) => (await getRecord('scanJobs'))?.[store];
const writeJob = async (store: Store, job: ScanJob) =>
  setRecord('scanJobs', { ...(await getRecord('scanJobs')), [store]: job });

/** The barcodes of a store belong to another train from now on, or are put elsewhere. */
export async function changeJob(store: Store, changes: Partial<ScanJob>) {
  const job = await jobOf(store);
  if (job) await writeJob(store, { ...job, ...changes });
}

/**
 * For the `entry` of a screen that scans. All unsent barcodes of a store go out together: who has scanned for something
 * else, or finds the scans of somebody else, decides whether they become part of this. Otherwise he goes `back`.
 */
export const beginJob = (host: ActionHost, store: Store, name: string, back: () => void): Pending<ScanJob> =>
  pending(async () => {
    const count = await new ScanCache(store).countUnsent();
    const phone = await ownPhone();
    const job = { phone, name };
    // They may be somebody else's: he is asked once they can be read. What is entered by hand needs none of them.
    if (count === undefined) return success(job);
    const before = (count && (await jobOf(store))) || job;
    const isHis = before.phone === phone;
    if (isHis && before.name === name) {
      await writeJob(store, before);
      return success(before);
    }
    const whose = isHis ? before.name || '其他业务' : `账号${before.phone}`;
    await takeOver(host, { count, whose, back });
    await writeJob(store, job);
    return success(job);
  });
