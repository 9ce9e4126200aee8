import { StyleSheet, View } from 'react-native';
import { navheight } from '@/base/constStr';
import type { Loadable } from '@/kit/Content';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { drawLoadable } from '@/ui/drawLoadable';
import { BelowBar } from '@/ui/pickers/BelowBar';
import { Chip } from '@/ui/pickers/Chip';
import { FootButton } from '@/ui/press/FootButton';

export const barHeight = 44;

interface TruckPanelProps {
  visible: boolean;
  /** What the options are taken from, for the time until it is there. */
  source: Loadable;
  options: string[];
  /** Counts only after "确认". */
  ticked: string[];
  onTick(ticked: string[]): void;
  onClose(): void;
  /** Gets what the table is narrowed to from now on. */
  onConfirm(chosen: string[]): void;
}

/** Several lengths or heights of trucks to choose from, over the table. */
export const TruckPanel = ({
  visible,
  source,
  options,
  ticked,
  onTick,
  onClose,
  onConfirm,
}: TruckPanelProps) => {
  const toggle = (option: string) =>
    onTick(ticked.includes(option) ? ticked.filter((other) => other !== option) : [...ticked, option]);
  return (
    <BelowBar visible={visible} onClose={onClose} onTapBeside={onClose} dim={0.4} style={styles.layer}>
      <View style={styles.panel}>
        {drawLoadable(source, () => (
          <View style={styles.options}>
            {options.map((option) => (
              <View key={option} style={styles.cell}>
                <Chip
                  isTick
                  text={option}
                  chosen={ticked.includes(option)}
                  onPress={() => toggle(option)}
                  style={styles.chip}
                />
              </View>
            ))}
          </View>
        ))}
        <View style={styles.buttons}>
          <FootButton
            text="重置"
            onPress={() => {
              onTick([]);
              onConfirm([]);
            }}
          />
          <FootButton filled text="确认" onPress={() => onConfirm(ticked)} />
        </View>
      </View>
    </BelowBar>
  );
};

const styles = StyleSheet.create({
  layer: { top: navheight + barHeight },
  panel: { padding: 10, gap: 14, backgroundColor: colours.white },
  options: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '25%', padding: 4 },
  chip: { alignItems: 'center', paddingHorizontal: 4 },
  buttons: { ...basestyle.row, gap: 10 },
});
