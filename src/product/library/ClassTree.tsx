import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { ProductClass } from './modules';

interface ClassTreeProps {
  classes: ProductClass[];
  /** The id of the class that is marked. */
  chosen?: ProductClass['id'];
  onPress(id: ProductClass['id']): void;
}

/** Deeper classes are not shown. */
const deepest = 3;

const rowsOf = (classes?: ProductClass[] | null, level = 1): { one: ProductClass; level: number }[] =>
  level > deepest
    ? []
    : listOf(classes).flatMap((one) => [{ one, level }, ...rowsOf(one.children, level + 1)]);

/** The classes of the library below each other, always unfolded. */
export const ClassTree = ({ classes, chosen, onPress }: ClassTreeProps) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    style={styles.tree}
    contentContainerStyle={basestyle.bottomPadding0}
  >
    {rowsOf(classes).map(({ one, level }) => {
      const isChosen = String(one.id) === String(chosen);
      return (
        <Touch
          key={one.id}
          aria-selected={isChosen}
          onPress={() => onPress(one.id)}
          style={[styles.row, level === 1 && styles.first, isChosen && styles.chosen]}
        >
          <Text
            numberOfLines={2}
            style={[level === deepest ? text.note : text.value, isChosen && styles.chosenText]}
          >
            {one.classname}
          </Text>
          {level < deepest && Boolean(one.children?.length) && (
            <View style={styles.mark}>
              <IconFont name="sanjiaoxingxia" size={8} color={colours.faint} />
            </View>
          )}
        </Touch>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  tree: { flexGrow: 0, width: '30%', backgroundColor: colours.tint },
  row: {
    minHeight: 42,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderLeftWidth: 3,
    borderColor: 'transparent',
  },
  first: { minHeight: 48, backgroundColor: colours.white },
  chosen: { borderColor: colours.blue },
  chosenText: { color: colours.link },
  mark: { position: 'absolute', bottom: 1 },
});
