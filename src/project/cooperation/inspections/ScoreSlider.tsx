import { Component } from 'react';
import { PanResponder, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { snap, type Range } from './scoring';

interface ScoreSliderProps {
  name?: string;
  value: number;
  range: Range;
  /** Stands on the thumb. */
  face: string;
  color: string;
  thumbColor: string;
  disabled: boolean;
  onValueChange(value: number): void;
}

const thumb = 54;
/** So far a finger goes before it is clear that it doesn't scroll the page. */
const slack = 4;

/** Chooses a score by dragging, or by a tap beside the thumb. */
export class ScoreSlider extends Component<ScoreSliderProps, { width: number }> {
  override state = { width: 0 };
  private start = 0;
  /** The last value given on: a quick finger is ahead of what is drawn. */
  private taken = 0;
  private drags = false;

  /** How far the thumb can go. */
  private get way() {
    return Math.max(this.state.width - thumb, 1);
  }

  private get share() {
    const { value, range } = this.props;
    const whole = range.max - range.min;
    return whole > 0 ? Math.min(Math.max((value - range.min) / whole, 0), 1) : 0;
  }

  private take(value: number) {
    const next = snap(value, this.props.range);
    if (next === this.taken) return;
    this.taken = next;
    this.props.onValueChange(next);
  }

  private valueAt = (way: number) => (way / this.way) * (this.props.range.max - this.props.range.min);

  private readonly finger = PanResponder.create({
    onStartShouldSetPanResponder: () => !this.props.disabled,
    onPanResponderTerminationRequest: () => !this.drags,
    onPanResponderGrant: () => {
      this.start = this.taken = this.props.value;
      this.drags = false;
    },
    onPanResponderMove: (_, { dx, dy }) => {
      this.drags ||= Math.abs(dx) > Math.max(slack, Math.abs(dy));
      if (this.drags) this.take(this.start + this.valueAt(dx));
    },
    onPanResponderRelease: ({ nativeEvent }, { dx, dy }) => {
      const isTap = !this.drags && Math.hypot(dx, dy) <= slack;
      if (isTap) this.take(this.props.range.min + this.valueAt(nativeEvent.locationX - thumb / 2));
    },
  });

  override render() {
    const { name, value, range, face, color, thumbColor, disabled } = this.props;
    const left = this.share * this.way;
    return (
      <View
        role="slider"
        aria-label={name}
        aria-valuemin={range.min}
        aria-valuemax={range.ceiling}
        aria-valuenow={value}
        aria-valuetext={face}
        aria-disabled={disabled}
        onLayout={({ nativeEvent }) => this.setState({ width: nativeEvent.layout.width })}
        {...this.finger.panHandlers}
        style={styles.area}
      >
        <View style={styles.track} />
        <View style={[styles.track, { width: left + thumb / 2, backgroundColor: color }]} />
        <View style={[styles.thumb, { left, backgroundColor: thumbColor }]}>
          <Text numberOfLines={1} style={styles.face}>
            {face}
          </Text>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  area: {
    height: 40,
    justifyContent: 'center',
    // Its parts take no touches, so that places are measured from its own edge.
    pointerEvents: 'box-only',
    // A finger that moves up or down still scrolls the page.
    touchAction: 'pan-y',
    userSelect: 'none',
  } as ViewStyle,
  track: {
    position: 'absolute',
    width: '100%',
    height: 6,
    borderRadius: 3,
    backgroundColor: '#EDF0F5',
  },
  thumb: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: thumb,
    height: 28,
    borderRadius: 14,
  },
  face: { ...text.note, color: colours.white },
});
