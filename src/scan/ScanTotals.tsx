import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours, linkColor } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface ScanTotalsProps {
  /** How many codes have a product, how many have none, and how many are being looked up. */
  matched: number;
  failed: number;
  waiting: number;
  /** Codes whose lookup failed, where they are counted apart from those without a product. */
  unknown?: number;
  /** Opens the records of the scans. */
  onMore(): void;
}

/** What became of all codes, above the list of the goods. */
export const ScanTotals = ({ matched, failed, waiting, unknown = 0, onMore }: ScanTotalsProps) => (
  <View style={[basestyle.item_space_between_row, styles.totals]}>
    <Text style={styles.counts}>
      匹配成功/{matched}
      {'　'}
      <Text style={{ color: colours.orange }}>匹配失败/{failed}</Text>
      {unknown > 0 && <Text style={{ color: colours.orange }}>{`　查询失败/${unknown}`}</Text>}
      {waiting > 0 && <Text style={{ color: colours.label }}>{`　查询中 ${waiting}`}</Text>}
    </Text>
    <Touch onPress={onMore} style={styles.more}>
      <Text style={{ ...text.body, color: linkColor() }}>详情</Text>
      <IconFont name="return-01" size={Size(12)} color={linkColor()} />
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  totals: { minHeight: 44, paddingHorizontal: 12 },
  counts: { ...text.heading, flexShrink: 1 },
  more: { flexDirection: 'row', alignItems: 'center', gap: 2, height: 44, paddingLeft: 12 },
});
