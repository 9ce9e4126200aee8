/*
 * Shows the list components with rows made on the spot: paging, swiping to delete, wrapped cells,
 * an error text and an empty list. Paged and Swiped each keep their own rows in state, so loading
 * in one leaves the other alone. Every list sits in a box of fixed height, which keeps it from
 * depending on the length of the page.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { MyListComponent } from '@/ui/list/MyListComponent';
import { MyListView } from '@/ui/list/MyListView';
import { MyFlatList } from '@/ui/MyFlatList';
import { Touch } from '@/ui/press/Touch';
import { Toast } from '@/ui/Toast';
import { Example, Press } from '../Example';

/**
 * The text depends on the index alone: rowsOf(2) gives 第1行 and 第2行. A longer list therefore begins
 * with the same rows as a shorter one, and no text occurs twice in a list.
 */
const rowsOf = (count: number) => Array.from({ length: count }, (_, index) => `第${index + 1}行`);
const Row = ({ text }: { text: string }) => <Text style={styles.row}>{text}</Text>;
/**
 * Puts work off by 800 ms, long enough for a loading state to be seen without any request.
 */
const soon = (work: () => void) => setTimeout(work, 800);

/**
 * Starts with 10 rows and grows by up to 10 for each load: min(25, 10 + 10) = 20, then min(25, 20
 * + 10) = 25. The cap has to equal the count given to the list.
 */
function Paged() {
  const [rows, setRows] = useState(rowsOf(10));
  const [refreshing, setRefreshing] = useState(false);
  return (
    <MyFlatList
      data={rows}
      count={25}
      renderRow={(text) => <Row text={text} />}
      loadMore={() => soon(() => setRows(rowsOf(Math.min(25, rows.length + 10))))}
      refreshing={refreshing}
      onRefresh={() => {
        // The flag goes up at once and comes down in the same timer that cuts the rows back to the
        // first 10, so paging starts over after a refresh.
        setRefreshing(true);
        soon(() => {
          setRefreshing(false);
          setRows(rowsOf(10));
        });
      }}
    />
  );
}

/**
 * Deleting filters by the text of the row, which works because rowsOf makes each text unique; with
 * equal texts one press would remove them all. The ref reaches the method that closes an open row
 * from outside the list.
 */
function Swiped() {
  const [rows, setRows] = useState(rowsOf(6));
  const list = useRef<MyListComponent>(null);
  return (
    <>
      <Press text="safeCloseOpenRow" onPress={() => list.current?.safeCloseOpenRow()} />
      <MyListComponent
        ref={list}
        type="SwipeList"
        data={rows}
        renderRow={(text: string) => (
          <Touch onPress={() => Toast.show(text)}>
            <Row text={text} />
          </Touch>
        )}
        rightOpenValue={-75}
        renderHiddenItem={(text: string) => (
          <Touch style={styles.delete} onPress={() => setRows(rows.filter((row) => row !== text))}>
            <Text style={styles.deleteText}>删除</Text>
          </Touch>
        )}
      />
    </>
  );
}

export default function ListsSection() {
  // Refreshing replaces the timeout text with another failure, so the list can be seen taking a
  // new error while it still has no rows.
  const [failed, setFailed] = useState('网络请求超时');
  return (
    <>
      <Example title="MyFlatList">
        <View style={styles.box}>
          <Paged />
        </View>
      </Example>
      <Example title="SwipeList">
        <View style={styles.box}>
          <Swiped />
        </View>
      </Example>
      <Example title="MyListView">
        <View style={styles.box}>
          <MyListView
            dataSource={rowsOf(9)}
            style={styles.wrapping}
            renderRow={(text) => <Text style={styles.cell}>{text}</Text>}
          />
        </View>
      </Example>
      <Example title="toastText">
        <View style={styles.box}>
          <MyFlatList
            dataSize={0}
            toastText={failed}
            toastViewStyle={styles.low}
            renderRow={() => null}
            onRefresh={() => setFailed('网络请求失败')}
          />
        </View>
      </Example>
      <Example title="showNew">
        <View style={styles.box}>
          <MyFlatList
            dataSize={0}
            showNew
            subNoTextToast="下拉刷新试试"
            toastViewStyle={styles.low}
            renderRow={() => null}
          />
        </View>
      </Example>
    </>
  );
}

/**
 * Three cells of 33.3% come to 99.9%, just under the full width, so the nine rows of MyListView
 * wrap into three lines of three.
 */
const styles = StyleSheet.create({
  box: { height: 240 },
  low: { minHeight: 240, paddingBottom: 0 },
  row: { marginBottom: 1, padding: 14, backgroundColor: colours.white },
  wrapping: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.3%', padding: 20, textAlign: 'center' },
  delete: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FF8A58' },
  deleteText: { color: colours.white },
});
