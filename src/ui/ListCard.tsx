import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { basestyle } from './basestyle';
import { Fields, type FieldList } from './Fields';
import { Touch, type TouchProps } from './press/Touch';
import { text } from './text';

interface ListCardProps extends Omit<TouchProps, 'style'> {
  /** Stands before the title: a state, a tick. */
  mark?: ReactNode;
  title: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  /** Where a long title is cut. */
  titleLines?: number;
  /** Stands behind it: a number, a button. */
  aside?: ReactNode;
  fields?: FieldList;
  /** Stands for a value that is missing. */
  empty?: string;
  /** The user may copy the title and the values. */
  selectable?: boolean;
  /** Stand at the end, side by side. */
  buttons?: ReactNode;
}

/**
 * A record in its list. All of it is pressed, but for the buttons on it: with one outside of `buttons` it says
 * `holdsButtons`.
 */
export const ListCard = ({
  mark,
  title,
  titleStyle,
  titleLines,
  aside,
  fields,
  empty,
  selectable,
  buttons,
  children,
  ...touch
}: ListCardProps) => {
  const content = (
    <>
      <View style={styles.head}>
        {mark}
        <Text selectable={selectable} numberOfLines={titleLines} style={[styles.title, titleStyle]}>
          {title}
        </Text>
        {aside}
      </View>
      {fields && <Fields columns={2} empty={empty} selectable={selectable} fields={fields} />}
      {children}
      {buttons && <View style={styles.buttons}>{buttons}</View>}
    </>
  );
  // One that is switched off would have a screen reader say so of its buttons.
  if (!touch.onPress) return <View style={styles.card}>{content}</View>;
  return (
    <Touch holdsButtons={Boolean(buttons)} {...touch} style={styles.card}>
      {content}
    </Touch>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  head: { ...basestyle.horizontal, gap: 8 },
  // A long number breaks, too, and leaves what stands aside in sight.
  title: { ...text.heading, flex: 1, minWidth: 0 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
  },
});
