import { useContext, useEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { Platform } from 'react-native';
import { TabView, type SceneRendererProps } from 'react-native-tab-view';
import { screenWidth } from '@/base/constStr';
import { LinkContext } from '@/base/nav/link';
import { PagePlace } from '@/base/nav/PagePlace';
import { AppColor } from '@/base/theme';
import { CusDefaultTabBar } from './CusDefaultTabBar';
import { CusScrollableTabBar } from './CusScrollableTabBar';
import { HoldPages } from './HoldPages';
import type { Pager, TabBarProps } from './tabBar';

export interface TabPage {
  /** The name that a server gives may be null. */
  title: string | null;
  render(): ReactNode;
}

interface TabPagesProps {
  pages: TabPage[];
  /** The page shown first. */
  initialPage?: number;
  onChangeTab?(index: number): void;
  /** Pages change by the bar alone and not by swiping. */
  locked?: boolean;
  /** A page is made when it is first looked at, not with the screen. */
  lazy?: boolean;
  /**
   * A bar with a look of its own: `(pager) => <CusDefaultTabBar {...pager} autoSize />`. It may hold more than the tabs,
   * and so is drawn for a single page, too; the usual bar is not.
   */
  renderTabBar?(pager: Pager): ReactNode;
}

/** Tabs that share the width have no room for many titles, nor for long ones. A character is as wide as high. */
const fits = ({ tabs, containerWidth = screenWidth }: Pager) =>
  tabs.length <= 5 && tabs.every((title) => 14 * title.length + 10 <= containerWidth / tabs.length);

const usualBar = (pager: TabBarProps) =>
  pager.tabs.length < 2 ? null : fits(pager) ? (
    <CusDefaultTabBar {...pager} />
  ) : (
    <CusScrollableTabBar {...pager} />
  );

/** For the few whose chosen tab has the colour of the theme, like its underline. */
export const themedBar = (pager: Pager) => usualBar({ ...pager, activeTextColor: AppColor });

/** A place in the navigation for each page, so that only the chosen one is in front. */
function usePagePlaces(chosen: number) {
  const outer = useContext(LinkContext);
  const [places] = useState(() => new Map<number, PagePlace>());
  useLayoutEffect(() => {
    for (const [index, place] of places) if (index !== chosen) place.choose(false);
    places.get(chosen)?.choose(true);
  }, [places, chosen]);
  return (index: number) => {
    const place = places.get(index) ?? new PagePlace(outer, index === chosen);
    places.set(index, place);
    return place;
  };
}

/** Pages side by side under a tab bar. A single page stands alone. */
export function TabPages({
  pages,
  initialPage = 0,
  onChangeTab,
  locked,
  lazy,
  renderTabBar = usualBar,
}: TabPagesProps) {
  const [chosen, setChosen] = useState(initialPage);
  const index = Math.min(chosen, pages.length - 1);
  /** The page that a swipe brings. A browser's pager tells of it only once it has come to rest. */
  const [swipedTo, setSwipedTo] = useState<number>();

  const [held, setHeld] = useState(false);

  const placeOf = usePagePlaces(index);

  const told = useRef(initialPage);
  const change = (next: number) => {
    setSwipedTo(undefined);
    setChosen(next);
    // The pager may tell of a page once more when it has come to rest there.
    if (next !== told.current) onChangeTab?.(next);
    told.current = next;
  };

  return (
    <TabView
      navigationState={{ index, routes: pages.map((_, key) => ({ key: String(key) })) }}
      onIndexChange={change}
      onSwipeStart={() => setSwipedTo(index)}
      renderScene={({ route: { key } }) => (
        <HoldPages value={setHeld}>
          <LinkContext value={placeOf(Number(key))}>{pages[Number(key)]!.render()}</LinkContext>
        </HoldPages>
      )}
      renderTabBar={({ position, layout, jumpTo }) => (
        <>
          {swipedTo !== undefined && <Follow position={position} onPage={setSwipedTo} />}
          {renderTabBar({
            tabs: pages.map(({ title }) => title ?? ''),
            activeTab: swipedTo ?? index,
            goToPage: (page) => jumpTo(String(page)),
            scrollValue: position,
            containerWidth: layout.width,
          })}
        </>
      )}
      swipeEnabled={!locked && !held}
      lazy={lazy}
      initialLayout={{ width: screenWidth }}
      style={clipped}
    />
  );
}

/** What is hidden, a browser scrolls to show what has the focus: a tap on a page that still moves would leave it askew. */
const clipped = Platform.select({ web: { overflow: 'clip' as 'hidden' } });

interface FollowProps extends Pick<SceneRendererProps, 'position'> {
  onPage(index: number): void;
}

function Follow({ position, onPage }: FollowProps) {
  useEffect(() => {
    const listener = position.addListener(({ value }) => onPage(Math.round(value)));
    return () => position.removeListener(listener);
  }, [position, onPage]);
  return null;
}
