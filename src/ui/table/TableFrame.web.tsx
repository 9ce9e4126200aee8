import { useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import type { PinnedProps, TableFrameProps } from './TableFrame';

/** One area that scrolls both ways, so that the browser itself keeps the header and the pinned columns in place. */
export function TableFrame({
  ref,
  width,
  header,
  children,
  onMoved,
  onSized,
  scrollEnabled = true,
  ...area
}: TableFrameProps) {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(
    ref,
    () => ({
      scrollTo({ x, y, animated = true }) {
        const node = scroller.current?.getScrollableNode() as HTMLElement | undefined;
        node?.scrollTo({ left: x, top: y, behavior: animated ? 'smooth' : 'instant' });
      },
    }),
    [],
  );
  return (
    <ScrollView
      {...area}
      ref={scroller}
      // A browser's scroll view that is switched off holds the finger altogether: sideways, and on the page around it.
      style={[styles.area, !scrollEnabled && styles.still]}
      contentContainerStyle={[area.contentContainerStyle, { width, minWidth: '100%' }]}
      stickyHeaderIndices={[0]}
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onMoved(nativeEvent.contentOffset)}
      onLayout={({ nativeEvent: { layout } }) => onSized({ width: layout.width, height: layout.height })}
      onContentSizeChange={(_, length) => onSized({ length })}
    >
      {header}
      {children}
    </ScrollView>
  );
}

export const Pinned = ({ left = 0, style, children }: PinnedProps) => (
  <View style={[styles.pinned, { left }, style]}>{children}</View>
);

const styles = StyleSheet.create({
  area: { overflowX: 'auto' } as ViewStyle,
  still: { overflowY: 'hidden' } as ViewStyle,
  pinned: { position: 'sticky' as 'relative', zIndex: 1, flexDirection: 'row' },
});
