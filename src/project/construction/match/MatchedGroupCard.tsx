import { StyleSheet, Text, View } from 'react-native';
import type { Choice } from '@/kit/Choice';
import { basestyle } from '@/ui/basestyle';
import { CheckAll } from '@/ui/ChoiceBar';
import { colours } from '@/ui/colours';
import { Tick } from '@/ui/marks/Tick';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { ProcessTicks } from '../codes/ProcessTicks';
import type { MatchedGroup } from './ScanMoreResult';

interface MatchedGroupCardProps {
  group: MatchedGroup;
  codes: Choice<string>;
  ticked: number;
  onTick(ticked: number): void;
  /** Missing where nothing can be entered. */
  onSubmit?(): void;
}

/** Doors that are equally far. The user picks those at which he went on, and ticks what was done. */
export const MatchedGroupCard = ({ group, codes, ticked, onTick, onSubmit }: MatchedGroupCardProps) => {
  const { barcodes, process } = group;
  const isReady = ticked > 0 && barcodes.some(codes.has);
  return (
    <View style={styles.card}>
      <View style={basestyle.row}>
        <View style={styles.codes}>
          {barcodes.map((code) => (
            <Touch
              key={code}
              role="checkbox"
              aria-checked={codes.has(code)}
              disabled={!onSubmit}
              onPress={() => codes.toggle(code)}
              style={styles.code}
            >
              {onSubmit && <Tick isOn={codes.has(code)} size={16} />}
              <Text style={[text.value, styles.text, codes.has(code) && styles.picked]}>{code}</Text>
            </Touch>
          ))}
        </View>
        <View style={styles.steps}>
          <ProcessTicks process={process} ticked={ticked} onTick={onSubmit && onTick} />
        </View>
      </View>
      {onSubmit && (
        <View style={[basestyle.item_space_between_row, styles.foot]}>
          <CheckAll choice={codes} rows={barcodes} />
          <RowButton filled text="提交" disabled={!isReady} onPress={onSubmit} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, overflow: 'hidden' },
  // A barcode of 18 digits has room on a narrow phone.
  codes: { flex: 4, borderRightWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  code: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 44, paddingHorizontal: 7 },
  text: { flex: 1, minWidth: 0 },
  picked: { color: colours.link },
  steps: { flex: 3 },
  // The box of "全选", larger than the others, stands in line with them.
  foot: {
    paddingLeft: 6,
    paddingRight: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
});
