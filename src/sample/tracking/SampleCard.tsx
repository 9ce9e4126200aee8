import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { OverdueMark, TrackingTag } from './marks';
import type { SampleRow } from './sample';

interface SampleCardProps {
  sample: SampleRow;
  onPress(): void;
}

export const SampleCard = ({ sample, onPress }: SampleCardProps) => (
  <Touch onPress={onPress} style={styles.card}>
    <View style={[basestyle.horizontal, styles.line]}>
      <TrackingTag state={sample.tracking_state} />
      <Text style={styles.number}>{sample.work_order_number}</Text>
      {sample.expire === '1' && <OverdueMark />}
    </View>
    <Fields
      columns={2}
      empty=""
      fields={[
        ['项目序号', sample.project_number],
        ['订单号', sample.order_number],
        ['客户名称', sample.customer_name],
      ]}
    />
    <View style={[basestyle.horizontal, styles.line]}>
      <IconFont name="calendar" size={Size(14)} color={colours.faint} />
      <Text style={text.note}>最后一次更新时间：{sample.update_date}</Text>
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 10, marginBottom: 10, padding: 12 },
  line: { gap: 6 },
  number: { ...text.heading, flex: 1 },
});
