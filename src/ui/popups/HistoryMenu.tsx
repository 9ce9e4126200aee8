import { use, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Size } from '@/base/constStr';
import { spendTap } from '@/base/taps';
import { optionText, type Option } from '@/kit/options';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { ClosePopupContext } from '@/ui/overlay/AnchoredPopup';
import { OptionText } from '@/ui/popups/MenuOption';
import { MenuTriggerView, type MenuTriggerViewProps } from '@/ui/popups/MenuTriggerView';
import { Touch } from '@/ui/press/Touch';
import type { StoredList } from '@/kit/StoredList';

interface HistoryMenuProps<Item extends Option> extends Omit<
  MenuTriggerViewProps,
  'data' | 'url' | 'onSelect' | 'renderOptionRow'
> {
  ref?: Ref<MenuTriggerView>;
  history: StoredList<Item>;
  /** Those that it offers now, if not all. */
  items?: Item[];
  onSelect(item: Item): void;
  /** Draws one that shows more than its text. */
  renderItem?(item: Item, isCurrent: boolean): ReactNode;
}

/** Offers what was filled in before. Each item can be taken out for good. */
export const HistoryMenu = <Item extends Option>({
  history,
  items = history.items,
  renderItem,
  ...menu
}: HistoryMenuProps<Item>) => (
  <MenuTriggerView
    {...menu}
    data={items}
    renderOptionRow={(item: Item, _, isCurrent) => (
      <View style={styles.row}>
        <View style={styles.item}>
          {renderItem?.(item, isCurrent) ?? (
            <OptionText text={optionText(item, menu)} isCurrent={isCurrent} />
          )}
        </View>
        <DeleteMark
          text={optionText(item, menu)}
          isLast={items.length === 1}
          onPress={() => void history.forget(item)}
        />
      </View>
    )}
  />
);

interface DeleteMarkProps {
  text: string;
  isLast: boolean;
  onPress(): void;
}

/** Without an item left there is nothing to offer any more. */
function DeleteMark({ text, isLast, onPress }: DeleteMarkProps) {
  const close = use(ClosePopupContext);
  return (
    <Touch
      aria-label={`删除${text}`}
      hitSlop={8}
      onPress={() => {
        // The next one moves under the finger.
        spendTap();
        if (isLast) close();
        onPress();
      }}
    >
      <IconFont name="times-circle" size={Size(16)} color={colours.faint} />
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  item: { flex: 1 },
});
