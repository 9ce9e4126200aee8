import type { Ref } from 'react';
import { MyListComponent, type ListViewProps } from './MyListComponent';

/** A list whose `style` is that of the rows' container: they may wrap, or lie side by side. */
export const MyListView = <Row,>(props: ListViewProps<Row> & { ref?: Ref<MyListComponent<Row>> }) => (
  <MyListComponent {...props} />
);
