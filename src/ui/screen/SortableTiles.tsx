import { useDeferredValue, type ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { colours } from '../colours';
import type { Waits } from '../lazyPart';
import { text } from '../text';

interface SortableTilesProps<Tile> extends Waits {
  tiles: Tile[];
  idOf(tile: Tile): string;
  renderTile(tile: Tile): ReactNode;
  onSorted(tiles: Tile[]): void;
  /** One makes a list of them. */
  columns?: number;
  /** Scroll with the tiles, above and below them. */
  header?: ReactNode;
  footer?: ReactNode;
  /** Nothing can be moved, such as while a search hides some of them. */
  locked?: boolean;
}

/** A page of tiles, which the user sorts: a long press lifts one. */
export function SortableTiles<Tile>({
  tiles,
  idOf,
  renderTile,
  onSorted,
  columns = 5,
  header = <Text style={styles.hint}>长按模块并拖动，可调整显示顺序</Text>,
  footer,
  locked = false,
}: SortableTilesProps<Tile>) {
  const page = useAnimatedRef<Animated.ScrollView>();
  // There may be hundreds. The first ones fill the screen, the others follow.
  const drawn = useDeferredValue(tiles.length, 30);
  return (
    <Animated.ScrollView ref={page} contentContainerStyle={styles.page}>
      {header}
      <Sortable.Grid
        columns={columns}
        // What is sorted is all of them.
        sortEnabled={!locked && drawn >= tiles.length}
        // A row that jumped under the finger would stick out at the side.
        enableActiveItemSnap={columns > 1}
        overDrag={columns > 1 ? 'both' : 'vertical'}
        {...(columns === 1 && lifted)}
        data={drawn < tiles.length ? tiles.slice(0, drawn) : tiles}
        keyExtractor={idOf}
        renderItem={({ item }) => renderTile(item)}
        onDragEnd={({ data }) => onSorted(data)}
        scrollableRef={page}
      />
      {footer}
    </Animated.ScrollView>
  );
}

/** One that is as wide as the page must shrink to look lifted. */
const lifted = { activeItemScale: 0.9, activeItemOpacity: 0.9 };

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: 30, backgroundColor: colours.white },
  hint: { ...text.note, paddingVertical: 14, textAlign: 'center' },
});
