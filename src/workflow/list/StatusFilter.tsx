import type { PagedList } from '@/kit/PagedList';
import { FilterRow } from '@/ui/FilterRow';
import type { StatusEntry } from '../records';

interface StatusFilterProps {
  list: PagedList<any, any>;
  statuses?: StatusEntry[];
  /** Where the query of the list has the chosen status, and what of it. */
  field: string;
  keeps?: 'dictValue' | 'dictName';
  /** All that it shows have one status, whose name may stand in place of the choice. */
  isFixed?: boolean | string;
}

/** Narrows a list of applications to those of a status, and to those that have a text. */
export const StatusFilter = ({ list, statuses, field, keeps = 'dictValue', isFixed }: StatusFilterProps) => (
  <FilterRow
    list={list}
    placeholder="搜索关键字.."
    options={statuses}
    label="dictName"
    fixed={typeof isFixed === 'string' ? isFixed : undefined}
    field={isFixed ? undefined : field}
    keeps={keeps}
  />
);
