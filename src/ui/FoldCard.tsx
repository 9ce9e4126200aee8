import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from './basestyle';
import { colours } from './colours';
import { IconFont } from './IconFont';
import { useRowState } from './list/rowState';
import { Touch } from './press/Touch';
import { text } from './text';

interface FoldToggleProps {
  isOpen: boolean;
  onPress(): void;
  /** What opens and folds it, if not "更多" and "收起". */
  more?: string;
  less?: string;
  style?: StyleProp<ViewStyle>;
}

/** "更多" below what shows only a part of itself. */
export const FoldToggle = ({ isOpen, onPress, more = '更多', less = '收起', style }: FoldToggleProps) => (
  <Touch aria-expanded={isOpen} onPress={onPress} style={[styles.toggle, style]}>
    <Text style={[text.value, styles.link]}>{isOpen ? less : more}</Text>
    <IconFont name={isOpen ? 'paixushang' : 'paixuxia'} size={Size(12)} color={colours.blue} />
  </Touch>
);

interface FoldCardProps extends Pick<FoldToggleProps, 'more' | 'less'> {
  /** Draws what the card shows while it is folded, and while it is open. */
  children(isOpen: boolean): ReactNode;
  /** Stand beside "更多". */
  buttons?: ReactNode;
  startsOpen?: boolean;
  /** A tap anywhere on the card does the same as one on "更多". */
  foldsByTap?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A row of a list that can show more of itself. It stays open when it is scrolled away, until the list begins anew. */
export function FoldCard({
  children,
  buttons,
  more,
  less,
  startsOpen = false,
  foldsByTap,
  style,
}: FoldCardProps) {
  const [isOpen, setOpen] = useRowState('fold', startsOpen);
  const fold = () => setOpen(!isOpen);
  const content = (
    <>
      {children(isOpen)}
      <View style={styles.foot}>
        {buttons}
        <FoldToggle {...{ isOpen, more, less }} onPress={fold} style={!buttons && styles.alone} />
      </View>
    </>
  );
  if (!foldsByTap) return <View style={[styles.card, style]}>{content}</View>;
  return (
    <Touch holdsButtons onPress={fold} style={[styles.card, style]}>
      {content}
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, paddingTop: 12, paddingHorizontal: 12 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  toggle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, minHeight: 40 },
  alone: { flex: 1 },
  link: { color: colours.blue },
});
