import type { Ref } from 'react';
import { MyListComponent, type FlatListProps } from './list/MyListComponent';

/** The list of nearly every screen: any number of rows, page by page. */
export const MyFlatList = <Row,>(props: FlatListProps<Row> & { ref?: Ref<MyListComponent<Row>> }) => (
  <MyListComponent {...props} type="flatlist" />
);
