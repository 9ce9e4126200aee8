import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { TrainRecord } from '../types';
import { PlanLine } from './PlanLine';
import { completeColor, isComplete } from './train';

interface TrainBlockProps {
  train: TrainRecord;
  onPress(): void;
  /** What can be done with it. */
  children?: ReactNode;
}

/** A train below its vehicle. */
export function TrainBlock({ train, onPress, children }: TrainBlockProps) {
  const { send_mode, dept_name, customer_name, group_type, train_amount } = train;
  const color = isComplete(train) ? completeColor : colours.blue;
  return (
    <Touch holdsButtons onPress={onPress} style={styles.block}>
      <PlanLine train={train} color={color} />
      <View style={styles.line}>
        <Text style={[text.value, styles.first]}>
          {`${send_mode ?? ''}\u00a0${dept_name ?? ''}${isDataValid(customer_name) ? `-${customer_name}` : ''}`}
        </Text>
        {isComplete(train) && <Text style={text.label}>组别：{group_type}</Text>}
        <Text style={text.label}>
          数量：<Text style={{ color }}>{train_amount}</Text>
        </Text>
      </View>
      {children}
    </Touch>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6, paddingVertical: 10, borderTopWidth: 1, borderColor: colours.rule },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  first: { flex: 1 },
});
