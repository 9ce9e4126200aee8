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
import { IconFont } from '../IconFont';
import { measure } from '../overlay/measure';
import { ItemMenuModal, type ItemMenuModalProps } from '../popups/ItemMenuModal';
import { Touch } from '../press/Touch';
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
    const { content, children, showType, contentStyle, placeholderTextColor = '#cdcdcd' } = this.props;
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
    return isHasRightIcon ? (
      <IconFont name="return-01" size={Size(14)} color={rightIconColor} />
    ) : (
      renderRightIcon?.()
    );
  }

  override render() {
    const { title, subTitle, showType, style, titleStyle, onLongPress } = this.props;
    const rightEnd = this.renderRightEnd();
    const line = (
      <>
        <Text style={[styles.title, titleStyle]}>{title}</Text>
        {subTitle?.()}
        <View style={[styles.value, rightEnd ? styles.gap : undefined]}>{this.renderValue()}</View>
        {rightEnd}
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

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 40,
    marginBottom: 1,
    paddingHorizontal: 10,
    paddingVertical: 2,
    backgroundColor: '#fff',
  },
  title: { maxWidth: '60%', color: '#666', fontSize: Size(14), lineHeight: Size(21) },
  value: { flex: 1, minWidth: 0, marginLeft: 10, justifyContent: 'center' },
  content: { color: '#1C2838', fontSize: Size(14), lineHeight: Size(21), textAlign: 'right' },
  input: { minHeight: 36, padding: 0 },
  gap: { marginRight: 4 },
  menu: { right: 10, left: screenWidth / 2 },
});
