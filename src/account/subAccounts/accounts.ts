import { pending, type Pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { ensureToken } from '@/kit/enterBackend';

/** Something that a sub-account may do. */
export interface CustomerRole {
  id: number | string;
  roleName: string;
}

export interface SubAccount {
  /** Missing until the server has it. */
  id?: number | string;
  customerName: string;
  telephone: string;
  customerRole: CustomerRole[];
}

/** What both lists of accounts are opened with. */
export interface AccountsParams {
  /** Missing while the server has not told them. */
  url?: Urls;
}

/** A load of the accounts that makes sure of the order system's token first. */
export const withToken = <T>(
  { tokenUrl = '', getUrl = '' }: Urls = {},
  load: (getUrl: string) => Pending<T>,
) =>
  pending<T>(async () => {
    const entry = await ensureToken('customer', { tokenUrl });
    return entry.ok ? load(getUrl) : entry;
  });
