import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { IDListRow } from '@/ui/rows/IDListRow';

/** A row of the confirmation that is chosen from a menu. */
export const MenuRow = (row: ComponentProps<typeof IDListRow>) => (
  <IDListRow showType="dropDown" placeholder="请选择" isHasRightIcon modalStyle={styles.menu} {...row} />
);

const styles = StyleSheet.create({ menu: { right: 10, width: 200 } });
