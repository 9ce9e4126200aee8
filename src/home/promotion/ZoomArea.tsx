import { Component, type ReactNode } from 'react';
import {
  Animated,
  PanResponder,
  StyleSheet,
  View,
  type NativeTouchEvent,
  type ViewStyle,
} from 'react-native';

interface ZoomAreaProps {
  /** Of the area in which the content moves. */
  width: number;
  height: number;
  /** The content was moved or zoomed. */
  onChange(): void;
  children: ReactNode;
}

interface Place {
  x: number;
  y: number;
  scale: number;
}

const start: Place = { x: 0, y: 0, scale: 1 };
const between = (value: number, low: number, high: number) => Math.min(Math.max(value, low), high);

/** Where the fingers are, and how far from each other. */
function gripOf([first, second]: NativeTouchEvent[]) {
  const { pageX: x = 0, pageY: y = 0 } = first ?? {};
  if (!second) return { x, y, spread: 0 };
  return {
    x: (x + second.pageX) / 2,
    y: (y + second.pageY) / 2,
    spread: Math.hypot(second.pageX - x, second.pageY - y),
  };
}

/** Its content follows a finger, and grows and shrinks between two. */
export class ZoomArea extends Component<ZoomAreaProps> {
  private place = start;
  private grip = gripOf([]);
  private readonly shown = {
    translateX: new Animated.Value(start.x),
    translateY: new Animated.Value(start.y),
    scale: new Animated.Value(start.scale),
  };

  reset = () => {
    this.place = start;
    const { translateX, translateY, scale } = this.shown;
    const back = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: 200, useNativeDriver: false });
    Animated.parallel([
      back(translateX, start.x),
      back(translateY, start.y),
      back(scale, start.scale),
    ]).start();
  };

  private move(to: Place) {
    const { width, height } = this.props;
    // The middle of the content stays in the area, so that a finger finds it again.
    this.place = {
      x: between(to.x, -width / 2, width / 2),
      y: between(to.y, -height / 2, height / 2),
      scale: between(to.scale, 0.5, 4),
    };
    this.shown.translateX.setValue(this.place.x);
    this.shown.translateY.setValue(this.place.y);
    this.shown.scale.setValue(this.place.scale);
    this.props.onChange();
  }

  private follow = (touches: NativeTouchEvent[]) => {
    const { grip, place } = this;
    const now = (this.grip = gripOf(touches));
    // A finger came or went: only the next step says where to.
    if (Boolean(grip.spread) !== Boolean(now.spread)) return;
    this.move({
      x: place.x + now.x - grip.x,
      y: place.y + now.y - grip.y,
      scale: place.scale * (grip.spread ? now.spread / grip.spread : 1),
    });
  };

  private readonly fingers = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: ({ nativeEvent }) => void (this.grip = gripOf(nativeEvent.touches)),
    onPanResponderMove: ({ nativeEvent }) => this.follow(nativeEvent.touches),
  });

  // Only browsers have a wheel.
  private readonly wheel = {
    onWheel: ({ deltaY }: WheelEvent) =>
      this.move({ ...this.place, scale: this.place.scale * Math.exp(-deltaY / 500) }),
  };

  override render() {
    const { translateX, translateY, scale } = this.shown;
    return (
      <View style={styles.area} {...this.fingers.panHandlers} {...this.wheel}>
        <Animated.View style={{ transform: [{ translateX }, { translateY }, { scale }] }}>
          {this.props.children}
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    touchAction: 'none',
    userSelect: 'none',
  } as ViewStyle,
});
