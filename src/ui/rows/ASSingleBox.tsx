import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Size } from '@/base/constStr';
import { ChipSelectList } from '../pickers/ChipSelectList';

/** A titled choice of the after-sales forms. */
export const ASSingleBox = ({ style, titleStyle, ...chips }: ComponentProps<typeof ChipSelectList>) => (
  <ChipSelectList
    activeTextColor="#fff"
    inactiveTextColor="#9FB2C4"
    inactiveBgColor="#F4F6F9"
    itemStyle={styles.chip}
    {...chips}
    style={[styles.box, style]}
    titleStyle={[styles.title, titleStyle]}
  />
);

const styles = StyleSheet.create({
  box: { padding: 10, backgroundColor: '#fff' },
  chip: { padding: 7 },
  title: { color: '#5A6984', lineHeight: Size(21) },
});
