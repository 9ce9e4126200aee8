import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Tick } from '@/ui/marks/Tick';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { TrainRecord } from '../types';
import { OptionField } from '../OptionField';
import { completeColor, isComplete, mayEdit } from './train';

interface TrainEditBarProps {
  train: TrainRecord;
  groups?: string[];
  isPicked: boolean;
  /** The train is complete, or is not after all. */
  onPick(): void;
  /** An empty text takes the group away. */
  onGroup(group: string): void;
  onEdit(): void;
  onScan(unload: boolean): void;
}

/** What can be done with a train in the list. */
export function TrainEditBar(props: TrainEditBarProps) {
  const { train, groups, isPicked, onPick, onGroup, onEdit, onScan } = props;
  return (
    <View style={styles.bar}>
      {isComplete(train) ? (
        <Text style={[text.value, { color: completeColor }]}>完成</Text>
      ) : (
        <>
          <Touch role="checkbox" aria-checked={isPicked} onPress={onPick} style={styles.part}>
            <Tick isOn={isPicked} color="#ee6d2d" />
            <Text style={text.value}>完成</Text>
          </Touch>
          <View style={styles.part}>
            <Text style={text.label}>组别：</Text>
            <OptionField
              source={{ data: groups }}
              value={train.group_type}
              placeholder="选择"
              onSelect={onGroup}
              style={styles.group}
            />
            {isDataValid(train.group_type) && (
              <Touch aria-label="清除组别" onPress={() => onGroup('')} style={styles.clear}>
                <IconFont name="delete" size={Size(16)} color={colours.label} />
              </Touch>
            )}
          </View>
        </>
      )}
      <View style={styles.buttons}>
        {mayEdit(train) && <RowButton text="编辑" color={colours.label} onPress={onEdit} />}
        {Number(train.train_amount) > 0 && (
          <RowButton text="扫码卸车" color={colours.label} onPress={() => onScan(true)} />
        )}
        <RowButton text="装车" onPress={() => onScan(false)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On a narrow phone the buttons have a line of their own.
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  part: { ...basestyle.horizontal, gap: 4, minHeight: 40 },
  group: { width: 64 },
  clear: { alignItems: 'center', justifyContent: 'center', width: 32, height: 40 },
  buttons: { ...basestyle.horizontal, gap: 8, minHeight: 40, marginLeft: 'auto' },
});
