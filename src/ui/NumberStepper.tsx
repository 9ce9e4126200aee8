import { Component } from 'react';
import {
  StyleSheet,
  Text,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from './colours';
import { IconFont } from './IconFont';
import { Touch } from './press/Touch';

type Count = number | string | null;

interface Look {
  width?: number;
  height?: number;
  borderColor?: string;
  butBackColor?: string;
  butTextColor?: string;
  style?: StyleProp<ViewStyle>;
}

interface Common extends Look {
  /** The count. */
  cishu?: Count;
  /** Bounds. One that is empty or no number doesn't count. */
  minValue?: Count;
  maxValue?: Count;
  /** Nothing can be typed; a tap on the count calls `onPress`. */
  disable?: boolean;
  onPress?(): void;
  /** Plus and minus do nothing. */
  touchDisable?: boolean;
  onFocus?(): void;
  onBlur?(): void;
  focusprops?: TextInputProps;
}

interface OwnerCounts {
  plus(): void;
  minus(): void;
  /** Gets what is typed, as it is typed. */
  changedText?(text: string): void;
}

interface CountsItself {
  plus?: undefined;
  minus?: undefined;
  step?: number;
  /** Gets each new count, which lies between the bounds. */
  changedText?(count: number): void;
  /** A typed count is taken when the input is left, not while it is typed. */
  onBlurChangeText?: boolean;
}

export type NumberStepperProps = Common & (OwnerCounts | CountsItself);

interface State {
  seen?: NumberStepperProps;
  /** The count that holds: the owner's, or a newer one that the owner was told. */
  count: string;
  /** What is being typed. */
  typed?: string;
}

const asText = (count?: Count) => String(count ?? '');
const bound = (value: Count | undefined, otherwise: number) =>
  asText(value).trim() === '' || Number.isNaN(Number(value)) ? otherwise : Number(value);

/** Minus, a count, plus. It counts itself, or with `plus` and `minus` its owner counts. */
export class NumberStepper extends Component<NumberStepperProps, State> {
  override state: State = { count: '' };
  /** Something was typed that the owner was not told yet. */
  private untold = false;

  /** Whenever the owner draws, its count holds. */
  static getDerivedStateFromProps = (props: NumberStepperProps, { seen }: State) =>
    props === seen ? null : { seen: props, count: asText(props.cishu) };

  private get shown() {
    return this.state.typed ?? this.state.count;
  }

  /** A count is whole, whatever is typed behind a point. */
  private get counted() {
    const { typed, count } = this.state;
    return (typed === undefined ? Number(count) : parseInt(typed, 10)) || 0;
  }

  private get bounds() {
    const { minValue, maxValue } = this.props;
    return { least: bound(minValue, -Infinity), most: bound(maxValue, Infinity) };
  }

  private tell(wanted: number) {
    const { least, most } = this.bounds;
    const count = Math.min(most, Math.max(least, wanted));
    this.untold = false;
    if (String(count) === this.state.count) return;
    this.setState({ count: String(count) });
    if (!this.props.plus) this.props.changedText?.(count);
  }

  private move(direction: 1 | -1) {
    const { props } = this;
    if (props.plus) return direction > 0 ? props.plus() : props.minus();
    const moved = this.counted + direction * (props.step ?? 1);
    this.setState({ typed: undefined });
    this.tell(moved);
  }

  private type = (text: string) => {
    const { props } = this;
    if (props.plus) return props.changedText?.(text);
    const [digits = '', ...fraction] = text.replace(/[^\d.]/g, '').split('.');
    const count = Math.min(this.bounds.most, Number(digits));
    this.setState({ typed: digits && [count, ...fraction].join('.') });
    this.untold = digits !== '';
    // At once, though the first digit of a longer count may lie below the least one: on a phone a button doesn't take the
    // cursor out of the input, and the count before would go out.
    if (this.untold && !props.onBlurChangeText) this.tell(count);
  };

  private leave = () => {
    if (this.untold) this.tell(this.counted);
    this.setState({ typed: undefined });
    this.props.onBlur?.();
  };

  private renderButton(direction: 1 | -1, size: number) {
    const { butBackColor = colours.tint, butTextColor = colours.label, touchDisable } = this.props;
    const { least, most } = this.bounds;
    const atEnd = direction > 0 ? this.counted >= most : this.counted <= least;
    return (
      <Touch
        disabled={touchDisable || atEnd}
        aria-label={direction > 0 ? '加' : '减'}
        onPress={() => this.move(direction)}
        hitSlop={{ top: 10, bottom: 10, left: direction > 0 ? 0 : 10, right: direction > 0 ? 10 : 0 }}
        style={[styles.button, { width: size, backgroundColor: butBackColor }]}
      >
        <IconFont
          name={direction > 0 ? 'jiahao' : 'jianhao'}
          size={Math.min(18, size * 0.55)}
          color={butTextColor}
          style={(touchDisable || atEnd) && styles.faded}
        />
      </Touch>
    );
  }

  private renderCount(height: number) {
    const { disable, onPress, onFocus, focusprops } = this.props;
    const text = [styles.count, { fontSize: Math.min(Size(14), height * 0.55) }];
    if (disable) {
      return (
        <Touch style={styles.middle} onPress={() => onPress?.()} disabled={!onPress}>
          <Text style={text} numberOfLines={1}>
            {this.shown}
          </Text>
        </Touch>
      );
    }
    return (
      <TextInput
        keyboardType="number-pad"
        maxLength={9}
        selectTextOnFocus
        placeholderTextColor={colours.hint}
        {...focusprops}
        style={[styles.middle, text]}
        value={this.shown}
        onChangeText={this.type}
        onFocus={() => onFocus?.()}
        onBlur={this.leave}
      />
    );
  }

  override render() {
    const { width = 110, height = 30, borderColor = colours.outline, style } = this.props;
    const button = Math.min(height, width * 0.3);
    return (
      <View style={[styles.stepper, { width, height, borderColor }, style]}>
        {this.renderButton(-1, button)}
        {this.renderCount(height)}
        {this.renderButton(1, button)}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', borderWidth: 1, borderRadius: 4, backgroundColor: colours.white },
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 3 },
  middle: { flex: 1, minWidth: 0, justifyContent: 'center' },
  count: { padding: 0, color: colours.ink, textAlign: 'center' },
  faded: { opacity: 0.35 },
});
