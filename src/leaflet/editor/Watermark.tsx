import { Component } from 'react';
import {
  Animated,
  PanResponder,
  StyleSheet,
  Text,
  View,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type PanResponderGestureState,
  type ViewStyle,
} from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

/** How far from the left and from the top, as parts of the whole: "0.25" is a quarter. */
export interface WatermarkPlace {
  x: string;
  y: string;
}

interface WatermarkProps {
  label: string;
  /** Where it begins, if not in the corner. */
  place?: WatermarkPlace;
  onPlaced(place: WatermarkPlace): void;
  /** What lies below must not scroll while the user holds it. */
  onHold(isHeld: boolean): void;
}

interface WatermarkState {
  area?: LayoutRectangle;
  isHeld: boolean;
}

const corner = 10;
const between = (value: number, most: number) => Math.max(0, Math.min(value, most));

/** A label over the area that it stands in, to be dragged to any place there. */
export class Watermark extends Component<WatermarkProps, WatermarkState> {
  override state: WatermarkState = { isHeld: false };
  private size = { width: 0, height: 0 };
  private readonly shown = new Animated.ValueXY();
  /** Where it stands, and where it stood when the finger came. */
  private at = { x: corner, y: corner };
  private from = this.at;

  private measured = ({ nativeEvent: { layout: area } }: LayoutChangeEvent) => {
    if (!area.width || !area.height) return;
    const { place } = this.props;
    if (place) this.at = { x: Number(place.x) * area.width, y: Number(place.y) * area.height };
    this.shown.setValue(this.at);
    this.setState({ area });
  };

  private hold(isHeld: boolean) {
    this.setState({ isHeld });
    this.props.onHold(isHeld);
  }

  private follow = ({ dx, dy }: PanResponderGestureState) => {
    const { width, height } = this.state.area!;
    this.at = {
      x: between(this.from.x + dx, width - this.size.width),
      y: between(this.from.y + dy, height - this.size.height),
    };
    this.shown.setValue(this.at);
  };

  private release = (_: unknown, { dx, dy }: PanResponderGestureState) => {
    const { width, height } = this.state.area!;
    this.hold(false);
    // A mere tap moves nothing.
    if (dx || dy)
      this.props.onPlaced({ x: (this.at.x / width).toFixed(2), y: (this.at.y / height).toFixed(2) });
  };

  private readonly fingers = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      this.from = this.at;
      this.hold(true);
    },
    onPanResponderMove: (_, gesture) => this.follow(gesture),
    onPanResponderRelease: this.release,
    onPanResponderTerminate: this.release,
  });

  override render() {
    const { area, isHeld } = this.state;
    return (
      // A quick mouse leaves the label behind: what lies below must not take it for its own.
      <View onLayout={this.measured} style={[styles.area, isHeld && styles.held]}>
        {area && (
          <Animated.View
            {...this.fingers.panHandlers}
            onLayout={({ nativeEvent }) => (this.size = nativeEvent.layout)}
            style={[styles.label, { transform: this.shown.getTranslateTransform() }]}
          >
            <Text style={styles.text}>{this.props.label}</Text>
          </Animated.View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  held: { pointerEvents: 'auto' },
  label: {
    position: 'absolute',
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: '#FFFFFF66',
    backgroundColor: '#1C28381F',
    // A browser would take the finger away to scroll, and the mouse to select.
    touchAction: 'none',
    userSelect: 'none',
  } as ViewStyle,
  text: {
    ...text.note,
    color: colours.white,
    opacity: 0.5,
    // The leaflet below it may be as white.
    textShadowColor: colours.ink,
    textShadowRadius: 3,
  },
});
