import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { RingChart } from '@/ui/marks/RingChart';
import { text } from '@/ui/text';

export interface WorkOrder {
  process_name?: string;
  /** Planned, done and still missing. */
  jihual?: number | string;
  amount?: number | string;
  chaque?: number | string;
  jihuarq?: string;
  /** When the missing ones will be done. */
  plan_complete_day?: string;
}

const done = '#B7C5CF';

const Count = ({ color, title, count }: { color: string; title: string; count: unknown }) => (
  <View style={[basestyle.horizontal, styles.count]}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text style={styles.text}>
      {title}
      {String(count ?? 0)}
    </Text>
  </View>
);

/** How far one process of a line's production has come. */
export const GongdanRowView = ({ rowData, index }: { rowData: WorkOrder; index: number }) => (
  <View style={[styles.row, index === 0 && styles.first]}>
    <RingChart
      series={[Number(rowData.amount), Number(rowData.chaque)]}
      count={Number(rowData.jihual)}
      colors={[done, '#F6F8FC']}
      radius={36}
      width={8}
      renderChild={() => (
        <>
          <Text style={styles.planned}>{rowData.jihual ?? 0}</Text>
          <Text style={styles.small}>计划量</Text>
        </>
      )}
    />
    <View style={styles.details}>
      <Text style={styles.name}>{rowData.process_name}</Text>
      <Text style={styles.text}>计划日期：{rowData.jihuarq}</Text>
      <View style={[basestyle.horizontal, styles.counts]}>
        <Count color={done} title="完成量：" count={rowData.amount} />
        <Count color="#E9EDF2" title="差缺量：" count={rowData.chaque} />
      </View>
      {Number(rowData.chaque) > 0 && (
        <Text style={styles.text}>差缺预计完成时间：{rowData.plan_complete_day || '-'}</Text>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    ...basestyle.card,
    flexDirection: 'row',
    gap: 14,
    alignItems: 'center',
    marginBottom: 10,
    padding: 12,
  },
  first: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  planned: text.heading,
  small: text.note,
  details: { flex: 1, gap: 3 },
  name: text.heading,
  text: text.note,
  counts: { flexWrap: 'wrap' },
  count: { marginRight: 14 },
  dot: { width: 7, height: 7, marginRight: 5, borderRadius: 3.5 },
});
