import { getRecord, setRecord } from '@/base/storage/store';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** Who has logged in on this phone, the newest first. */
    userLoginInnfo: { phone: string }[];
  }
}

export async function readPhones() {
  const stored = await getRecord('userLoginInnfo');
  return Array.isArray(stored) ? stored.map(({ phone }) => phone) : [];
}

async function write(phones: string[]) {
  await setRecord(
    'userLoginInnfo',
    phones.map((phone) => ({ phone })),
  );
  return phones;
}

const without = async (phone: string) => (await readPhones()).filter((other) => other !== phone);

/** Both give the phones that are remembered from now on. */
export const rememberPhone = async (phone: string) => write([phone, ...(await without(phone))]);
export const forgetPhone = async (phone: string) => write(await without(phone));
