import { createContext, use, useMemo, type ReactNode } from 'react';
import { View } from 'react-native';
import type { Leaf } from './layout';

/** A stretch of the table along one side. */
export interface Stretch {
  from: number;
  to: number;
}

export const overlaps = (stretch: Stretch, from: number, to: number) =>
  from < stretch.to && to > stretch.from;

/** The stretch of columns that is drawn; all of them outside of a grid. */
export const DrawnColumns = createContext<Stretch>({ from: 0, to: Infinity });

interface CellsProps {
  /** Where the first cell begins. */
  left: number;
  leaves: Leaf[];
  /** A cell that may make its row higher is always drawn, so that rows keep their height while they scroll. */
  isTall(leaf: Leaf): boolean;
  draw(leaf: Leaf): ReactNode;
}

/** The cells of a row, blank where they are out of sight. */
export function Cells({ left, leaves, isTall, draw }: CellsProps) {
  const stretch = use(DrawnColumns);
  // Cells that were drawn are handed over as they were: scrolling draws only new ones.
  // eslint-disable-next-line react-hooks/exhaustive-deps
  const drawn = useMemo(() => new Map<Leaf, ReactNode>(), [draw]);
  const cells: ReactNode[] = [];
  let start = left;
  let blank = 0;
  for (const leaf of leaves) {
    const end = start + leaf.width;
    if (overlaps(stretch, start, end) || isTall(leaf)) {
      if (blank) cells.push(<View key={`before ${leaf.index}`} style={{ width: blank }} />);
      blank = 0;
      if (!drawn.has(leaf)) drawn.set(leaf, draw(leaf));
      cells.push(drawn.get(leaf));
    } else {
      blank += leaf.width;
    }
    start = end;
  }
  return cells;
}
