import type { ReactNode } from 'react';
import type { Animated, LayoutChangeEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** What the pager hands to every tab bar. */
export interface Pager<Tab = string> {
  /** The titles of the pages. */
  tabs: Tab[];
  activeTab: number | string;
  goToPage?(index: number, tab?: Tab): void;
  /** The page in sight, with fractions while pages move. */
  scrollValue?: Animated.Value | Animated.AnimatedInterpolation<number>;
  containerWidth?: number;
}

interface TabBarLook {
  activeTextColor?: string;
  inactiveTextColor?: string;
  textStyle?: StyleProp<TextStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  /** The moving underline: its width, colour, radius. */
  underlineStyle?: StyleProp<ViewStyle>;
  /** Where the underline moves along, such as 5 above the bottom. */
  underlineContainStyle?: StyleProp<ViewStyle>;
  /** Each tab is as wide as its text. */
  autoSize?: boolean;
  /** Draws one tab. It answers to taps only by `onPress`, and is measured by `onLayout`. */
  renderTab?(
    name: string,
    index: number,
    isActive: boolean,
    onPress: (index: number) => void,
    onLayout: (event: LayoutChangeEvent) => void,
  ): ReactNode;
}

export type TabBarProps = Pager & TabBarLook;
