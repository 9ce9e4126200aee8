import { FlatList } from 'react-native';
export const MyFlatList = ({ data, renderRow, loadMore }: any) => (
  <FlatList
    data={data}
    renderItem={({ item, index }) => renderRow(item, index, index)}
    onEndReached={loadMore}
  />
);
