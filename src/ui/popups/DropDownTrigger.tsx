import { Component, createRef, type ReactNode } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import type { Option } from '@/kit/options';
import { measure } from '../overlay/measure';
import { Touch } from '../press/Touch';
import { ItemMenuModal, type ItemMenuModalProps } from './ItemMenuModal';

interface DropDownTriggerProps<Item extends Option> extends ItemMenuModalProps<Item> {
  menuList: Item[];
  onPress?(item: Item): void;
  /** Called in place of opening a menu without items. */
  onEmptyDataPress?(): void;
  containerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Makes anything open a list of items beside it. The screen keeps what is picked. */
export class DropDownTrigger<Item extends Option = any> extends Component<DropDownTriggerProps<Item>> {
  private readonly face = createRef<View>();
  private readonly menu = createRef<ItemMenuModal<Item>>();

  private open = async () => {
    const { menuList, onEmptyDataPress } = this.props;
    const place = await measure(this.face.current!);
    if (!menuList?.length) return onEmptyDataPress?.();
    this.menu.current?.onShow(menuList, place, (item) => this.props.onPress?.(item));
  };

  override render() {
    const { containerStyle, children, onPress: _, onEmptyDataPress: __, ...menuProps } = this.props;
    return (
      <Touch ref={this.face} role="combobox" onPress={this.open} style={containerStyle}>
        {children}
        <ItemMenuModal ref={this.menu} {...menuProps} />
      </Touch>
    );
  }
}
