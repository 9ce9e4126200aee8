import type { Ref } from 'react';
import { MyListComponent, type SwipeListProps } from './MyListComponent';

/** A list whose rows slide open and uncover actions. */
export const MySwipeListView = <Row,>(props: SwipeListProps<Row> & { ref?: Ref<MyListComponent<Row>> }) => (
  <MyListComponent {...props} type="SwipeList" />
);
