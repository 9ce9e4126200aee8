import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { TrainPlateGroup } from '../types';

interface PlateRunProps {
  run: TrainPlateGroup;
  /** Stands above the first vehicle of a day. */
  day?: string;
  /** Adds a train to it. */
  onAdd(): void;
  children?: ReactNode;
}

/** A vehicle on one day, with its trains below it. */
export const PlateRun = ({ run, day, onAdd, children }: PlateRunProps) => (
  <>
    {day && <Text style={styles.day}>{day}</Text>}
    <View style={styles.run}>
      <View style={basestyle.horizontal}>
        <Text style={[text.heading, styles.plate]}>
          {run.plate_number}
          <Text style={styles.note}>
            {`\u2003车次:${run.shift_schedule ?? ''}\u2003数量:${run.plate_amount ?? ''}`}
          </Text>
        </Text>
        <Touch aria-label="添加车次" onPress={onAdd} style={styles.add}>
          <IconFont name="icontianjia01" size={Size(20)} color={colours.blue} />
        </Touch>
      </View>
      {children}
    </View>
  </>
);

const styles = StyleSheet.create({
  day: { ...text.label, paddingHorizontal: 12, paddingBottom: 8 },
  run: { ...basestyle.card, marginBottom: 10, paddingHorizontal: 12 },
  plate: { flex: 1 },
  note: { ...text.label, fontWeight: 'normal' },
  add: { alignItems: 'flex-end', justifyContent: 'center', width: 44, height: 44 },
});
