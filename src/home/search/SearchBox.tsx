import { StyleSheet, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { ClearMark } from '@/ui/marks/ClearMark';

interface SearchBoxProps {
  value: string;
  onChangeText(text: string): void;
}

export const SearchBox = ({ value, onChangeText }: SearchBoxProps) => (
  <View style={styles.box}>
    <IconFont name="search" color={colours.faint} size={Size(16)} />
    <TextInput
      autoFocus
      value={value}
      onChangeText={onChangeText}
      placeholder="请输入关键词搜索"
      placeholderTextColor={colours.hint}
      underlineColorAndroid="transparent"
      returnKeyType="search"
      autoCapitalize="none"
      autoCorrect={false}
      style={basestyle.textInput}
    />
    <ClearMark value={value} onPress={() => onChangeText('')} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    ...basestyle.pageSearch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    paddingHorizontal: 12,
  },
});
