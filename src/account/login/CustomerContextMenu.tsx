import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { PopupTrigger } from '@/ui/overlay/PopupTrigger';
import { DropSearchBar } from '@/ui/popups/DropSearchBar';
import { MenuOption, OptionText } from '@/ui/popups/MenuOption';

interface CustomerContextMenuProps {
  phones: string[];
  onSelect(phone: string): void;
  onRemove(phone: string): void;
}

const listHeight = 250;
const searchHeight = 41;
const searchedFrom = 11;

/** Offers the phones that have logged in before. */
export function CustomerContextMenu({ phones, onSelect, onRemove }: CustomerContextMenuProps) {
  const [filterKey, setFilterKey] = useState('');
  if (!phones.length) return null;
  const filterList = phones.filter((phone) => phone.includes(filterKey.trim()));
  return (
    <PopupTrigger
      style={styles.trigger}
      popupHeight={listHeight + searchHeight}
      popupStyle={styles.popup}
      onClose={() => setFilterKey('')}
      renderPopup={() => (
        <>
          {phones.length >= searchedFrom && (
            <DropSearchBar
              placeholder="输入电话号码筛选"
              keyboardType="numeric"
              value={filterKey}
              onChangeText={setFilterKey}
            />
          )}
          <ScrollView style={styles.list} keyboardShouldPersistTaps="handled">
            {filterList.map((phone) => (
              <MenuOption key={phone} onSelect={() => onSelect(phone)} style={styles.row}>
                <OptionText text={phone} />
                <IconFont
                  name="fork"
                  color={colours.faint}
                  aria-label={`删除${phone}`}
                  onPress={() => onRemove(phone)}
                />
              </MenuOption>
            ))}
          </ScrollView>
        </>
      )}
    >
      <IconFont name="drop-down" color={colours.faint} size={Size(18)} />
    </PopupTrigger>
  );
}

const styles = StyleSheet.create({
  trigger: { width: 32, height: 44, alignItems: 'center', justifyContent: 'center' },
  popup: { width: screenWidth - 80, right: 50 },
  list: { minHeight: 40, maxHeight: listHeight },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
