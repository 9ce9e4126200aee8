import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { text } from '@/ui/text';
import type { TrainRecord } from '../types';

interface PlanLineProps {
  train: TrainRecord;
  color?: string;
}

/** What a train is loaded for, and when that began. */
export const PlanLine = ({ train, color = colours.blue }: PlanLineProps) => (
  <View style={styles.line}>
    <IconFont name="huochezhuangche" size={Size(16)} color={color} />
    <Text style={[text.value, { flex: 1, color }]}>计划单号:{train.plan_number}</Text>
    <Text style={text.note}>{train.create_time}</Text>
  </View>
);

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
