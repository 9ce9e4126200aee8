import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { BarButton } from '@/ui/NavBarButton';
import { Touch } from '@/ui/press/Touch';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import type { Pager } from '@/ui/tabs/tabBar';
import { text } from '@/ui/text';

/** Room for a title of three signs. */
const tabWidth = 3 * text.note.fontSize + 12;

interface BidRegionTabBarProps extends Pager {
  title: string;
  region: string;
  onRegionPress(): void;
  onBack(): void;
}

/** The top bar of the bids: where the goods are, a title, and the tabs behind it. */
export const BidRegionTabBar = ({ title, region, onRegionPress, onBack, ...pager }: BidRegionTabBarProps) => (
  <View style={[basestyle.navbarView, { backgroundColor: AppColor }]}>
    <BarButton iconName="return" onButtonPress={onBack} />
    <Touch onPress={onRegionPress} hitSlop={8} style={styles.region}>
      <Text numberOfLines={1} style={styles.regionText}>
        {region}
      </Text>
      <IconFont name="drop-down" size={Size(9)} color={colours.white} />
    </Touch>
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    <CusDefaultTabBar
      {...pager}
      containerWidth={tabWidth * pager.tabs.length}
      backgroundColor="transparent"
      activeTextColor={colours.white}
      inactiveTextColor="rgba(255,255,255,0.7)"
      textStyle={styles.tab}
      underlineStyle={styles.underline}
      style={[styles.tabs, { width: tabWidth * pager.tabs.length }]}
    />
  </View>
);

const styles = StyleSheet.create({
  region: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 26,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  regionText: { ...text.note, maxWidth: 62, color: colours.white },
  title: { flex: 1, color: colours.white, fontSize: Size(16), textAlign: 'center' },
  tabs: { height: 44, marginRight: 4, borderBottomWidth: 0 },
  tab: { fontSize: text.note.fontSize },
  underline: { width: 36, backgroundColor: colours.white },
});
