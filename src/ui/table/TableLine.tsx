import { StyleSheet, View, type ViewStyle } from 'react-native';
import { listOf } from '@/kit/listOf';
import { Touch } from '../press/Touch';
import { Cells } from './Cells';
import type { TableRow } from './columns';
import { sumWidths, type Layout, type Leaf } from './layout';
import { bordersOf, isTinted } from './look';
import type { ScrollTableProps } from './props';
import { mayBeTall, TableCell } from './TableCell';
import { Pinned } from './TableFrame';

export interface TableLineProps {
  table: ScrollTableProps;
  layout: Layout;
  row: TableRow;
  position: number;
  fixedStyle?: ViewStyle;
}

/** A row, with the rows that belong to it. */
export function TableLine(line: TableLineProps) {
  const { table, layout, row } = line;
  const subitem = listOf(row.subitem);
  const merged = layout.first.find(({ column }) => layout.isMerged(column));
  const below = table.renderBelow?.(row, line.position);
  if (!subitem.length)
    return (
      <>
        <Line {...line} />
        {below && (
          <Pinned style={styles.below}>
            <View style={{ width: layout.room }}>{below}</View>
          </Pinned>
        )}
      </>
    );
  if (merged) return <MergedLines {...line} subitem={subitem} merged={merged} />;
  return (
    <>
      {!table.mergecolumn && <Line {...line} />}
      {subitem.map((sub, index) => (
        <Line key={index} {...line} row={sub} position={index} />
      ))}
    </>
  );
}

/** Rows that share the cell at their left. */
function MergedLines({ subitem, merged, ...line }: TableLineProps & { subitem: TableRow[]; merged: Leaf }) {
  const { table, position } = line;
  const border = bordersOf(table);
  const shared = { column: { field: merged.column.field }, index: -1, width: merged.width };
  const cell = (
    <View style={[styles.shared, { borderColor: border.cells }]}>
      <TableCell {...line} leaf={shared} />
    </View>
  );
  const start = isTinted(table, position) ? 1 : 0;
  return (
    <View style={[styles.line, { borderLeftColor: border.header }, table.rowStyle]}>
      {table.fixedHeader ? <Pinned>{cell}</Pinned> : cell}
      <View>
        {subitem.map((sub, index) => (
          <Line
            key={index}
            {...line}
            row={sub}
            position={subitem.length === 1 ? position : start + index}
            shared={merged}
          />
        ))}
      </View>
    </View>
  );
}

/** One line of cells, without the one that it shares with its neighbours. */
function Line({ shared, ...line }: TableLineProps & { shared?: Leaf }) {
  const { table, layout, row, position } = line;
  const border = bordersOf(table);
  const first = layout.first.filter((leaf) => leaf !== shared);
  const firstCells = first.map((leaf) => <TableCell key={leaf.index} {...line} leaf={leaf} />);
  const cells = (
    <>
      {table.fixedHeader ? <Pinned left={shared?.width}>{firstCells}</Pinned> : firstCells}
      <Cells
        left={(shared?.width ?? 0) + sumWidths(first)}
        leaves={layout.rest}
        isTall={(leaf) => mayBeTall(table, leaf, row, position)}
        draw={(leaf) => <TableCell key={leaf.index} {...line} leaf={leaf} />}
      />
    </>
  );
  const style = [
    styles.line,
    { borderBottomColor: border.cells, borderLeftColor: border.header },
    shared ? styles.part : [styles.whole, table.rowStyle],
  ];
  if (!table.onPress || table.disabledRowPress) return <View style={style}>{cells}</View>;
  return (
    <Touch holdsButtons activeOpacity={0.6} onPress={() => table.onPress?.(row, position)} style={style}>
      {cells}
    </Touch>
  );
}

const hairline = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', borderLeftWidth: hairline },
  whole: { borderBottomWidth: hairline },
  // As wide as the rows it could not keep its place among them.
  below: { alignSelf: 'flex-start' },
  part: { flexGrow: 1, borderLeftWidth: 0, borderBottomWidth: hairline },
  shared: { flexDirection: 'row', borderBottomWidth: hairline },
});
