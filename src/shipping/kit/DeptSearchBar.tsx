import type { Urls } from '@/base/records';
import { FilterBar, type FilterBarProps } from './FilterBar';

/** What a list by ordering department is narrowed to. "全部部门" has null as its id. */
export type DeptQuery = { dept?: { deptName: string; deptId: string | number | null } };

const allDepts = [{ deptName: '全部部门', deptId: null }];

interface DeptSearchBarProps<Query extends DeptQuery> extends FilterBarProps<Query> {
  urls?: Urls;
  placeholder?: string;
}

/** Narrows a list to an ordering department, and to what the user types. */
export const DeptSearchBar = <Query extends DeptQuery>({
  urls,
  placeholder = '选择订货部门',
  ...bar
}: DeptSearchBarProps<Query>) => (
  <FilterBar
    {...bar}
    url={urls?.getDeptList}
    requestType="get"
    defaultHeadData={allDepts}
    label="deptName"
    currentValue={bar.list.query.dept}
    placeholder={placeholder}
    onSelect={(dept: Query['dept']) => void bar.list.filter({ dept } as Partial<Query>)}
  />
);
