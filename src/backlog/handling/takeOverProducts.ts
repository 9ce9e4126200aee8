import { pending, success } from '@/base/outcome';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import type { ActionHost } from '@/kit/Actions';
import { takeOver } from '@/scan';
import { getData } from './products';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** The phone number of who has chosen the products of the next application. */
    handlingProductsOf: string;
  }
}

/**
 * For the `entry` of an application: products that somebody else has chosen on this phone become part of it only if the
 * user wants that. Otherwise he goes `back`, and they stay.
 */
export const takeOverProducts = (host: Pick<ActionHost, 'ask'>, back: () => void) =>
  pending<string>(async () => {
    const user = (await getAsyncStorage('phone')) ?? '';
    const before = (await getAsyncStorage('handlingProductsOf')) || user;
    const kept = before !== user && (await getData());
    const count = kept && kept.ok ? kept.data.productsNum || kept.data.codes.length : 0;
    if (count) await takeOver(host, { count, whose: `账号${before}`, back });
    await setStorage('handlingProductsOf', user);
    return success(user);
  });
