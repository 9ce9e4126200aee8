/*
 * Cuts the entries of a menu into pages of `perPage` and hands them to a pager, which calls back
 * to draw each page as a wrapping row of tiles. The caller decides through `renderTile` what an
 * entry looks like; only places and heights are settled here. Without entries a notice takes the
 * pager's place.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { ScrollViewPager } from '../ScrollViewPager';
import { text } from '../text';
import { tileHeight } from './Tile';

interface TilePagesProps<Item> {
  items: Item[];
  renderTile(item: Item): ReactNode;
  /** How many stand on a page, five in a row. */
  perPage?: number;
  width?: number;
}

const columns = 5;
/**
 * Both the notice and the pager keep at least this height.
 */
const leastHeight = 100;
const below = 6;

/** The tiles of a menu, in pages to be swiped through. */
export function TilePages<Item>({
  items,
  renderTile,
  perPage = 10,
  width = screenWidth,
}: TilePagesProps<Item>) {
  if (!items.length) {
    return (
      <View style={styles.empty}>
        <Text style={text.body}>暂无模块</Text>
      </View>
    );
  }
  const pages = Array.from({ length: Math.ceil(items.length / perPage) }, (_, page) =>
    items.slice(page * perPage, (page + 1) * perPage),
  );
  // The first page is the fullest, so its rows set the height for every page. With 13 items and 10
  // per page it holds 10, which makes 2 rows; the second page, with 3 items, gets the same height.
  const rows = Math.ceil(pages[0]!.length / columns);
  return (
    <ScrollViewPager
      pageDatas={pages}
      width={width}
      minHeight={Math.max(rows * tileHeight + below, leastHeight)}
      renderPage={(tiles) => (
        <View style={styles.page}>
          {tiles.map((item, index) => (
            <View key={index} style={styles.place}>
              {renderTile(item)}
            </View>
          ))}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  page: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: below },
  place: { width: `${100 / columns}%` },
  empty: { minHeight: leastHeight, alignItems: 'center', justifyContent: 'center' },
});
