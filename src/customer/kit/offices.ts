import type { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import type { OptionSource } from '@/ui/form/rows';
import type { DeptOption, Id, NamedOption } from '../records';

/** The service takes an empty search for the name of somebody. */
const searched = (url: string, searchKey: string): OptionSource => ({
  url,
  searchKey,
  load: (api, { page, pagesize, [searchKey]: name }) =>
    api.get(url, { page, pagesize, [searchKey]: name || undefined }),
});

/** The department that a customer belongs to, in a described form. */
export const deptChoice = {
  kind: 'choice',
  from: searched('getDept', 'customerDeptName'),
  label: 'deptName',
  keeps: 'deptId',
} as const;

/** Who looks after him; `keeps` says by what the form knows him. */
export const handlerChoice = {
  kind: 'choice',
  from: searched('getHandler', 'handler'),
  label: 'username',
} as const;

/** A new customer belongs to it, unless the user has chosen another by then. */
export async function firstDept(api: Api, form: { values: { customerDept: Id } }) {
  const depts = await api.get<{ list?: DeptOption[] } | null>('getDept', { page: 1, pagesize: 20 });
  return depts.ok && !form.values.customerDept ? depts.data?.list?.[0] : undefined;
}

/** What a new customer is, as long as the user says nothing else. */
export const usualNature = (natures?: NamedOption[]) =>
  listOf(natures).find(({ name }) => name === '合作客户')?.id ?? '';
