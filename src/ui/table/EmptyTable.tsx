import { StyleSheet, Text, View } from 'react-native';
import { colours, linkColor } from '../colours';
import { Touch } from '../press/Touch';
import { text } from '../text';

/** Says that there are no rows, and offers to ask again. */
export const EmptyTable = ({ text, onRefresh }: { text?: string; onRefresh?(): void }) => (
  <View style={styles.area}>
    <Text style={styles.text}>{text || '暂无数据'}</Text>
    {onRefresh && (
      <Touch onPress={() => onRefresh()} style={styles.again}>
        <Text style={[styles.text, { color: linkColor() }]}>点击刷新</Text>
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({
  area: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { ...text.note, color: colours.ink, textAlign: 'center' },
  again: { justifyContent: 'center', minHeight: 40, paddingHorizontal: 24 },
});
