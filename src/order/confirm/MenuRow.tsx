import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { IDListRow } from '@/ui/rows/IDListRow';
import { text } from '@/ui/text';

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
  nothing: { ...text.body, paddingVertical: 12, color: colours.label, textAlign: 'center' },
});
