/*
 * Shows a list of pages in a swipeable pager and, from two pages on, a row of marks that follows
 * the current one. The pager reports each change of page, which moves the highlighted mark; in the
 * other direction, accessibility actions on the marks scroll the pager through its reference. Its
 * height is either given or grows as the pages report their layout.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isNewYear } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { colours } from './colours';
import { ImagePager } from './media/ImagePager';

interface ScrollViewPagerProps<Page> {
  /**
   * May be null or missing while the data is still loading; it then counts as no pages.
   */
  pageDatas?: readonly Page[] | null;
  renderPage(page: Page, index: number): ReactNode;
  width?: number;
  /** Otherwise it is as high as the highest page. */
  height?: number;
  /** As far as it is known before the pages are measured. */
  minHeight?: number;
}

/** Pages to be swiped through, with a mark for each below them. */
export function ScrollViewPager<Page>({
  pageDatas: given,
  renderPage,
  width = screenWidth,
  height,
  minHeight = 0,
}: ScrollViewPagerProps<Page>) {
  const pageDatas = listOf(given);
  const pager = useRef<ImagePager>(null);
  // Follows the pager through `onPageChanged` only. The accessibility actions ask the pager to
  // scroll and do not set it themselves.
  const [current, setCurrent] = useState(0);
  // Only ever grows: from a `minHeight` of 100, pages of 80, 240 and 180 give 100, 240 and 240.
  // The update works on the previous value because several pages may report before the next
  // drawing. A later change of `minHeight` has no effect, and a given `height` wins over it.
  const [highest, setHighest] = useState(minHeight);
  const count = pageDatas.length;
  return (
    <>
      <ImagePager ref={pager} width={width} height={height ?? highest} onPageChanged={setCurrent}>
        {pageDatas.map((page, index) => (
          <View
            key={index}
            onLayout={({ nativeEvent: { layout } }) =>
              setHighest((before) => Math.max(before, layout.height))
            }
          >
            {renderPage(page, index)}
          </View>
        ))}
      </ImagePager>
      {count > 1 && (
        <View
          accessible
          role="slider"
          aria-label={`第${current + 1}页，共${count}页`}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent: { actionName } }) =>
            pager.current?.scrollToPage(current + (actionName === 'increment' ? 1 : -1))
          }
          style={styles.marks}
        >
          {pageDatas.map((_, index) => (
            <View key={index} style={[styles.mark, { backgroundColor: markColor(index === current) }]} />
          ))}
        </View>
      )}
    </>
  );
}

const markColor = (isCurrent: boolean) =>
  isNewYear ? (isCurrent ? '#FF7777' : '#FFD0D0') : isCurrent ? colours.blue : '#DCE6F3';

const styles = StyleSheet.create({
  marks: { flexDirection: 'row', justifyContent: 'center', gap: 5, paddingBottom: 8 },
  mark: { width: 12, height: 4, borderRadius: 2 },
});
