import { getAsyncStorage, getRecord, setRecord } from '@/base/storage/store';

/** A shipment that the user looks for: its number, and its carrier where he names one. */
export interface ShipmentQuery {
  decode: string;
  firm: string;
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** Each user's own earlier queries, the newest first. */
    [key: `kuaidi_${string}`]: ShipmentQuery[];
  }
}

const kept = 10;

const place = async () => `kuaidi_${(await getAsyncStorage('uid')) ?? ''}` as const;

export const readHistory = async () => (await getRecord(await place())) ?? [];

/** Gives the history from now on. */
export async function remember(query: ShipmentQuery) {
  const others = (await readHistory()).filter(({ decode }) => decode !== query.decode);
  const history = [query, ...others].slice(0, kept);
  await setRecord(await place(), history);
  return history;
}
