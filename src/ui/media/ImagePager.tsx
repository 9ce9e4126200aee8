import {
  Children,
  Component,
  type ContextType,
  useEffect,
  useEffectEvent,
  useMemo,
  type ReactNode,
} from 'react';
import {
  Animated,
  Easing,
  PanResponder,
  StyleSheet,
  View,
  type PanResponderGestureState,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { screenWidth } from '@/base/constStr';
import { useInFront } from '@/base/nav/useInFront';
import { colours } from '../colours';
import { HoldPages } from '../tabs/HoldPages';

export interface ImagePagerProps {
  width?: number;
  height: number;
  /** Goes on by itself while the screen is in front and nobody touches it. */
  autoplay?: boolean;
  /** The first page follows the last. */
  loop?: boolean;
  showsPageIndicator?: boolean;
  /** Of the dot that stands for the page shown. */
  currentDotColor?: string;
  /** Where the dots stand: `{ bottom: -15 }` puts them below the pages. */
  pageIndicatorContainerStyle?: StyleProp<ViewStyle>;
  onPageChanged?(page: number): void;
  /** The page to begin at. */
  firstPage?: number;
  /** How a page looks by its distance from the middle: -1 is the page before. Earlier pages lie over later ones. */
  pageStyle?(distance: Distance): Animated.WithAnimatedValue<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

type Distance = Animated.AnimatedSubtraction<number>;

interface ImagePagerState {
  /** Counts on while the pages repeat. */
  place: number;
  /** The outermost places so far. Pages that nobody came near are not drawn. */
  first: number;
  last: number;
  held: boolean;
}

const interval = 4000;
const startAt = (place: number) => ({ place, first: place, last: place });
const wrap = (value: number, count: number) => ((value % count) + count) % count;

/** Pages side by side, to be swiped through. */
export class ImagePager extends Component<ImagePagerProps, ImagePagerState> {
  static override contextType = HoldPages;
  override state: ImagePagerState = { ...startAt(this.props.firstPage ?? 0), held: false };
  private readonly position = new Animated.Value(this.props.firstPage ?? 0);

  override componentDidUpdate({ children }: ImagePagerProps, { place }: ImagePagerState) {
    const before = Children.count(children);
    if (before !== this.count) {
      // The user stays where he is, as far as there is such a page.
      const page = Math.max(0, Math.min(wrap(this.state.place, before || 1), this.count - 1));
      this.position.setValue(page);
      this.setState(startAt(page));
    }
    if (place !== this.state.place) this.props.onPageChanged?.(wrap(this.state.place, this.count));
  }

  private get count() {
    return Children.count(this.props.children);
  }

  private get isEndless() {
    return Boolean(this.props.loop) && this.count > 1;
  }

  /** Turns to a page, where pages repeat by the shorter way. */
  scrollToPage = (page: number) => {
    const { place } = this.state;
    const steps = page - wrap(place, this.count);
    this.goTo(place + (this.isEndless ? wrap(steps + this.count / 2, this.count) - this.count / 2 : steps));
  };

  snapToItem = this.scrollToPage;

  private goTo(wanted: number) {
    const place = this.isEndless ? wanted : Math.max(0, Math.min(wanted, this.count - 1));
    this.setState(({ first, last }) => ({
      place,
      first: Math.min(first, place),
      last: Math.max(last, place),
      held: false,
    }));
    Animated.timing(this.position, {
      toValue: place,
      duration: 300,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start();
  }

  private follow = ({ dx }: PanResponderGestureState) => {
    const { place } = this.state;
    const moved = -dx / (this.props.width ?? screenWidth);
    const beyond = !this.isEndless && (place + moved < 0 || place + moved > this.count - 1);
    this.position.setValue(place + (beyond ? moved / 4 : moved));
  };

  private letGo = ({ dx, vx }: PanResponderGestureState) => {
    const far = Math.abs(dx) > (this.props.width ?? screenWidth) / 3;
    const fast = Math.abs(vx) > 0.3 && vx * dx > 0;
    this.goTo(this.state.place - (far || fast ? Math.sign(dx) : 0));
  };

  private holdAround = (isHeld: boolean) => (this.context as ContextType<typeof HoldPages>)(isHeld);
  private letGoAround = () => this.holdAround(false);

  private readonly fingers = PanResponder.create({
    // Asked for every finger that comes down, and takes none.
    onStartShouldSetPanResponderCapture: () => {
      if (this.count > 1) this.holdAround(true);
      return false;
    },
    onMoveShouldSetPanResponder: (_, { dx, dy }) =>
      this.count > 1 && Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => this.setState({ held: true }),
    onPanResponderMove: (_, gesture) => this.follow(gesture),
    onPanResponderRelease: (_, gesture) => this.letGo(gesture),
    onPanResponderTerminate: () => this.goTo(this.state.place),
  });

  private isNear(page: number) {
    const { first, last } = this.state;
    return wrap(page - first + 1, this.count) <= last - first + 2;
  }

  override render() {
    const { width = screenWidth, height, autoplay, showsPageIndicator, currentDotColor, style } = this.props;
    const { place, held } = this.state;
    const { count, isEndless } = this;
    const current = wrap(place, count);
    return (
      <View
        style={[styles.pager, { width, height }, style]}
        {...this.fingers.panHandlers}
        onTouchEnd={this.letGoAround}
        onTouchCancel={this.letGoAround}
        {...{ onMouseUp: this.letGoAround }}
      >
        <View style={styles.pages}>
          {Children.toArray(this.props.children).map((page, index) => (
            <Page
              key={index}
              {...{ index, count, isEndless, width, held }}
              position={this.position}
              pageStyle={this.props.pageStyle}
            >
              {this.isNear(index) && page}
            </Page>
          ))}
        </View>
        {showsPageIndicator && (
          <View style={[styles.foot, this.props.pageIndicatorContainerStyle]}>
            <Dots count={count} current={current} color={currentDotColor} />
          </View>
        )}
        {autoplay && !held && (isEndless || current < count - 1) && (
          <GoOn key={place} goOn={() => this.goTo(place + 1)} />
        )}
      </View>
    );
  }
}

interface PageProps {
  index: number;
  count: number;
  isEndless: boolean;
  width: number;
  position: Animated.Value;
  held: boolean;
  pageStyle: ImagePagerProps['pageStyle'];
  children: ReactNode;
}

/** Each page is there once, on whichever side it is nearer: a video must not play twice. */
function Page({ index, count, isEndless, width, position, held, pageStyle, children }: PageProps) {
  const { translateX, look } = useMemo(() => {
    const distance = isEndless
      ? Animated.subtract(Animated.modulo(Animated.subtract(index + count / 2, position), count), count / 2)
      : Animated.subtract(index, position);
    return { translateX: Animated.multiply(distance, width), look: pageStyle?.(distance) };
  }, [index, count, isEndless, width, position, pageStyle]);
  const place = { width, zIndex: look && count - index, transform: [{ translateX }] };
  return (
    <Animated.View style={[styles.page, held && styles.held, place]}>
      {look ? <Animated.View style={[styles.look, look]}>{children}</Animated.View> : children}
    </Animated.View>
  );
}

const Dots = ({
  count,
  current,
  color = colours.white,
}: {
  count: number;
  current: number;
  color?: string;
}) => (
  <View style={styles.dots}>
    {Array.from({ length: count }, (_, index) => (
      <View
        key={index}
        style={[styles.dot, index === current && [styles.currentDot, { backgroundColor: color }]]}
      />
    ))}
  </View>
);

function GoOn({ goOn }: { goOn(): void }) {
  const inFront = useInFront();
  const act = useEffectEvent(goOn);
  useEffect(() => {
    if (!inFront) return;
    const timer = setTimeout(() => act(), interval);
    return () => clearTimeout(timer);
  }, [inFront]);
  return null;
}

const styles = StyleSheet.create({
  // A browser would take the finger away to scroll, and the mouse to select.
  pager: { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  pages: { flex: 1, overflow: 'hidden' },
  page: { position: 'absolute', height: '100%' },
  look: { flex: 1 },
  // The end of a swipe is no tap on what the page holds.
  held: { pointerEvents: 'none' },
  foot: { position: 'absolute', bottom: 6, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  // Pictures may be as pale as the dots.
  dots: { flexDirection: 'row', gap: 6, padding: 4, borderRadius: 7, backgroundColor: 'rgba(0,0,0,0.25)' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.5)' },
  currentDot: { width: 14 },
});
