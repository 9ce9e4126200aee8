import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours, linkColor } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { RowAction } from './rowActions';

/** The actions of a card, each with its icon. More than two share the width. */
export const ActionBar = ({ actions }: { actions: RowAction[] }) =>
  actions.length > 0 && (
    <View style={styles.bar}>
      {actions.map(({ title, icon, iconSize = 13, color = linkColor(), onPress }) => (
        <Touch key={title} onPress={onPress} style={[styles.button, actions.length > 2 && styles.shared]}>
          <IconFont name={icon} size={Size(iconSize)} color={color} />
          <Text style={[text.value, { color }]}>{title}</Text>
        </Touch>
      ))}
    </View>
  );

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: 90,
    height: 40,
  },
  shared: { flex: 1, width: undefined },
});
