import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { IDListRow } from '@/ui/rows/IDListRow';

const nothing = () => <Text style={styles.nothing}>暂无数据</Text>;

/** A row of the confirmation that is chosen from a menu. */
export const MenuRow = (row: ComponentProps<typeof IDListRow>) => (
  <IDListRow
    showType="dropDown"
    placeholder="请选择"
    isHasRightIcon
    modalStyle={styles.menu}
    listHeader={row.menuList?.length ? undefined : nothing}
    {...row}
  />
);

const styles = StyleSheet.create({
  menu: { right: 10, width: 200 },
  nothing: { paddingVertical: 12, color: '#999', fontSize: Size(14), textAlign: 'center' },
});
