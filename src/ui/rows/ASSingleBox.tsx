/*
 * Dresses a `ChipSelectList` in the colours and spacing of a form. The chip colours and
 * `itemStyle` stand before the spread props, so a caller replaces them outright, whereas `style`
 * and `titleStyle` are laid over the ones given here.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '../colours';
import { ChipSelectList } from '../pickers/ChipSelectList';

/** A titled choice of the after-sales forms. */
export const ASSingleBox = ({ style, titleStyle, ...chips }: ComponentProps<typeof ChipSelectList>) => (
  <ChipSelectList
    activeTextColor={colours.white}
    inactiveTextColor={colours.faint}
    inactiveBgColor={colours.tint}
    itemStyle={styles.chip}
    {...chips}
    style={[styles.box, style]}
    titleStyle={[styles.title, titleStyle]}
  />
);

const styles = StyleSheet.create({
  box: { padding: 10, backgroundColor: colours.white },
  chip: { padding: 7 },
  title: { color: colours.label, lineHeight: Size(21) },
});
