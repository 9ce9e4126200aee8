import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import type { AttributeColumn, OrderLine, Role } from '../records';
import { PickMark } from './PickMark';
import {
  doorProgress,
  getLineProgress,
  getProgressIndex,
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
      <View style={styles.attributes}>
        {realDetailMenu.map((column) => (
          <Text key={column.label} numberOfLines={1} style={styles.attribute}>
            {column.title}：<Text style={styles.value}>{valueOf(rowData, column)}</Text>
          </Text>
        ))}
      </View>
      <Progress stages={numProgress} record={rowData} width={width} {...getLineProgress(rowData)} />
      {production && (
        <Progress
          stages={doorProgress}
          record={production}
          width={width}
          progressIndex={getProgressIndex(production, doorProgress)}
        />
      )}
      {children}
    </View>
  );
}

interface ProgressProps {
  stages: typeof numProgress;
  record: Record<string, any>;
  width: number;
  progressIndex: number;
  colors?: [string, string];
}

const Progress = ({ stages, record, width, ...filled }: ProgressProps) => (
  <View>
    <View style={styles.stages}>
      {stages.map(({ title, label, color }) => (
        <Text key={title} numberOfLines={1} style={styles.stage}>
          {title} <Text style={{ color }}>{record[label] || 0}</Text>
        </Text>
      ))}
    </View>
    <ProgressBar processFiled={stages} rowData={record} containerWidth={width} {...filled} />
  </View>
);

const padding = 12;

const styles = StyleSheet.create({
  line: { gap: 8, padding },
  head: { gap: 8 },
  mark: { width: 4, height: 14, borderRadius: 2 },
  number: { color: '#333', fontSize: Size(15), lineHeight: Size(21), fontWeight: 'bold' },
  amount: { flex: 1, color: '#798AA5', fontSize: Size(13), lineHeight: Size(19), textAlign: 'right' },
  count: { color: '#333', fontWeight: 'bold' },
  top: { color: '#333', fontSize: Size(14), lineHeight: Size(20) },
  attributes: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 },
  attribute: {
    width: '50%',
    paddingRight: 8,
    color: '#9FB2C4',
    fontSize: Size(12),
    lineHeight: Size(18),
  },
  value: { color: '#5B6B82' },
  stages: { flexDirection: 'row', marginBottom: 5 },
  stage: { flex: 1, color: '#798AA5', fontSize: Size(11), lineHeight: Size(16), textAlign: 'center' },
});
