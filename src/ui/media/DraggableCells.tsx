import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Sortable from 'react-native-sortables';
import type { Waits } from '../lazyPart';

interface Cell {
  key: string;
  content: ReactNode;
}

interface DraggableCellsProps extends Waits {
  cells: Cell[];
  /** Stands behind the cells and stays there. */
  last: ReactNode;
  columns: number;
  cellSize: number;
  onDrag(dragging: boolean): void;
  onMove(from: number, to: number): void;
}

/** The cells of a grid, which the user sorts: a long press lifts one. */
export default function DraggableCells({
  cells,
  last,
  columns,
  cellSize,
  onDrag,
  onMove,
}: DraggableCellsProps) {
  return (
    <View style={[styles.grid, { width: columns * cellSize }]}>
      <Sortable.Grid
        data={last ? [...cells, { key: 'add', content: last }] : cells}
        keyExtractor={({ key }) => key}
        columns={columns}
        rowGap={10}
        customHandle
        renderItem={({ item }) => (
          <Sortable.Handle mode={item.content === last ? 'fixed-order' : 'draggable'}>
            <View style={styles.slot}>{item.content}</View>
          </Sortable.Handle>
        )}
        onDragStart={() => onDrag(true)}
        onDragEnd={({ fromIndex, toIndex }) => {
          onDrag(false);
          if (fromIndex !== toIndex) onMove(fromIndex, toIndex);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { marginHorizontal: 5, marginVertical: 5 },
  slot: { alignItems: 'center' },
});
