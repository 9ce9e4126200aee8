import { isDataValid } from '@/base/isDataValid';
import { getOwn, setOwn } from '@/base/storage/store';
import { listOf } from '@/kit/listOf';
import type { OwnOfficeEntry, PlanListParams, StoreDept } from '../records';

interface StoredChoice extends StoreDept {
  ownOfficeId?: string | number;
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user: the base whose plans he saw last, as an office or as a base. */
    [key: `OpenCenterStorageHistorySelBase_${string}`]: StoredChoice;
  }
}

/** Whose plans are shown: an office that the user works for, and a base that ships to it. */
export interface PlanScope {
  office: OwnOfficeEntry;
  base?: StoreDept;
}

const isSame = (one: unknown, other: unknown) => isDataValid(one) && String(one) === String(other);

const keyFor = (usertype = '') => `OpenCenterStorageHistorySelBase_${usertype}` as const;

export const storeScope = async ({ base, office }: PlanScope, usertype?: string) =>
  setOwn(keyFor(usertype), { ...base, ownOfficeId: office.office_id });

/** A base where an office has it: that office, or the first of them. */
function findScope(offices: OwnOfficeEntry[], deptid: unknown, officeId?: unknown): PlanScope | undefined {
  const baseOf = ({ store_houses }: OwnOfficeEntry) =>
    listOf(store_houses).find((base) => isSame(base.deptid, deptid));
  const office = offices.find((one) =>
    isDataValid(officeId) ? isSame(one.office_id, officeId) : baseOf(one),
  );
  const base = office && baseOf(office);
  return base && { office, base };
}

/** What the list begins with: the base that it was opened for, that of the last time, or the first one. */
export async function firstScope(
  offices: OwnOfficeEntry[],
  { deptId, usertype }: Pick<PlanListParams, 'deptId' | 'usertype'>,
): Promise<PlanScope> {
  const stored = await getOwn(keyFor(usertype));
  const found = findScope(offices, deptId) ?? findScope(offices, stored?.deptid, stored?.ownOfficeId);
  if (found) return found;
  const [office = {}] = offices;
  const first = { office, base: office.store_houses?.[0] };
  await storeScope(first, usertype);
  return first;
}

/** The user's own office, then the others that he works for. */
export function ownOffices(
  { office_id, dept_name, base }: PlanListParams,
  others: unknown,
): OwnOfficeEntry[] {
  const listed: OwnOfficeEntry[] = Array.isArray(others) ? others : [];
  return [
    { office_id, office_name: dept_name, store_houses: base },
    ...listed.filter((office) => !isSame(office.office_id, office_id)),
  ];
}
