import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { PagedList } from '@/kit/PagedList';
import { basestyle } from '@/ui/basestyle';
import { colours, linkColor } from '@/ui/colours';
import { ClearMark } from '@/ui/marks/ClearMark';
import { PressText } from '@/ui/press/PressText';
import { text } from '@/ui/text';

interface PriceSearchBarProps {
  list: PagedList<any, any>;
  onSearch(): void;
  onCancel(): void;
}

/** Takes the place of the filters while the user searches. */
export function PriceSearchBar({ list, onSearch, onCancel }: PriceSearchBarProps) {
  const [typed, setTyped] = useState<string>(list.query.searchKey);
  const type = (key: string) => {
    setTyped(key);
    void list.type('searchKey', key);
  };
  const cancel = () => {
    type('');
    onCancel();
  };
  return (
    <View style={styles.bar}>
      <PressText style={[styles.button, { color: linkColor() }]} onPress={cancel}>
        取消
      </PressText>
      <View style={styles.box}>
        <TextInput
          autoFocus
          value={typed}
          placeholder="请输入搜索关键字"
          placeholderTextColor={colours.hint}
          returnKeyType="search"
          onChangeText={type}
          onSubmitEditing={onSearch}
          style={basestyle.searchInput}
        />
        <ClearMark value={typed} onPress={() => type('')} />
      </View>
      <PressText style={[styles.button, { color: linkColor() }]} onPress={onSearch}>
        搜索
      </PressText>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...basestyle.horizontal, height: 48, backgroundColor: colours.white },
  box: { ...basestyle.searchView, backgroundColor: colours.tint },
  button: { ...text.body, paddingHorizontal: 14, paddingVertical: 12 },
});
