/*
 * Draws a grid of numbered cards, each with an icon, a label and buttons for its result. The
 * entries come from `data`, and the results that `content` holds are laid over them at every
 * render. A press builds the full list with one entry changed and hands it to `onPress`; nothing
 * is stored here, so the card changes only when the parent passes the new values back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { optionText } from '@/kit/options';
import { IconFont } from '@/ui/IconFont';
import { glyphOf } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { FieldRow } from './FieldRow';
import type { CheckEntry, FormItem } from './FormItem';

/**
 * These codes are also the positions of the buttons, counted from 1: the first button means 1,
 * normal, and the second 2, abnormal. Reordering the codes would break `mark` and the test for the
 * chosen button.
 */
const normal = 1;
const abnormal = 2;
const unchecked = 3;

interface Tones {
  strong: string;
  card: string;
  text: string;
}

const tones: Record<number, Tones> = {
  [normal]: { strong: '#2AC6B4', card: '#E9FAF6', text: '#1E8C7F' },
  [abnormal]: { strong: '#FF9B32', card: '#FFF5EA', text: '#C06A0E' },
  [unchecked]: { strong: '#A3B5C4', card: '#F1F4F8', text: '#5A6984' },
};

/** The entries with the results that `content` has for them. */
function checkedEntries(data: unknown, content: unknown, resultKey: string): CheckEntry[] {
  // Options that are missing or not an array give an empty grid.
  if (!Array.isArray(data)) return [];
  // Ids are compared as strings, so 5 and "5" match. Entries without an id are matched by
  // position, which needs the same order in `data` and `content`.
  const idOf = (entry: CheckEntry, index: number) => String(entry.id ?? index);
  // If an id occurs twice in `content`, the later entry wins.
  const results = new Map(listOf<CheckEntry>(content).map((entry, at) => [idOf(entry, at), entry]));
  return data.map((entry, index) => {
    const known = results.get(idOf(entry, index));
    // Without a result the entry stays as it is, including a `selected` of its own.
    if (!known) return entry;
    const result = known[resultKey];
    // Both 1 and "1" give normal, and -1 or "-1" abnormal. Anything else, such as undefined or "",
    // counts as unchecked.
    const selected = String(result) === '1' ? normal : String(result) === '-1' ? abnormal : unchecked;
    // Only the result is taken from `content`; text and other fields stay those of `data`.
    return { ...entry, [resultKey]: result, selected };
  });
}

/** Things to check, each marked as normal or not. */
export function GridView(item: Partial<FormItem>) {
  const { subTitle, disabled, itemValue: resultKey = 'checked', labelName: label = 'text' } = item;
  // The order carries the meaning, not the wording. The names also serve as React keys, so they
  // must differ.
  const labels = item.btns ?? ['正常', '不正常'];
  const entries = checkedEntries(item.data, item.content, resultKey);
  const mark = (entry: CheckEntry, selected: number) => {
    const marked = { ...entry, selected, [resultKey]: selected === abnormal ? '-1' : '1' };
    // Comparing by identity works because `entry` comes from this same array. A press on the
    // second button stores `selected` 2 and "-1", while the other entries pass through untouched.
    item.onPress?.(entries.map((other) => (other === entry ? marked : other)));
  };

  const renderEntry = (entry: CheckEntry, index: number) => {
    // Counts from 1, for the badge and as key of `gridIconMap`: the first card looks up "1".
    const position = index + 1;
    // Two fallbacks: a missing `selected` becomes 3, and a number without tones, such as 7, also
    // ends at the grey ones.
    const { strong, card, text } = tones[entry.selected ?? unchecked] ?? tones[unchecked]!;
    return (
      <View key={entry.id ?? index} style={[styles.card, { backgroundColor: card }]}>
        <View style={[styles.badge, { backgroundColor: strong }]}>
          <Text style={styles.badgeText}>{position}</Text>
        </View>
        <IconFont name={glyphOf(item.gridIconMap?.[position], 'bujianyiwu')} size={38} color={strong} />
        <Text style={[styles.label, { color: text }]}>{optionText(entry, { label })}</Text>
        <View style={styles.buttons}>
          {labels.map((name, at) => (
            <CheckButton
              key={name}
              text={name}
              isFirst={at === 0}
              chosen={entry.selected === at + 1}
              onPress={disabled ? undefined : () => mark(entry, at + 1)}
            />
          ))}
        </View>
      </View>
    );
  };

  return (
    <FieldRow item={item} below hint={subTitle && `    ${subTitle}`}>
      <View style={styles.cards}>{entries.map(renderEntry)}</View>
    </FieldRow>
  );
}

interface CheckButtonProps {
  text: string;
  isFirst: boolean;
  chosen: boolean;
  /** Without it only the chosen button shows, as a label. */
  onPress?(): void;
}

function CheckButton({ text, isFirst, chosen, onPress }: CheckButtonProps) {
  // In a locked grid the buttons not chosen vanish, so an unchecked entry shows none.
  if (!onPress && !chosen) return null;
  // The tone follows the position of the button, and grey marks one that is not chosen.
  const color = chosen ? tones[isFirst ? normal : abnormal]!.strong : '#CAD6E1';
  const face = (
    <>
      <IconFont name={isFirst ? 'check-circle1' : 'times-circle'} size={14} color={color} />
      <Text numberOfLines={1} style={[styles.buttonText, { color }]}>
        {text}
      </Text>
    </>
  );
  if (!onPress) return <View style={styles.result}>{face}</View>;
  return (
    <Touch
      onPress={onPress}
      role="radio"
      aria-checked={chosen}
      hitSlop={{ top: 4, bottom: 4 }}
      style={[styles.result, styles.button]}
    >
      {face}
    </Touch>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  card: {
    width: '46%',
    marginHorizontal: '2%',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    paddingTop: 14,
    borderRadius: 8,
  },
  badge: {
    position: 'absolute',
    top: 0,
    left: 0,
    minWidth: 22,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
  badgeText: { color: '#fff', fontSize: 11 },
  label: { flexGrow: 1, fontSize: Size(13), lineHeight: Size(19), textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 6, alignSelf: 'stretch' },
  result: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 3 },
  button: { flex: 1, height: 32, borderRadius: 4, backgroundColor: '#fff' },
  buttonText: { flexShrink: 1, fontSize: Size(12) },
});
