import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface MoneyCardProps {
  state?: string | null;
  stateStyle?: StyleProp<TextStyle>;
  title?: string | null;
  /** Without it the card shows none. */
  price?: number | string | null;
  buttons?: ReactNode[];
  /** What it opens shows the whole title. */
  onPress?(): void;
  children?: ReactNode;
}

/** A record of a project's money in a list. */
export const MoneyCard = ({
  state,
  stateStyle,
  title,
  price,
  buttons = [],
  onPress,
  children,
}: MoneyCardProps) => {
  const content = (
    <>
      <View style={styles.head}>
        <Text style={[basestyle.dynamicText, stateStyle]}>{state}</Text>
        <Text numberOfLines={onPress && 1} style={styles.title}>
          {title}
        </Text>
        {price !== undefined && <Text style={text.price}>￥{price}</Text>}
      </View>
      {children}
      {buttons.length > 0 && <View style={styles.buttons}>{buttons}</View>}
    </>
  );
  return onPress ? (
    <Touch holdsButtons style={styles.card} onPress={onPress}>
      {content}
    </Touch>
  ) : (
    <View style={styles.card}>{content}</View>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...text.heading, flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 10 },
});
