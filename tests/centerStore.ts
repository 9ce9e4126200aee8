import { enter } from './systems';
import { startApp, tap } from './app';

/** Opens an entry of the central store: as 周敏 of an office, or as 孙丽, who keeps a base. */
export async function openCenterStore(entry: string, as: 'u1' | 'u4' = 'u1') {
  // Prices are worked out by the order system.
  await enter('order', '/order', as);
  await startApp({
    as,
    at: 'CenterStorageIndex',
    params: { url: 'http://localhost/demo/centerstore/setup' },
  });
  await tap(entry);
}
