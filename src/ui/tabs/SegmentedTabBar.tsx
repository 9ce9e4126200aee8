/*
 * Draws tabs as segments of one bordered control, with the active one in inverted colours. It
 * keeps no state: a tap hands the index and the tab itself to `goToPage`, and the highlight moves
 * only when the owner passes a new `activeTab`. Without `goToPage` the segments are disabled and
 * merely show the choice.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppColor } from '@/base/theme';
import { optionText, type Option } from '@/kit/options';
import { colours } from '../colours';
import { NoScaleText } from '../list/NoScaleText';
import { Touch } from '../press/Touch';
import { text } from '../text';
import type { Pager } from './tabBar';

interface SegmentedTabBarProps<Tab extends Option> extends Pager<Tab> {
  /** Where a tab that is a record holds its title. */
  label?: string;
  /**
   * Goes on the outer band after its own styles, so it can replace the theme colour and the
   * padding there, but does not reach the segments.
   */
  style?: StyleProp<ViewStyle>;
}

/** A tab bar of joined buttons on a band in the theme colour. */
export const SegmentedTabBar = <Tab extends Option>({
  tabs,
  activeTab,
  goToPage,
  label = '',
  style,
}: SegmentedTabBarProps<Tab>) => (
  <View style={[styles.band, { backgroundColor: AppColor }, style]}>
    <View style={styles.control}>
      {tabs.map((tab, index) => {
        // `activeTab` may be text, so '1' has to become 1 before the strict comparison with the
        // index.
        const isActive = index === Number(activeTab);
        return (
          <Touch
            key={index}
            disabled={!goToPage}
            aria-selected={isActive}
            onPress={() => goToPage?.(index, tab)}
            hitSlop={5}
            style={[
              styles.segment,
              index > 0 && styles.divided,
              isActive && [
                styles.active,
                index === 0 ? styles.first : index === tabs.length - 1 && styles.last,
              ],
            ]}
          >
            <NoScaleText numberOfLines={1} style={[styles.text, isActive && styles.activeText]}>
              {optionText(tab, { label })}
            </NoScaleText>
          </Touch>
        );
      })}
    </View>
  </View>
);

/**
 * The corners of the end segments are rounded by 4, not 5, because they lie inside the control's
 * border: radius 5 less border width 1. Otherwise the white of an active end segment would not
 * follow the inner edge.
 */
const styles = StyleSheet.create({
  band: { padding: 10, paddingTop: 5 },
  control: {
    flexDirection: 'row',
    height: 35,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colours.white,
    backgroundColor: colours.blue,
  },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  divided: { borderLeftWidth: 1, borderColor: colours.white },
  active: { backgroundColor: colours.white },
  first: { borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  last: { borderTopRightRadius: 4, borderBottomRightRadius: 4 },
  text: { ...text.value, color: colours.white },
  activeText: { color: colours.blue },
});
