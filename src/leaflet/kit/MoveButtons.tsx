import { StyleSheet, Text, View } from 'react-native';
import { moved, type Move } from '@/kit/moved';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface MoveButtonsProps<Entry> {
  list: Entry[];
  /** The place of the entry that moves. Outside the list nothing can. */
  index: number;
  onMoved(list: Entry[]): void;
}

const buttons: { move: Move; title: string; icon: GlyphName }[] = [
  { move: 'first', title: '移到最前', icon: 'top' },
  { move: 'up', title: '上移', icon: 'up' },
  { move: 'down', title: '下移', icon: 'down1' },
  { move: 'last', title: '移到最后', icon: 'bottom' },
];

/** Moves the page that is shown among the others. */
export const MoveButtons = <Entry,>({ list, index, onMoved }: MoveButtonsProps<Entry>) => (
  <View style={styles.row}>
    {buttons.map(({ move, title, icon }) => {
      const result = moved(list, index, move);
      const color = result === list ? '#C9D1DD' : colours.label;
      return (
        <Touch
          key={move}
          disabled={result === list}
          onPress={() => onMoved(result)}
          style={[styles.button, (move === 'first' || move === 'last') && styles.wide]}
        >
          <IconFont name={icon} size={14} color={color} />
          <Text style={[styles.title, { color }]}>{title}</Text>
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 10 },
  button: {
    flex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 44,
  },
  wide: { flex: 3 },
  title: text.note,
});
