import { Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { ListCard } from '@/ui/ListCard';
import { text } from '@/ui/text';
import { OverdueMark, TrackingTag } from './marks';
import type { SampleRow } from './sample';

interface SampleCardProps {
  sample: SampleRow;
  onPress(): void;
}

export const SampleCard = ({ sample, onPress }: SampleCardProps) => (
  <ListCard
    onPress={onPress}
    mark={<TrackingTag state={sample.tracking_state} />}
    title={sample.work_order_number}
    aside={sample.expire === '1' && <OverdueMark />}
    empty=""
    fields={[
      ['项目序号', sample.project_number],
      ['订单号', sample.order_number],
      ['客户名称', sample.customer_name],
    ]}
  >
    <View style={[basestyle.horizontal, { gap: 6 }]}>
      <IconFont name="calendar" size={Size(14)} color={colours.faint} />
      <Text style={text.note}>最后一次更新时间：{sample.update_date}</Text>
    </View>
  </ListCard>
);
