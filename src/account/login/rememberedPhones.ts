import { StoredList } from '@/kit/StoredList';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** Who has logged in on this phone, the newest first. */
    userLoginInnfo: { phone: string }[];
  }
}

export const rememberedPhones = () =>
  new StoredList<{ phone: string }>('userLoginInnfo', {
    idOf: ({ phone }) => phone,
    newestFirst: true,
    shared: true,
  });
