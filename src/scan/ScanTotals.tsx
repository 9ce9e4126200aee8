import { useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours, linkColor } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import type { ScanQueue } from './ScanQueue';
import { text } from '@/ui/text';

interface ScanTotalsProps {
  /** They tell how many codes are being looked up. */
  scans: ScanQueue<any, any>;
  /** How many codes have a product, and how many have none. */
  matched: number;
  failed: number;
  /** Codes whose lookup failed, where they are counted apart from those without a product. */
  unknown?: number;
  /** Opens the records of the scans. */
  onMore(): void;
}

/** What became of all codes, above the list of the goods. */
export function ScanTotals({ scans, matched, failed, unknown = 0, onMore }: ScanTotalsProps) {
  const waiting = useSyncExternalStore(
    (changed) => scans.subscribe(changed),
    () => scans.waiting,
  );
  return (
    <View style={[basestyle.item_space_between_row, styles.totals]}>
      <Text style={styles.counts}>
        匹配成功/{matched}
        {'　'}
        <Text style={{ color: colours.warning }}>匹配失败/{failed}</Text>
        {unknown > 0 && <Text style={{ color: colours.warning }}>{`　查询失败/${unknown}`}</Text>}
        {waiting > 0 && <Text style={{ color: colours.label }}>{`　查询中 ${waiting}`}</Text>}
      </Text>
      <Touch onPress={onMore} style={styles.more}>
        <Text style={{ ...text.body, color: linkColor() }}>详情</Text>
        <IconFont name="return-01" size={Size(12)} color={linkColor()} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  totals: { minHeight: 44, paddingHorizontal: 12 },
  counts: { ...text.heading, flexShrink: 1 },
  more: { flexDirection: 'row', alignItems: 'center', gap: 2, height: 44, paddingLeft: 12 },
});
