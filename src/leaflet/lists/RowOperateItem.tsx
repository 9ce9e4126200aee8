/*
 * Draws an operation of a leaflet as an icon with a caption, and tells from the leaflet's marks
 * whether it was already done. The caption comes from titleOf, which the popup menu of the row
 * uses too, so both word it alike.
 */
import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { isCode, type MicroLeafletRecord } from '../kit/records';
import type { RowOperation } from './pages';

interface RowOperateItemProps {
  item: RowOperation;
  rowData: MicroLeafletRecord;
  onPress(): void;
}

/**
 * An operation without a label leaves no mark and so never counts as done.
 */
const isDone = ({ label }: RowOperation, leaflet: MicroLeafletRecord) =>
  label !== undefined && isCode(leaflet[label], 1);

/**
 * With its mark at 1, 关注 becomes 已关注.
 */
export const titleOf = (operation: RowOperation, leaflet: MicroLeafletRecord) =>
  `${isDone(operation, leaflet) ? '已' : ''}${operation.title}`;

/** One thing to be done with a leaflet. Before that is approved nothing can be. */
export const RowOperateItem = ({ item, rowData, onPress }: RowOperateItemProps) => {
  const isApproved = isCode(rowData.state, 1);
  // Approval is tested first, so an unapproved leaflet shows grey even for what is already done.
  const color = !isApproved ? '#BCCAD7' : isDone(item, rowData) ? '#08CFD1' : colours.blue;
  return (
    <Touch disabled={!isApproved} hitSlop={{ top: 6, bottom: 6 }} onPress={onPress} style={styles.item}>
      <IconFont name={item.icon} size={Size(16)} color={color} />
      <Text style={[text.note, { color }]}>{titleOf(item, rowData)}</Text>
    </Touch>
  );
};

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 32 },
});
