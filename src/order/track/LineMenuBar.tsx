import { StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { IconFont } from '@/ui/IconFont';
import { glyphOf, type GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { OrderH5Menu } from '../records';

interface LineMenuBarProps {
  menus: OrderH5Menu[];
  isAll: boolean;
  onAll(): void;
  onMenu(menu: OrderH5Menu): void;
}

/** What can be done with the picked lines of an order. */
export const LineMenuBar = ({ menus, isAll, onAll, onMenu }: LineMenuBarProps) => (
  <FootBar flush style={styles.bar}>
    <Item title="全选" glyph={isAll ? 'check-circle' : 'xuankuang'} onPress={onAll} isSelected={isAll} />
    {menus.map((menu) => (
      <Item
        key={menu.title}
        title={menu.title}
        glyph={glyphOf(menu.icon, 'dingdanguanli')}
        onPress={() => onMenu(menu)}
      />
    ))}
  </FootBar>
);

interface ItemProps {
  title: string;
  glyph: GlyphName;
  isSelected?: boolean;
  onPress(): void;
}

const Item = ({ title, glyph, isSelected, onPress }: ItemProps) => (
  <Touch style={styles.item} onPress={onPress} aria-selected={isSelected}>
    <IconFont name={glyph} size={17} color={colours.blue} />
    <Text numberOfLines={1} style={styles.text}>
      {title}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  bar: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  item: {
    flex: 1,
    flexDirection: 'row',
    gap: 5,
    alignItems: 'center',
    justifyContent: 'center',
    height: 48,
    paddingHorizontal: 6,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  text: { ...text.body, flexShrink: 1, color: colours.link },
});
