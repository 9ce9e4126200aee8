import { createContext, use, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  Animated,
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

export interface TableFrameHandle {
  scrollTo(options: { x?: number; y?: number; animated?: boolean }): void;
}

export interface TableFrameProps extends Pick<
  ScrollViewProps,
  'children' | 'contentContainerStyle' | 'refreshControl' | 'scrollEnabled'
> {
  ref?: Ref<TableFrameHandle>;
  /** The width of header and rows. */
  width: number;
  /** Stays above the rows. */
  header: ReactNode;
  onMoved(place: { x?: number; y?: number }): void;
  /** The size of the part that is seen, and the length of all rows. */
  onSized(size: { width?: number; height?: number; length?: number }): void;
}

const ScrolledBy = createContext<Animated.Value | null>(null);

/** Scrolls both ways: rows under a header that stays, beside what is `Pinned`. */
export function TableFrame({ ref, width, header, onMoved, onSized, ...rows }: TableFrameProps) {
  const sideways = useRef<ScrollView>(null);
  const downwards = useRef<ScrollView>(null);
  const [scrolledBy] = useState(() => new Animated.Value(0));
  useImperativeHandle(
    ref,
    () => ({
      scrollTo({ x, y, animated }) {
        if (x !== undefined) sideways.current?.scrollTo({ x, animated });
        if (y !== undefined) downwards.current?.scrollTo({ y, animated });
      },
    }),
    [],
  );
  return (
    <ScrolledBy value={scrolledBy}>
      <Animated.ScrollView
        ref={sideways}
        horizontal
        bounces={false}
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scrolledBy } } }], {
          useNativeDriver: true,
          listener: ({ nativeEvent }: { nativeEvent: any }) => onMoved({ x: nativeEvent.contentOffset.x }),
        })}
        onLayout={({ nativeEvent }) => onSized({ width: nativeEvent.layout.width })}
      >
        <View style={{ width }}>
          {header}
          <ScrollView
            {...rows}
            ref={downwards}
            // A row above that turns out higher than it was taken for must not push away what is read.
            maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => onMoved({ y: nativeEvent.contentOffset.y })}
            onLayout={({ nativeEvent }) => onSized({ height: nativeEvent.layout.height })}
            onContentSizeChange={(_, length) => onSized({ length })}
          />
        </View>
      </Animated.ScrollView>
    </ScrolledBy>
  );
}

export interface PinnedProps {
  /** The width of what is pinned before it. */
  left?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Keeps its place at the left while the rows scroll. The phone moves it itself, with no script in between. */
export function Pinned({ style, children }: PinnedProps) {
  const translateX = use(ScrolledBy);
  return (
    <Animated.View style={[styles.pinned, translateX && { transform: [{ translateX }] }, style]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ pinned: { flexDirection: 'row', zIndex: 1 } });
