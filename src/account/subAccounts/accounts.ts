import type { Urls } from '@/app/records';
import { ensureToken } from '@/kit/ensureToken';
import { pending, type Pending } from '@/kit/outcome';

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
  url: Urls;
}

/** A load that makes sure of the order system's token first. */
export const withToken = <T>({ tokenUrl = '' }: Urls, load: () => Pending<T>) =>
  pending<T>(async () => {
    const entry = await ensureToken('customer', tokenUrl);
    return entry.ok ? load() : entry;
  });
