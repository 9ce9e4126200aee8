import { createRef, PureComponent, type ReactNode } from 'react';
import {
  Keyboard,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextInputProps,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { Option } from '@/kit/options';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { measure } from '../overlay/measure';
import { ItemMenuModal, type ItemMenuModalProps } from '../popups/ItemMenuModal';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { RowInput } from './RowInput';

/** What the row itself takes. Everything else goes to the text or the input that shows its value. */
export interface ListRowProps<Item extends Option = any>
  extends Omit<TextInputProps, 'style' | 'onPress'>, Omit<ItemMenuModalProps<Item>, 'content'> {
  title?: string | number;
  /** Drawn right behind the title, such as a red "*". */
  subTitle?(): ReactNode;
  /** The value, or what an input starts with. */
  content?: string | number | null;
  /** Drawn in place of the value. */
  children?: ReactNode;
  /** Empty is "text". */
  showType?: 'text' | 'input' | 'onPress' | 'dropDown' | '';
  /** A tap on the row; in a drop-down row the item that was picked. */
  onPress?(item?: any): void;
  onLongPress?(): void;
  disabled?: boolean;
  /** A tap on a disabled row. */
  disOnPress?(): void;
  isHasRightIcon?: boolean;
  rightIconColor?: string;
  /** The right end of a row without an arrow. */
  renderRightIcon?(): ReactNode;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  contentStyle?: StyleProp<TextStyle>;
}

/** A row of a form or a detail: a title at the left, its value at the right. */
export class ListRow<Item extends Option = any> extends PureComponent<ListRowProps<Item>> {
  private readonly row = createRef<View>();
  private readonly menu = createRef<ItemMenuModal<Item>>();

  private pressed = () => {
    const { disabled, disOnPress, showType, onPress } = this.props;
    if (disabled) return disOnPress?.();
    if (showType === 'dropDown') return void this.openMenu();
    onPress?.();
  };

  private openMenu = async () => {
    Keyboard.dismiss();
    const place = await measure(this.row.current!);
    this.menu.current?.onShow(this.props.menuList ?? [], place, (item) => this.props.onPress?.(item));
  };

  private renderValue() {
    const { content, children, showType, contentStyle, placeholderTextColor = colours.hint } = this.props;
    if (children) return children;
    const rest = valueProps(this.props);
    if (showType !== 'input') {
      return (
        <Text {...(rest as TextProps)} style={[styles.content, contentStyle]}>
          {content}
        </Text>
      );
    }
    const start = 'value' in rest ? undefined : isDataValid(content) ? String(content) : '';
    return (
      <RowInput
        underlineColorAndroid="transparent"
        defaultValue={start}
        {...rest}
        allowFontScaling={false}
        placeholderTextColor={placeholderTextColor}
        style={[styles.content, styles.input, contentStyle]}
      />
    );
  }

  private renderRightEnd() {
    const { isHasRightIcon, rightIconColor = '#999', renderRightIcon } = this.props;
    if (isHasRightIcon) return <IconFont name="return-01" size={arrowSize} color={rightIconColor} />;
    // The values of all rows end at one line, with and without an arrow.
    return renderRightIcon ? renderRightIcon() : <View style={styles.noArrow} />;
  }

  override render() {
    const { title, subTitle, showType, style, titleStyle, onLongPress } = this.props;
    const line = (
      <>
        <Text style={[styles.title, titleStyle]}>{title}</Text>
        {subTitle?.()}
        <View style={styles.value}>{this.renderValue()}</View>
        {this.renderRightEnd()}
      </>
    );
    if (showType !== 'onPress' && showType !== 'dropDown') {
      return <View style={[styles.row, style]}>{line}</View>;
    }
    const { label, listHeader, menuList, privateMenuItem, modalStyle = styles.menu, content } = this.props;
    return (
      <Touch ref={this.row} style={[styles.row, style]} onPress={this.pressed} onLongPress={onLongPress}>
        {line}
        {showType === 'dropDown' && (
          <ItemMenuModal
            ref={this.menu}
            {...{ label, listHeader, menuList, privateMenuItem, modalStyle }}
            content={String(content ?? '')}
          />
        )}
      </Touch>
    );
  }
}

function valueProps({
  title,
  subTitle,
  content,
  children,
  showType,
  onPress,
  onLongPress,
  disabled,
  disOnPress,
  isHasRightIcon,
  rightIconColor,
  renderRightIcon,
  style,
  titleStyle,
  contentStyle,
  label,
  listHeader,
  menuList,
  privateMenuItem,
  modalStyle,
  ...rest
}: ListRowProps): TextInputProps {
  return rest;
}

const arrowSize = Size(14);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 40,
    marginBottom: 1,
    paddingHorizontal: 10,
    paddingVertical: 2,
    backgroundColor: colours.white,
  },
  title: { ...text.body, maxWidth: '60%', color: '#666' },
  value: { flex: 1, minWidth: 0, marginLeft: 10, marginRight: 4, justifyContent: 'center' },
  content: { ...text.body, color: '#1C2838', textAlign: 'right' },
  input: { minHeight: 34, padding: 0 },
  noArrow: { width: arrowSize },
  menu: { right: 10, left: screenWidth / 2 },
});
