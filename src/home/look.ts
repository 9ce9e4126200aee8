import { StyleSheet } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';

const margin = 10;

/** The width of what stands on the home between its margins. */
export const contentWidth = screenWidth - 2 * margin;
export const TopImageViewPagerHeight = Math.round(contentWidth * 0.42);

export const look = StyleSheet.create({
  /** A part of the home. */
  part: { width: contentWidth, marginTop: margin, marginLeft: margin, borderRadius: 8, overflow: 'hidden' },
  card: { backgroundColor: colours.white },
});
