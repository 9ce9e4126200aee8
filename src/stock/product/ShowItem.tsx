/*
 * Draws a label with its value, either as plain text or as an amount that can be typed. Both kinds
 * take the same layout props and get their width from widthOf, by default half a line, so that
 * they can be mixed in one wrapping row. Neither keeps the value itself: the editable one reports
 * typing through onChangeText and shows what its owner passes back.
 */
import { createRef, PureComponent } from 'react';
import {
  StyleSheet,
  Text,
  View,
  type ColorValue,
  type StyleProp,
  type TextInput,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { PriceInput } from '../PriceInput';

interface ItemProps {
  /** With its colon. */
  label: string;
  /** As wide as it is, and not half a line. */
  autoWidth?: boolean;
  /** The width of the line, where it is not that of what it stands in. */
  scWidth?: number;
  /**
   * Applied after the computed width, so a width given here wins.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * A scWidth of 360 gives 180; without one, or with 0, the item takes 50% of its parent. autoWidth
 * goes before both.
 */
const widthOf = ({ autoWidth, scWidth }: ItemProps) =>
  autoWidth ? undefined : { width: scWidth ? scWidth / 2 : ('50%' as const) };

interface ShowItemProps extends ItemProps {
  value?: unknown;
  /**
   * Stands there when isDataValid rejects the value.
   */
  defaultValue?: string;
  numberOfLines?: number;
  fontColor?: ColorValue;
  valueStyle?: StyleProp<TextStyle>;
}

/** A label with its value. Two of them share a line. */
export const ShowItem = ({
  value,
  defaultValue = '无',
  numberOfLines = 1,
  fontColor = colours.ink,
  valueStyle,
  ...item
}: ShowItemProps) => (
  <View style={[styles.item, widthOf(item), item.style]}>
    <Text style={text.label}>{item.label}</Text>
    <Text numberOfLines={numberOfLines} style={[styles.value, { color: fontColor }, valueStyle]}>
      {isDataValid(value) ? String(value) : defaultValue}
    </Text>
  </View>
);

interface ShowEditItemProps extends ItemProps {
  value?: unknown;
  /** Stands there while there is no value. */
  placeholder?: string;
  /** Gets amounts alone. */
  onChangeText(text: string): void;
  /**
   * 0 locks the field just as false does, which allows a condition such as `count && isOwner`.
   * Left out, it means editable.
   */
  editable?: boolean | 0;
  iconColor?: string;
  inputStyle?: StyleProp<TextStyle>;
}

/** A label with an amount that the user types. */
export class ShowEditItem extends PureComponent<ShowEditItemProps> {
  /**
   * Shared by focus(), blur() and the pencil, which puts the cursor into the field.
   */
  private readonly input = createRef<TextInput>();

  /**
   * For owners that hold a ref to the item; does nothing while the input is not mounted.
   */
  focus = () => this.input.current?.focus();
  blur = () => this.input.current?.blur();

  override render() {
    const {
      value,
      placeholder,
      onChangeText,
      editable = true,
      iconColor = colours.blue,
      inputStyle,
      ...item
    } = this.props;
    // A locked field has a gap of the pencil's width in its place, so inputs line up whether they
    // are locked or not.
    return (
      <View style={[styles.item, widthOf(item), item.style]}>
        <Text style={text.label}>{item.label}</Text>
        <PriceInput
          ref={this.input}
          aria-label={item.label}
          value={isDataValid(value) ? String(value) : ''}
          placeholder={placeholder}
          placeholderTextColor={colours.hint}
          onChangeText={onChangeText}
          editable={Boolean(editable)}
          style={[styles.input, inputStyle]}
        />
        {editable ? (
          <Touch aria-label={`编辑${item.label}`} onPress={this.focus} hitSlop={8}>
            <IconFont name="bianji" size={Size(16)} color={iconColor} />
          </Touch>
        ) : (
          <View style={{ width: Size(16) }} />
        )}
      </View>
    );
  }
}

/**
 * `minWidth: 0` lets the input shrink with its half of the line instead of pushing the pencil out.
 */
const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', minHeight: 24, paddingRight: 8 },
  value: { ...text.value, flex: 1, paddingHorizontal: 5 },
  input: {
    ...text.input,
    flex: 1,
    minWidth: 0,
    height: 36,
    marginVertical: 4,
    paddingVertical: 0,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
});
