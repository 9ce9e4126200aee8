/*
 * Hands 5000 rows of unequal height to MyFlatList at once, without paging. The box around it has
 * the height of the screen less that of the navigation bar, which gives the list a bounded space
 * to scroll in. Rows hold no state and are drawn from their number alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { navheight, screenHeight } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { MyFlatList } from '@/ui/MyFlatList';
import { Touch } from '@/ui/press/Touch';
import { Toast } from '@/ui/Toast';

/**
 * Each number settles its row: 3 % 3 = 0 gives 已签收 and two address lines, 4 gives 运输中 and three, 5
 * gives 运输中 and four.
 */
const numbers = Array.from({ length: 5000 }, (_, index) => index + 1);

/** A row as heavy as those of the real lists. */
const Row = ({ number }: { number: number }) => (
  <Touch style={styles.row} onPress={() => Toast.show(`W-${number}`)} testID="row">
    <View style={styles.line}>
      <Text style={styles.title}>运单 W-{number}</Text>
      <Text style={styles.state}>{number % 3 ? '运输中' : '已签收'}</Text>
    </View>
    {Array.from({ length: 2 + (number % 3) }, (_, line) => (
      <View key={line} style={styles.line}>
        <Text style={styles.label}>收货地址:</Text>
        <Text style={styles.text}>浙江省金华市永康市经济开发区{number}号</Text>
      </View>
    ))}
  </Touch>
);

export default function LongListSection() {
  return (
    <View style={{ height: screenHeight - navheight }} testID="box">
      <MyFlatList data={numbers} renderRow={(number) => <Row number={number} />} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: 8, padding: 10, backgroundColor: colours.white },
  line: { flexDirection: 'row', paddingVertical: 3 },
  title: { flex: 1, fontWeight: 'bold' },
  state: { color: colours.blue },
  label: { width: 80, color: colours.label },
  text: { flex: 1 },
});
