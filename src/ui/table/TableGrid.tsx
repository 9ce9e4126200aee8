import { memo, useCallback, useDeferredValue, useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import { DrawnColumns, overlaps, type Stretch } from './Cells';
import { TableFrame, type TableFrameProps } from './TableFrame';

/** Rows are drawn, or left out, so many at a time. */
const blockSize = 5;
const usualRowHeight = 39;
/** The end counts as reached this far before it. */
const endZone = 10;

interface BlockProps {
  first: number;
  size: number;
  /** The height to keep free for a block that is not drawn. */
  blank?: number;
  drawRow(index: number): ReactNode;
  onRowHeight(first: number, height: number): void;
}

const Block = memo(function Block({ first, size, blank, drawRow, onRowHeight }: BlockProps) {
  if (blank !== undefined) return <View style={{ height: blank }} />;
  return (
    <View onLayout={({ nativeEvent }) => onRowHeight(first, nativeEvent.layout.height / size)}>
      {Array.from({ length: size }, (_, index) => drawRow(first + index))}
    </View>
  );
});

/** What is drawn stays as it is until the view comes near its end. */
function follow(drawn: Stretch, start: number, length: number): Stretch {
  const near = length / 6;
  const covers = drawn.from <= Math.max(0, start - near) && drawn.to >= start + length + near;
  return covers ? drawn : { from: start - length / 2, to: start + 1.5 * length };
}

/** What is known of the part that is seen. */
interface Sight {
  x: number;
  y: number;
  width?: number;
  height?: number;
  /** The length of all rows. */
  length?: number;
}

interface TableGridProps extends Omit<TableFrameProps, 'children' | 'onMoved' | 'onSized'> {
  rowCount: number;
  drawRow(index: number): ReactNode;
  /** Stands under the rows, or in their place. */
  footer: ReactNode;
  /** The last row came into sight. */
  onEnd(): void;
}

/** Draws of a large table what is seen and a little around it. */
export function TableGrid({ rowCount, drawRow, footer, onEnd, ...frame }: TableGridProps) {
  const [columns, setColumns] = useState<Stretch>({ from: 0, to: screenWidth });
  const [rows, setRows] = useState<Stretch>({ from: 0, to: screenHeight });
  // A finger that moves the table sideways waits for new columns in the rows that it sees, not for those around them.
  const columnsAround = useDeferredValue(columns);
  const view = useRef<Sight>({ x: 0, y: 0 });
  const rowHeights = useRef<number[]>([]);
  /** How many rows there were when their end was told. */
  const toldAt = useRef(0);

  const look = (change: Partial<Sight>) => {
    const { x, y, width, height, length } = Object.assign(view.current, change);
    if (width) setColumns((drawn) => follow(drawn, x, width));
    if (!height) return;
    setRows((drawn) => follow(drawn, y, height));
    if (!length) return;
    if (y + height < length - endZone) {
      toldAt.current = 0;
    } else if (toldAt.current !== rowCount) {
      toldAt.current = rowCount;
      onEnd();
    }
  };
  const onRowHeight = useCallback((first: number, height: number) => {
    rowHeights.current[first / blockSize] = height;
  }, []);

  const { y, height: seen = screenHeight } = view.current;
  const blocks: ReactNode[] = [];
  let top = 0;
  for (let first = 0; first < rowCount; first += blockSize) {
    const size = Math.min(blockSize, rowCount - first);
    const height = size * (rowHeights.current[first / blockSize] ?? usualRowHeight);
    const isDrawn = overlaps(rows, top, top + height);
    blocks.push(
      <DrawnColumns
        key={first}
        value={overlaps({ from: y, to: y + seen }, top, top + height) ? columns : columnsAround}
      >
        <Block
          first={first}
          size={size}
          blank={isDrawn ? undefined : height}
          drawRow={drawRow}
          onRowHeight={onRowHeight}
        />
      </DrawnColumns>,
    );
    top += height;
  }
  return (
    <DrawnColumns value={columns}>
      <TableFrame {...frame} onMoved={look} onSized={look}>
        {blocks}
        {footer}
      </TableFrame>
    </DrawnColumns>
  );
}
