import { Fragment, useDeferredValue, useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import type { RowsProps } from './RowList';

interface FlowListProps<Row> extends RowsProps<Row> {
  /** How the rows flow: side by side, or wrapping like words. */
  rowsStyle?: StyleProp<ViewStyle>;
  /** How many rows are drawn at once; the others follow. */
  initialListSize?: number;
}

/** Draws every row, one behind the other in a container of the caller's style. For lists that stay short. */
export function FlowList<Row>({
  ref,
  rows,
  drawRow,
  header,
  footer,
  rowsStyle,
  initialListSize = rows.length,
  horizontal,
  onEndReached,
  onEndReachedThreshold = 0,
  onScroll,
  keyExtractor: _,
  ...rest
}: FlowListProps<Row>) {
  const drawn = useDeferredValue(rows.length, initialListSize);
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({ scrollTo: (point) => scroller.current?.scrollTo(point) }));

  const place = useRef({ offset: 0, visible: 0, content: 0 });
  const askedWith = useRef<readonly Row[]>(undefined);
  const look = () => {
    const { offset, visible, content } = place.current;
    const isNearEnd = visible > 0 && content - offset - visible <= 1 + onEndReachedThreshold * visible;
    const asks = isNearEnd && askedWith.current !== rows;
    askedWith.current = isNearEnd ? rows : undefined;
    if (asks) onEndReached?.();
  };

  const looking = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** A measure may come late and be that of the rows before these. */
  const lookLater = () => {
    clearTimeout(looking.current);
    looking.current = setTimeout(look, 100);
  };
  const measured = (change: Partial<typeof place.current>) => {
    Object.assign(place.current, change);
    lookLater();
  };
  useEffect(() => {
    lookLater();
    return () => clearTimeout(looking.current);
  });

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...rest}
      ref={scroller}
      horizontal={horizontal}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      onLayout={({ nativeEvent: { layout } }) =>
        measured({ visible: horizontal ? layout.width : layout.height })
      }
      onContentSizeChange={(width, height) => measured({ content: horizontal ? width : height })}
      onScroll={(event) => {
        const { x, y } = event.nativeEvent.contentOffset;
        place.current.offset = horizontal ? x : y;
        look();
        onScroll?.(event);
      }}
    >
      {header}
      <View style={[horizontal && { flexDirection: 'row' }, rowsStyle]}>
        {rows.slice(0, drawn).map((row, index) => (
          <Fragment key={index}>{drawRow(row, index)}</Fragment>
        ))}
      </View>
      {footer}
    </ScrollView>
  );
}
