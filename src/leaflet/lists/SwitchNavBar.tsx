/*
 * Draws a navigation bar whose middle is a switch between the tabs of a pager. The pager owns the
 * active tab; a tap only asks it to change through goToPage, and the new tab comes back as
 * activeTab. The second segment carries a badge with the count, for which badgeSize picks the
 * size.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { BarButton } from '@/ui/NavBarButton';
import { Touch } from '@/ui/press/Touch';
import type { Pager } from '@/ui/tabs/tabBar';
import { text } from '@/ui/text';

interface SwitchNavBarProps extends Pager {
  /** How much is on the second page. */
  count?: number;
  onLeftButtonPress(): void;
  /**
   * Without a title the right button isn't drawn, even if a handler is given.
   */
  rightButtonTitle?: string;
  onRightButtonPress?(): void;
}

/** The bar of a screen with two pages, and the switch between them. */
export const SwitchNavBar = ({
  tabs,
  activeTab,
  goToPage,
  count = 0,
  onLeftButtonPress,
  rightButtonTitle,
  onRightButtonPress,
}: SwitchNavBarProps) => (
  <View style={[basestyle.navbarView, { backgroundColor: AppColor }]}>
    <View style={styles.left}>
      <BarButton
        iconName="return"
        buttonTitle="我的传单"
        buttonTitleStyle={basestyle.font12}
        onButtonPress={onLeftButtonPress}
      />
    </View>
    <View style={styles.switch}>
      {tabs.map((title, index) => {
        // The comparison is strict, so activeTab is turned into a number first.
        const isActive = index === Number(activeTab);
        // Only the second tab can have a badge, and a count of 0 shows none. The badge also widens
        // its segment, from 1 to 1.2 parts.
        const hasBadge = index === 1 && count > 0;
        // The border of the badge takes the background of its segment, white when active and
        // AppColor otherwise, so it looks like a gap around the badge. The active segment is
        // rounded on its outer side only: left for index 0, right for the other.
        return (
          <Touch
            key={title}
            role="tab"
            aria-selected={isActive}
            hitSlop={{ top: 7, bottom: 7 }}
            onPress={() => goToPage?.(index)}
            style={[
              styles.segment,
              hasBadge && styles.wide,
              isActive && [styles.active, index ? styles.last : styles.first],
            ]}
          >
            <Text numberOfLines={1} style={[text.note, { color: isActive ? AppColor : colours.white }]}>
              {title}
            </Text>
            {hasBadge && (
              <View
                style={[styles.badge, badgeSize(count), { borderColor: isActive ? colours.white : AppColor }]}
              >
                <Text style={styles.count}>{count > 99 ? '99+' : count}</Text>
              </View>
            )}
          </Touch>
        );
      })}
    </View>
    <View style={styles.right}>
      {rightButtonTitle && (
        <BarButton
          buttonTitle={rightButtonTitle}
          buttonTitleStyle={basestyle.font12}
          onButtonPress={onRightButtonPress}
        />
      )}
    </View>
  </View>
);

/**
 * A count of 7 gets a circle of 15, 42 one of 18, and 120, shown as 99+, a pill 24 wide and 18
 * high. The borderRadius of 9 is half of the larger height; raise them together.
 */
const badgeSize = (count: number) => {
  const height = count < 10 ? 15 : 18;
  return { width: count > 99 ? 24 : height, height };
};

/**
 * Half the height of the switch, which makes its ends half circles. The active segment uses it
 * too, so its corners follow the frame.
 */
const radius = 15;

const styles = StyleSheet.create({
  left: { minWidth: 60 },
  right: { minWidth: 60, alignItems: 'flex-end' },
  switch: {
    flex: 1,
    flexDirection: 'row',
    height: 2 * radius,
    borderWidth: 1,
    borderRadius: radius,
    borderColor: colours.white,
    overflow: 'hidden',
  },
  segment: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  wide: { flex: 1.2 },
  active: { backgroundColor: colours.white },
  first: { borderTopLeftRadius: radius, borderBottomLeftRadius: radius },
  last: { borderTopRightRadius: radius, borderBottomRightRadius: radius },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 2,
    borderWidth: 2,
    borderRadius: 9,
    backgroundColor: '#FFC95B',
  },
  count: { color: '#8A5500', fontSize: Size(9), lineHeight: Size(11) },
});
