import type { ActionHost } from '@/kit/Actions';
import { ownScans } from '@/scan';
import { getData, handlingScans } from './products';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** The phone number of who has chosen the products of the next application. */
    handlingProductsOf: string;
  }
}

/** For the `entry` of an application: `ownScans`, with the products that were picked by hand. */
export const takeOverProducts = (host: Pick<ActionHost, 'ask'>, back: () => void) =>
  ownScans(host, {
    owner: 'handlingProductsOf',
    back,
    count: async () => {
      const kept = await getData();
      return (kept.ok && kept.data.productsNum) || handlingScans.cache.count();
    },
  });
