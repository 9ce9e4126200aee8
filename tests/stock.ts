import { CodeEntry } from '../src/stock/cache/CodeEntry';
import { ScanCache } from '../src/stock/cache/ScanCache';
import type { EffectiveType, StockMainData } from '../src/stock/types';
import type { Store } from '../src/stock/store';
import { backend } from './backend';

/** What the stock menu knows. */
export async function stockMenu(): Promise<StockMainData> {
  const token = backend.world.login(backend.world.people[0]!);
  const reply = await backend.app.fetch(new Request(`http://localhost/demo/stock/menu/token/${token}`));
  return (await reply.json()).data;
}

/** The endpoint table of the stock. */
export const stockUrls = async () => (await stockMenu()).suburl as Record<string, string>;

/** That of the base general store. */
export const baseStoreUrls = async () => ({
  ...(await stockUrls()),
  ...backend.world.urls('/basestore'),
});

/** Enters barcodes as the scan screens do, one after the other. */
export async function scan(codes: string[], effectiveType: EffectiveType = 1, store: Store = 'stock') {
  const { query_url, getBarcodeCentralInfoUrl } = await baseStoreUrls();
  const address = store === 'stock' ? query_url : getBarcodeCentralInfoUrl;
  const entry = new CodeEntry(new ScanCache(store), () => address);
  for (const code of codes) await entry.enter(code, { effectiveType, selection: {} });
}
