import { FlashList, type FlashListRef } from '@shopify/flash-list';
import {
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet, type RefreshControlProps } from 'react-native';
import type { PlatformProps } from './listProps';
import { rowKeys, RowState } from './rowState';

export interface Scroller {
  scrollTo(point: { x?: number; y?: number; animated?: boolean }): void;
  /** Puts a row at the top, however far it is. Rows that flow have no line of their own. */
  scrollToRow?(index: number): void;
}

export interface RowsProps<Row> extends PlatformProps {
  ref?: Ref<Scroller>;
  rows: readonly Row[];
  drawRow(row: Row, index: number): ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
  refreshControl?: ReactElement<RefreshControlProps>;
  onEndReached?(): void;
  /** In parts of the visible length. */
  onEndReachedThreshold?: number;
  keyExtractor?(row: Row, index: number): string;
  /** The user has come to this row: the last one that he sees whole, or that fills half of the list. */
  onReach?(index: number): void;
}

const reached = { viewAreaCoveragePercentThreshold: 50, minimumViewTime: 100 };

const byIndex = (_: unknown, index: number) => `index${index}`;

/**
 * Draws only the rows around those in sight. Every redraw draws these again, since a row may show more than its own
 * data: whether it is chosen, say.
 */
export function RowList<Row>({
  ref,
  rows,
  drawRow,
  header,
  footer,
  keyExtractor,
  horizontal,
  style,
  onReach,
  ...rest
}: RowsProps<Row>) {
  const list = useRef<FlashListRef<Row>>(null);
  const [states] = useState(() => new Map<string, Map<string, unknown>>());
  const keys = useMemo(() => rowKeys(rows), [rows]);
  useImperativeHandle(ref, () => ({
    scrollTo: ({ x = 0, y = 0, animated = true }) =>
      list.current?.scrollToOffset({ offset: horizontal ? x : y, animated }),
    scrollToRow: (index) => void list.current?.scrollToIndex({ index, animated: true }),
  }));
  return (
    <FlashList<Row>
      // While a search box or a scanner's line has the focus, a tap would only close the keyboard.
      keyboardShouldPersistTaps="handled"
      {...rest}
      ref={list}
      data={rows}
      keyExtractor={keyExtractor ?? byIndex}
      // The list would use a row that left the screen for another one. With a key each has a state of its own.
      renderItem={({ item, index }) => {
        const key = keyExtractor?.(item, index) ?? keys?.[index] ?? byIndex(item, index);
        const state = states.get(key) ?? new Map<string, unknown>();
        states.set(key, state);
        return (
          <RowState key={key} value={state}>
            {drawRow(item, index)}
          </RowState>
        );
      }}
      drawDistance={1000}
      viewabilityConfig={reached}
      onViewableItemsChanged={
        onReach && (({ viewableItems }) => viewableItems.length && onReach(viewableItems.at(-1)!.index!))
      }
      showsVerticalScrollIndicator={false}
      role="list"
      ListHeaderComponent={<>{header}</>}
      ListFooterComponent={<>{footer}</>}
      style={StyleSheet.flatten([styles.list, style])}
    />
  );
}

// As high as its rows where the parent leaves that open, as in a pop-up.
const styles = StyleSheet.create({ list: { flex: undefined, flexGrow: 1, flexShrink: 1 } });
