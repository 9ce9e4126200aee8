import { pending, success } from '@/base/outcome';
import type { Api } from '@/kit/Api';
import type { InvestDropdownClass } from './records';

/** The entries of one class: options, or the pages of a module. */
export const dropdown = <Entry>(api: Api, className: string) =>
  pending<Entry[]>(async () => {
    const found = await api.get<InvestDropdownClass<Entry>[] | null>('dropdown', { contentType: className });
    return found.ok ? success(found.data?.find((one) => one.className === className)?.list ?? []) : found;
  });
