import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { PickMark } from '@/ui/marks/PickMark';
import { text } from '@/ui/text';
import type { AttributeColumn, OrderLine, Role } from '../records';
import {
  doorProgress,
  getLineProgress,
  getRealDetailMenu,
  getStatusColor,
  isLineSelectable,
  numProgress,
} from './progress';
import { ProgressBar } from './ProgressBar';
import { roleLooks } from './roleLooks';
import { StateTags } from './StateTags';

/** The production of an order's lines, by line number. */
export type LineProcessMap = Record<string, Record<string, any>>;

interface OrderRowItemViewProps {
  rowData: OrderLine;
  roleType: Role;
  /** The attributes of the order's door type. */
  detailMenu: AttributeColumn[];
  index: number;
  /** Only the staff has it. */
  processData?: LineProcessMap;
  /** Lines of this order can be picked for the modules of the bottom bar. */
  enableSelOrder?: boolean;
  isOebSel?: boolean;
  onPressOebItem?(): void;
  /** Stands below the line. */
  children?: ReactNode;
}

const valueOf = (line: OrderLine, { label }: AttributeColumn) => {
  const value = line[label];
  return isDataValid(value) ? String(value) : '-';
};

/** One line of an order: what was ordered, and how far it has come. */
export function OrderRowItemView({
  rowData,
  roleType,
  detailMenu,
  index,
  processData,
  enableSelOrder,
  isOebSel,
  onPressOebItem,
  children,
}: OrderRowItemViewProps) {
  const { topAttrs, realDetailMenu } = getRealDetailMenu(detailMenu, roleType);
  const production = processData?.[String(rowData.oeb03)];
  const selectable = enableSelOrder && isLineSelectable(rowData);
  const { block } = roleLooks[roleType];
  const width = screenWidth - 2 * (padding + Number(block.marginHorizontal ?? 0));
  return (
    <View style={[styles.line, block]}>
      <View style={[basestyle.horizontal, styles.head]}>
        {selectable && (
          <PickMark name={`项次${rowData.oeb03}`} isPicked={isOebSel} onPress={onPressOebItem} />
        )}
        <View style={[styles.mark, { backgroundColor: getStatusColor(rowData) }]} />
        <Text style={styles.number}>项次 {rowData.oeb03 ?? index + 1}</Text>
        <StateTags rowData={rowData} />
        <Text style={styles.amount}>
          数量 <Text style={styles.count}>{rowData.amount ?? 0}</Text>
        </Text>
      </View>
      {topAttrs.length > 0 && (
        <Text style={styles.top}>{topAttrs.map((column) => valueOf(rowData, column)).join('　')}</Text>
      )}
      <Fields columns={2} fields={realDetailMenu.map((column) => [column.title, valueOf(rowData, column)])} />
      <Progress stages={numProgress} record={rowData} amount={rowData.amount} width={width} />
      {production && (
        <Progress stages={doorProgress} record={production} amount={rowData.amount} width={width} />
      )}
      {children}
    </View>
  );
}

interface ProgressProps {
  stages: typeof numProgress;
  record: Record<string, any>;
  /** How many doors there are in all. */
  amount: unknown;
  width: number;
}

const Progress = ({ stages, record, amount, width }: ProgressProps) => (
  <View>
    <View style={styles.stages}>
      {stages.map(({ title, label, color }) => (
        <Text key={title} numberOfLines={1} style={styles.stage}>
          {title} <Text style={{ color }}>{record[label] || 0}</Text>
        </Text>
      ))}
    </View>
    <ProgressBar
      processFiled={stages}
      rowData={record}
      containerWidth={width}
      {...getLineProgress(record, amount, stages)}
    />
  </View>
);

const padding = 12;

const styles = StyleSheet.create({
  line: { gap: 8, padding },
  head: { gap: 8 },
  mark: { width: 4, height: 14, borderRadius: 2 },
  number: text.heading,
  amount: { ...text.label, flex: 1, textAlign: 'right' },
  count: { color: colours.ink, fontWeight: 'bold' },
  top: text.body,
  stages: { flexDirection: 'row', marginBottom: 5 },
  stage: { ...text.note, flex: 1, textAlign: 'center' },
});
