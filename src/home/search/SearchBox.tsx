import { StyleSheet, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { ClearMark } from '@/ui/marks/ClearMark';

interface SearchBoxProps {
  value: string;
  onChangeText(text: string): void;
}

export const SearchBox = ({ value, onChangeText }: SearchBoxProps) => (
  <View style={styles.bar}>
    <View style={styles.box}>
      <IconFont name="search" color="#A6ADC3" size={Size(16)} />
      <TextInput
        autoFocus
        value={value}
        onChangeText={onChangeText}
        placeholder="请输入关键词搜索"
        placeholderTextColor="#A6ADC3"
        underlineColorAndroid="transparent"
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        style={basestyle.textInput}
      />
      <ClearMark value={value} onPress={() => onChangeText('')} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 12, paddingVertical: 8, backgroundColor: '#fff' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: '#F5F6FA',
  },
});
