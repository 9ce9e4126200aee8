import WheelPicker from '@quidone/react-native-wheel-picker/src/base';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '../../colours';
import { renderWheelList } from './wheelList';

const wheelRow = 40;

interface WheelProps {
  /** Keep this list between two drawings: a new one draws every row anew. */
  rows: { value: number; label: string }[];
  value: number;
  /** Told of every row that passes the middle, also while the wheel is still turning. */
  onTurn(value: number): void;
  /** Told once the wheel rests on another row. */
  onRest(value: number): void;
  textSize?: number;
}

/** A wheel that comes to rest on one of its rows. */
export const Wheel = ({ rows, value, onTurn, onRest, textSize = 18 }: WheelProps) => (
  <WheelPicker
    data={rows}
    value={value}
    itemHeight={wheelRow}
    visibleItemCount={7}
    enableScrollByTapOnItem
    renderList={renderWheelList}
    renderOverlay={null}
    onValueChanging={({ item }) => onTurn(item.value)}
    onValueChanged={({ item }) => onRest(item.value)}
    itemTextStyle={{ fontSize: Size(textSize), color: colours.ink }}
    style={styles.wheel}
  />
);

/** Wheels side by side, with a band behind the rows in their middle. */
export const Wheels = ({ children }: { children: ReactNode }) => (
  <View style={styles.wheels}>
    <View style={styles.band} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  wheel: { flex: 1 },
  wheels: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, overflow: 'hidden' },
  band: {
    position: 'absolute',
    left: 8,
    right: 8,
    top: '50%',
    height: wheelRow,
    marginTop: -wheelRow / 2,
    borderRadius: 8,
    backgroundColor: colours.tint,
  },
});
