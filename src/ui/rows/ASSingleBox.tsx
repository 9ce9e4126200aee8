import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Size } from '@/app/constStr';
import { ChipSelectList } from '../pickers/ChipSelectList';

/** A titled choice of the after-sales forms. */
export const ASSingleBox = ({ titleStyle, ...chips }: ComponentProps<typeof ChipSelectList>) => (
  <ChipSelectList
    activeTextColor="#fff"
    inactiveTextColor="#9FB2C4"
    inactiveBgColor="#F4F6F9"
    itemStyle={styles.chip}
    {...chips}
    titleStyle={[styles.title, titleStyle]}
  />
);

const styles = StyleSheet.create({
  chip: { padding: 7 },
  title: { color: '#5A6984', lineHeight: Size(21) },
});
