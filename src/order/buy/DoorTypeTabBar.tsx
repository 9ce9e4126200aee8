import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { BarButton } from '@/ui/NavBarButton';
import { Touch } from '@/ui/press/Touch';
import { CusScrollableTabBar } from '@/ui/tabs/CusScrollableTabBar';
import type { Pager } from '@/ui/tabs/tabBar';
import { text } from '@/ui/text';

interface DoorTypeTabBarProps extends Pager {
  /** The base of the door type in sight. */
  selBase: string;
  onLeftButtonPress(): void;
  /** The box of the base was tapped. */
  onClickCallback(): void;
}

/** The top bar of a screen with a page for each door type. */
export const DoorTypeTabBar = ({
  selBase,
  onLeftButtonPress,
  onClickCallback,
  ...pager
}: DoorTypeTabBarProps) => (
  <View style={[basestyle.navbarView, { backgroundColor: AppColor }]}>
    <BarButton iconName="return" iconSize={Size(20)} onButtonPress={onLeftButtonPress} />
    <Touch style={styles.base} hitSlop={5} onPress={onClickCallback} aria-label={`基地 ${selBase}`}>
      <Text numberOfLines={1} style={styles.baseText}>
        {selBase}
      </Text>
      <IconFont name="drop-down" size={Size(10)} color={colours.white} />
    </Touch>
    <CusScrollableTabBar
      {...pager}
      containerWidth={screenWidth - baseWidth - 52}
      backgroundColor="transparent"
      activeTextColor={colours.white}
      inactiveTextColor="rgba(255,255,255,0.8)"
      underlineStyle={styles.underline}
      style={styles.tabs}
    />
  </View>
);

const baseWidth = 0.24 * screenWidth;

const styles = StyleSheet.create({
  base: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: baseWidth,
    height: 30,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  baseText: { ...text.note, flexShrink: 1, color: colours.white },
  tabs: { flex: 1, marginLeft: 6, borderBottomWidth: 0 },
  underline: { backgroundColor: colours.white },
});
