import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { NoScaleText } from '@/ui/list/NoScaleText';
import { text } from '@/ui/text';
import { barsOf, stageColours, track, type BarSize, type LineQuantities } from './quantities';

interface BarProps {
  size: BarSize;
  hasNumber: boolean;
  color: string;
  quantity: unknown;
  children?: ReactNode;
}

const Bar = ({ size, hasNumber, color, quantity, children }: BarProps) =>
  size === 0 ? null : (
    <View
      style={[
        styles.bar,
        { backgroundColor: color },
        size === 'fill' && styles.fill,
        typeof size === 'number' && { width: size },
      ]}
    >
      {children}
      {hasNumber && <NoScaleText style={styles.number}>{wholeNumber(quantity)}</NoScaleText>}
    </View>
  );

interface OrderProgressProps {
  /** Whose state tells whether anything can have been started: the order, or the line itself. */
  orderData: { state_code?: unknown };
  rowData: LineQuantities;
}

/** In these states nothing is in production yet. */
const early = ['1', '2', '9', '10'];

/** How much of a line is started, finished and loaded. */
export function OrderProgress({ orderData, rowData }: OrderProgressProps) {
  const amount = (
    <NoScaleText style={[styles.number, styles.amount]}>{wholeNumber(rowData.amount)}</NoScaleText>
  );
  if (early.includes(String(orderData.state_code))) {
    return (
      <View style={[styles.track, styles.early]}>
        <NoScaleText style={[styles.number, styles.amount, styles.none]}>0</NoScaleText>
        {amount}
      </View>
    );
  }
  const { started, finished, loaded, isOpen } = barsOf(rowData);
  return (
    <View style={[styles.track, isOpen && styles.open]}>
      <Bar {...started} color={stageColours.started} quantity={rowData.jhlotnum}>
        <Bar {...finished} color={stageColours.finished} quantity={rowData.instorenum}>
          <Bar {...loaded} color={stageColours.loaded} quantity={rowData.outstorenum} />
        </Bar>
      </Bar>
      {isOpen && amount}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', alignItems: 'center', width: track, height: 20, overflow: 'hidden' },
  open: { borderWidth: StyleSheet.hairlineWidth, borderColor: colours.faint },
  early: { borderWidth: StyleSheet.hairlineWidth, borderColor: '#666666' },
  bar: { flexDirection: 'row', alignItems: 'center', height: 20, overflow: 'hidden' },
  fill: { flex: 1 },
  number: { ...text.tag, marginLeft: 'auto', paddingHorizontal: 4 },
  amount: { color: colours.label },
  none: { marginLeft: 0 },
});
