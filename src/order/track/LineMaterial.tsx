import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { OrderLine } from '../records';
import { MaterialTag } from '../views/MaterialTag';

interface LineMaterialProps {
  line: OrderLine;
  /** Stands beside the tag. */
  text?: string;
  onPress(): void;
}

/** Whether the materials of a line are there, with the way to the details. It matters until production starts. */
export function LineMaterial({ line, text, onPress }: LineMaterialProps) {
  const { oeb_lot, material_condition: condition } = line;
  if (oeb_lot || !isDataValid(condition) || String(condition) === '2') return null;
  return (
    <View style={basestyle.horizontal}>
      <Touch style={[basestyle.horizontal, styles.link]} hitSlop={12} onPress={onPress}>
        <MaterialTag satisfied={String(condition) === '1'} />
        {Boolean(text) && <Text style={styles.text}>{text}</Text>}
        <IconFont name="return-01" size={11} color={colours.faint} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  link: { gap: 6 },
  text: text.note,
});
