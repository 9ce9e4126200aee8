import type { PagedList } from '@/kit/PagedList';
import { drawLoadable } from '../drawLoadable';
import type { TableColumn, TableRow } from './columns';
import type { ScrollTableProps } from './props';
import { ScrollTable } from './ScrollTable';

/** A page of a table whose columns the server names. */
export interface TablePage {
  header?: TableColumn[] | null;
  list?: TableRow[] | null;
  total?: number | string;
}

type Ties = 'header' | 'data' | 'dataSize' | 'count' | 'loadMore';

interface PagedTableProps extends Omit<ScrollTableProps, Ties> {
  list: PagedList<TableRow, any, TablePage | null>;
}

/** Shows a `PagedList` as a table. Whoever owns the list redraws this with it. */
export const PagedTable = ({ list, ...look }: PagedTableProps) =>
  drawLoadable(list, () => (
    <ScrollTable
      onRefresh={() => void list.reload()}
      {...look}
      header={list.reply?.header ?? undefined}
      data={list.rows}
      dataSize={list.dataSize}
      count={list.count}
      loadMore={() => void list.more()}
    />
  ));
