import type { ReactNode, Ref } from 'react';
import { MyListComponent, type FlatListProps } from './list/MyListComponent';

interface RowDrawing<Row> {
  renderRow: FlatListProps<Row>['renderRow'];
}

/** The other way to say how a row is drawn. */
interface ItemDrawing<Row> {
  renderItem(row: { item: Row; index: number }): ReactNode;
}

type MyFlatListProps<Row> = Omit<FlatListProps<Row>, 'renderRow'> &
  (RowDrawing<Row> | ItemDrawing<Row>) & { ref?: Ref<MyListComponent<Row>> };

/** The list of nearly every screen: any number of rows, page by page. */
export const MyFlatList = <Row,>(props: MyFlatListProps<Row>) => (
  <MyListComponent<Row>
    {...props}
    renderRow={
      'renderItem' in props ? (item, _, index) => props.renderItem({ item, index }) : props.renderRow
    }
    type="flatlist"
  />
);
