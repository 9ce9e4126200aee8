import { Component, type ReactNode } from 'react';
import { FlatList, type StyleProp, type ViewStyle } from 'react-native';
import { screenHeight } from '@/base/constStr';
import { isCurrent, optionText, type Option } from '@/kit/options';
import { AnchoredPopup } from '../overlay/AnchoredPopup';
import type { Rect } from '../overlay/place';
import { MenuOption, optionHeight, OptionText } from './MenuOption';

export interface ItemMenuModalProps<Item extends Option = any> {
  /** Where a record holds its text. */
  label?: string;
  /** The text of the current choice. */
  content?: string;
  /** Look and place of the menu; see `AnchoredPopup`. */
  modalStyle?: StyleProp<ViewStyle>;
  /** Drawn above the items, such as a search box. */
  listHeader?(): ReactNode;
  /** Holds over the items that the menu was opened with, also when it changes meanwhile. */
  menuList?: Item[];
  privateMenuItem?(item: Item, index: number, isCurrent: boolean): ReactNode;
}

interface Opened<Item> {
  items: Item[];
  place?: Rect;
  pick(item: Item): void;
}

const noItems: never[] = [];
const maxHeight = 0.4 * screenHeight;

/** A list of items beside a place in the window, opened by reference. */
export class ItemMenuModal<Item extends Option = any> extends Component<
  ItemMenuModalProps<Item>,
  Opened<Item>
> {
  override state: Opened<Item> = { items: noItems, pick: () => {} };

  onShow = (items: Item[], place: Rect, pick: (item: Item) => void) => this.setState({ items, place, pick });

  close = () => this.setState({ place: undefined });

  private renderItem = ({ item, index }: { item: Item; index: number }) => {
    const { label, content, privateMenuItem } = this.props;
    const current = isCurrent(item, content, { label });
    return (
      <MenuOption onSelect={() => this.state.pick(item)}>
        {privateMenuItem?.(item, index, current) ?? (
          // Some names differ at their end alone.
          <OptionText text={optionText(item, { label })} isCurrent={current} numberOfLines={3} />
        )}
      </MenuOption>
    );
  };

  override render() {
    const { items, place } = this.state;
    const { modalStyle, listHeader, menuList = items, content } = this.props;
    // A short menu opens below even where little room is left.
    const height = listHeader ? maxHeight : Math.min(menuList.length * optionHeight, maxHeight);
    return (
      <AnchoredPopup anchor={place} height={height} style={modalStyle} onClose={this.close}>
        {listHeader?.()}
        <FlatList
          data={menuList}
          extraData={content}
          renderItem={this.renderItem}
          keyExtractor={(_, index) => String(index)}
          initialNumToRender={50}
          keyboardShouldPersistTaps="handled"
          style={{ maxHeight }}
        />
      </AnchoredPopup>
    );
  }
}
