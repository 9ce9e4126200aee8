import { useEffect, useRef } from 'react';
import { listOf } from '@/kit/listOf';
import type { PagedList } from '@/kit/PagedList';
import { drawLoadable } from '../drawLoadable';
import { pagesOf, type Pages } from '../list/pagesOf';
import type { TableColumn, TableRow } from './columns';
import type { ScrollTableProps } from './props';
import { ScrollTable } from './ScrollTable';

/** A page of a table whose columns the server names. */
export interface TablePage {
  header?: TableColumn[] | null;
  list?: TableRow[] | null;
  total?: number | string;
}

interface PagedTableProps extends Omit<ScrollTableProps, 'data' | keyof Pages> {
  list: PagedList<any, any>;
}

/** The columns that a server names: with each page, or with the first one alone. */
export const columnsOf = ({ reply, first }: PagedList<any, any, TablePage | null>): TableColumn[] =>
  listOf(reply?.header || first?.header);

/** Shows a `PagedList` as a table. Whoever owns the list redraws this with it. */
export function PagedTable({ list, header = columnsOf(list), ...look }: PagedTableProps) {
  const table = useRef<ScrollTable>(null);
  // A list that begins anew begins at its top.
  useEffect(() => table.current?.scrollTo({ y: 0, animated: false }), [list.turn]);
  return drawLoadable(list, () => (
    <ScrollTable
      onRefresh={() => void list.reload()}
      {...look}
      ref={table}
      header={header.length ? header : undefined}
      data={list.rows}
      {...pagesOf(list)}
    />
  ));
}
