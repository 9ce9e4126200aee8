import { Component, type ReactNode } from 'react';
import {
  StyleSheet,
  Text,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { IconFont } from '../IconFont';
import { PressText } from '../press/PressText';
import { Touch } from '../press/Touch';

interface ExpandableTextProps {
  /** A new one is measured anew. What shows are the children. */
  content?: string | null;
  numberOfLines?: number;
  lineHeight?: number;
  style?: StyleProp<TextStyle>;
  viewStyle?: StyleProp<ViewStyle>;
  viewOpenStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  iconOpenStyle?: StyleProp<ViewStyle>;
  iconCloseStyle?: StyleProp<ViewStyle>;
  iconSize?: number;
  iconOpenColor?: string;
  iconCloseColor?: string;
  children?: ReactNode;
}

interface State {
  content?: string | null;
  open: boolean;
  /** Unknown until the text was laid out. */
  long?: boolean;
  /** The text was seen whole. Until then it is measured unseen, so that a long one doesn't flash. */
  wasShort?: boolean;
}

/** A text cut to a few lines, with a triangle that opens and closes it where that is not all. */
export class ExpandableText extends Component<ExpandableTextProps, State> {
  override state: State = { content: this.props.content, open: false };
  private readonly lines = this.props.numberOfLines ?? 1;
  private readonly lineHeight = this.props.lineHeight ?? 18;

  static getDerivedStateFromProps = ({ content }: ExpandableTextProps, state: State) =>
    content === state.content ? null : { content, long: undefined };

  private measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (this.state.long !== undefined) return;
    const long = Math.trunc(nativeEvent.layout.height) > (this.lineHeight + 1) * this.lines;
    this.setState({ long, wasShort: !long });
  };

  private toggle = () => this.setState(({ open }) => ({ open: !open }));

  private renderToggle() {
    const { iconStyle, iconSize = 10, iconOpenColor = '#FCAB52', iconCloseColor = '#C4AE9F' } = this.props;
    const { open } = this.state;
    return (
      <Touch
        aria-label={open ? '收起' : '展开'}
        onPress={this.toggle}
        hitSlop={14}
        style={[
          styles.toggle,
          open && styles.atEnd,
          iconStyle,
          open ? this.props.iconOpenStyle : this.props.iconCloseStyle,
        ]}
      >
        <IconFont
          name="sanjiaoxing"
          size={iconSize}
          color={open ? iconOpenColor : iconCloseColor}
          style={open && styles.turned}
        />
      </Touch>
    );
  }

  override render() {
    const { content, style, viewStyle, viewOpenStyle, children } = this.props;
    const { open, long, wasShort } = this.state;
    const { lineHeight } = this;
    if (!long || !content) {
      const unseen = long === undefined && !wasShort;
      return (
        <View style={viewStyle}>
          <Text onLayout={this.measure} style={[style, { lineHeight, opacity: unseen ? 0 : 1 }]}>
            {children}
          </Text>
        </View>
      );
    }
    return (
      <View style={[styles.long, open ? viewOpenStyle : styles.row, viewStyle]}>
        <PressText
          onPress={this.toggle}
          numberOfLines={open ? undefined : this.lines}
          style={[style, !open && styles.fill, { lineHeight }]}
        >
          {children}
        </PressText>
        {this.renderToggle()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // What stands around it may centre its content: then the text would be as wide as its one line.
  long: { alignSelf: 'stretch' },
  row: { flexDirection: 'row' },
  fill: { flex: 1 },
  toggle: { alignSelf: 'center', marginRight: -5, paddingVertical: 2, paddingHorizontal: 8 },
  atEnd: { alignSelf: 'flex-end' },
  turned: { transform: [{ rotate: '180deg' }] },
});
