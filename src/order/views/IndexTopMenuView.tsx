import { PixelRatio, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { NavBar } from '@/ui/NavBar';
import { Picture } from '@/ui/pictures/Picture';
import type { PictureName } from '@/ui/pictures/pictures';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Role } from '../records';
import { RoleBackdrop, roleLooks } from './roleLooks';

export type MenuCode = 'collect' | 'self' | 'step' | 'kefu' | 'orderReport' | 'jiecunCount';

interface IndexTopMenuViewProps {
  roleType?: Role;
  hasFilter: boolean;
  onBack(): void;
  onRightButtonPress?(): void;
  onMenuClick(code: MenuCode): void;
}

const staffItems: [code: MenuCode, label: string, glyph: GlyphName][] = [
  ['collect', '收藏下单', 'favorite'],
  ['self', '自助下单', 'zizhuxiadan1'],
  ['step', '分步下单', 'fenbuxiadan'],
  ['kefu', '客服下单', 'kefuxiadan'],
  ['orderReport', '订单汇总', 'huidan'],
];

const dealerItems: [code: MenuCode, label: string, picture: PictureName][] = [
  ['collect', '收藏订单', 'order_menu_collect'],
  ['self', '自助下单', 'order_menu_self'],
  ['step', '分步下单', 'order_menu_step'],
  ['kefu', '客服下单', 'order_menu_kefu'],
];

const pictureSize = PixelRatio.get() < 3 ? 0.9 * 50 : 50;

/** The bar of the order home with the ways to a new order below it. */
export function IndexTopMenuView({
  roleType = 'in',
  hasFilter,
  onBack,
  onRightButtonPress,
  onMenuClick,
}: IndexTopMenuViewProps) {
  const isStaff = roleType === 'in';
  const bar = (
    <NavBar
      title="订单列表"
      leftIconName="return"
      onLeftButtonPress={onBack}
      backgroundColor={roleLooks[roleType].barColor()}
      rightButtonTitle={hasFilter ? '已筛选' : '筛选'}
      renderRightIcon={isStaff ? undefined : () => <Picture name="order_icon_filter" size={18} />}
      onRightButtonPress={onRightButtonPress}
    />
  );
  if (isStaff) {
    return (
      <>
        {bar}
        <View style={[styles.items, styles.white]}>
          {staffItems.map(([code, label, glyph]) => (
            <Touch key={code} style={styles.item} onPress={() => onMenuClick(code)}>
              <IconFont name={glyph} size={24} color={colours.blue} />
              <Text style={[styles.label, styles.blue]}>{label}</Text>
            </Touch>
          ))}
        </View>
      </>
    );
  }
  return (
    <>
      <RoleBackdrop roleType={roleType} />
      {bar}
      <View style={styles.items}>
        {dealerItems.map(([code, label, picture]) => (
          <Touch key={code} style={styles.item} onPress={() => onMenuClick(code)}>
            <Picture name={picture} size={pictureSize} />
            <Text style={styles.label}>{label}</Text>
          </Touch>
        ))}
      </View>
      <Touch aria-label="入库结存" style={styles.banner} onPress={() => onMenuClick('jiecunCount')}>
        <Picture name="order_jiecun_bg" size={screenWidth - 30} />
      </Touch>
    </>
  );
}

const styles = StyleSheet.create({
  items: { flexDirection: 'row', paddingHorizontal: 4 },
  white: { marginBottom: 8, backgroundColor: colours.white },
  item: { flex: 1, gap: 4, alignItems: 'center', paddingVertical: 10 },
  label: { ...text.note, color: colours.white },
  blue: { color: colours.blue },
  banner: { alignSelf: 'center', marginBottom: 10 },
});
