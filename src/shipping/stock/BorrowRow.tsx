import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { ListCard } from '@/ui/ListCard';
import { Tick } from '@/ui/marks/Tick';
import { NumberStepper } from '@/ui/NumberStepper';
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
  <ListCard
    holdsButtons
    role="checkbox"
    aria-checked={isPicked}
    onPress={onPress}
    mark={<Tick isOn={isPicked} />}
    title={
      <>
        {line.orderNo} <Text style={styles.group}>{line.field}</Text>
      </>
    }
    aside={
      // A tap on a minus that is switched off is not meant for the row.
      <View onStartShouldSetResponder={() => true}>
        <NumberStepper cishu={line.borrowAmount} minValue={1} changedText={onAmount} />
      </View>
    }
    empty=""
    fields={[
      ['基地', line.proBaseName],
      ['工单号', line.oebLot],
      ['业务员', line.salesMan],
      ['订货部门', line.deptName],
    ]}
  />
);

const styles = StyleSheet.create({ group: { ...text.value, color: colours.warning } });
