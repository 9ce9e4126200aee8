import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { glyphOf, type GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import type { OrderH5Menu } from '../records';

interface LineMenuBarProps {
  menus: OrderH5Menu[];
  isAll: boolean;
  onAll(): void;
  onMenu(menu: OrderH5Menu): void;
}

/** What can be done with the picked lines of an order. */
export const LineMenuBar = ({ menus, isAll, onAll, onMenu }: LineMenuBarProps) => (
  <View style={[styles.bar, basestyle.bottomPadding0]}>
    <Item title="全选" glyph={isAll ? 'check-circle' : 'xuankuang'} onPress={onAll} isSelected={isAll} />
    {menus.map((menu) => (
      <Item
        key={menu.title}
        title={menu.title}
        glyph={glyphOf(menu.icon, 'dingdanguanli')}
        onPress={() => onMenu(menu)}
      />
    ))}
  </View>
);

interface ItemProps {
  title: string;
  glyph: GlyphName;
  isSelected?: boolean;
  onPress(): void;
}

const Item = ({ title, glyph, isSelected, onPress }: ItemProps) => (
  <Touch style={styles.item} onPress={onPress} aria-selected={isSelected}>
    <IconFont name={glyph} size={17} color="#58A0FF" />
    <Text numberOfLines={1} style={styles.text}>
      {title}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#E2E8F0',
    backgroundColor: '#fff',
  },
  item: {
    flex: 1,
    flexDirection: 'row',
    gap: 5,
    alignItems: 'center',
    justifyContent: 'center',
    height: 48,
    paddingHorizontal: 6,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderColor: '#E2E8F0',
  },
  text: { flexShrink: 1, color: '#58A0FF', fontSize: 14 },
});
