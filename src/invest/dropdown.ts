import { pending, success } from '@/base/outcome';
import type { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import type { InvestDropdownClass } from './records';

/** The entries of one class: options, or the pages of a module. */
export const dropdown = <Entry>(api: Api, className: string) =>
  pending<Entry[]>(async () => {
    const found = await api.get<InvestDropdownClass<Entry>[] | null>('dropdown', { contentType: className });
    return found.ok ? success(listOf(found.data?.find((one) => one.className === className)?.list)) : found;
  });
