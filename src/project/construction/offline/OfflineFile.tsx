import { StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { PickMark } from '@/ui/marks/PickMark';
import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface PickProps {
  isPicked: boolean;
  /** Missing where nothing can be picked. */
  onPick?(): void;
}

interface OfflineFileProps extends PickProps {
  /** When it was saved, which is its name. */
  name: string;
  count: number;
  isOpen: boolean;
  onPress(): void;
}

/** Codes that were saved together. */
export const OfflineFile = ({ name, count, isPicked, onPick, isOpen, onPress }: OfflineFileProps) => (
  <Touch holdsButtons={Boolean(onPick)} aria-expanded={isOpen} onPress={onPress} style={styles.row}>
    {onPick && <PickMark name={name} isPicked={isPicked} onPress={onPick} />}
    <Text style={[text.body, styles.text]}>{name}</Text>
    <Text style={text.label}>{count}</Text>
    <IconFont name={isOpen ? 'paixushang' : 'paixuxia'} size={14} color={colours.faint} />
  </Touch>
);

export const SavedCode = ({ code, isPicked, onPick }: PickProps & { code: string }) => (
  <Touch
    role="checkbox"
    aria-checked={isPicked}
    disabled={!onPick}
    onPress={onPick}
    style={[styles.row, styles.code]}
  >
    {onPick && <Tick isOn={isPicked} size={16} />}
    <Text style={[text.value, styles.text]}>{code}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    marginBottom: 1,
    paddingHorizontal: 12,
    backgroundColor: colours.white,
  },
  code: { minHeight: 44, paddingLeft: 30, backgroundColor: colours.lightBlue },
  text: { flex: 1, minWidth: 0 },
});
