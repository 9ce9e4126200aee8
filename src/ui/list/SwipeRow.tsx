import { useEffect, useRef, type ReactNode, type RefObject } from 'react';
import { View } from 'react-native';
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { endSlide } from '@/base/taps';
import type { Waits } from '../lazyPart';

/** Stays the same for a row, while what it holds is made anew with every redraw. */
export type SlidingRow = RefObject<SwipeableMethods | null>;

interface SwipeRowProps extends Waits {
  row: unknown;
  /** How wide the actions at its right end are. */
  width: number;
  renderActions(): ReactNode;
  onOpen(row: SlidingRow): void;
  children: ReactNode;
}

/** A row that slides to the left and uncovers its actions. */
export function SwipeRow({ row, width, renderActions, onOpen, children }: SwipeRowProps) {
  const swipeable = useRef<SwipeableMethods>(null);
  // Where a row was deleted, the next one takes its place and must not lie open.
  useEffect(
    () => () => {
      swipeable.current?.reset();
      // A reset row still shows its actions where it has a margin.
      swipeable.current?.close();
    },
    [row],
  );
  return (
    <ReanimatedSwipeable
      ref={swipeable}
      overshootRight={false}
      onSwipeableWillOpen={() => {
        endSlide();
        onOpen(swipeable);
      }}
      onSwipeableWillClose={endSlide}
      renderRightActions={() => <View style={{ width }}>{renderActions()}</View>}
    >
      {children}
    </ReanimatedSwipeable>
  );
}
