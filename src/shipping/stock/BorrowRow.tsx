import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { Tick } from '@/ui/marks/Tick';
import { NumberStepper } from '@/ui/NumberStepper';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { PlanLine } from '../records';

/** Stock that other orders have. */
export interface BorrowLine extends PlanLine {
  /** How much of it the user wants. */
  borrowAmount?: number | string | null;
  /** The quantity began here, and not at the server. */
  initAmount?: boolean;
}

interface BorrowRowProps {
  line: BorrowLine;
  isPicked: boolean;
  onPress(): void;
  onAmount(borrowAmount: number): void;
}

export const BorrowRow = ({ line, isPicked, onPress, onAmount }: BorrowRowProps) => (
  <Touch role="checkbox" aria-checked={isPicked} holdsButtons onPress={onPress} style={styles.card}>
    <View style={styles.top}>
      <Tick isOn={isPicked} />
      <Text style={styles.number}>
        {line.orderNo} <Text style={styles.group}>{line.field}</Text>
      </Text>
      {/* A tap on a minus that is switched off is not meant for the row. */}
      <View onStartShouldSetResponder={() => true}>
        <NumberStepper cishu={line.borrowAmount} minValue={1} changedText={onAmount} />
      </View>
    </View>
    <Fields
      columns={2}
      empty=""
      fields={[
        ['基地', line.proBaseName],
        ['工单号', line.oebLot],
        ['业务员', line.salesMan],
        ['订货部门', line.deptName],
      ]}
    />
  </Touch>
);

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { ...text.heading, flex: 1 },
  group: { ...text.value, color: colours.warning },
});
