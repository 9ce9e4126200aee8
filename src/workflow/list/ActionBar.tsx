import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import type { RowAction } from './rowActions';

/** The actions of a card, each with its icon. More than two share the width. */
export const ActionBar = ({ actions }: { actions: RowAction[] }) =>
  actions.length > 0 && (
    <View style={styles.bar}>
      {actions.map(({ title, icon, iconSize = 13, color = '#58A0FF', onPress }) => (
        <Touch key={title} onPress={onPress} style={[styles.button, actions.length > 2 && styles.shared]}>
          <IconFont name={icon} size={Size(iconSize)} color={color} />
          <Text style={[styles.text, { color }]}>{title}</Text>
        </Touch>
      ))}
    </View>
  );

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#E4E9F1',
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
  text: { fontSize: Size(13) },
});
