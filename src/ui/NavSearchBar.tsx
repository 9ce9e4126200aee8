import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from './basestyle';
import { colours } from './colours';
import { BarButton } from './NavBarButton';
import { Touch } from './press/Touch';

interface NavSearchBarProps {
  placeholder?: string;
  goback?(): void;
  onChangeText?(text: string): void;
  doSearch?(): void;
  doCancel?(): void;
}

/** A top bar that is a search box. */
export const NavSearchBar = ({
  placeholder = '输入搜索条件',
  goback,
  onChangeText,
  doSearch,
  doCancel,
}: NavSearchBarProps) => (
  <View style={[basestyle.navbarView, { backgroundColor: AppColor }]}>
    <BarButton iconName="return" iconSize={Size(20)} onButtonPress={goback} />
    <View style={basestyle.searchView}>
      <TextInput
        autoFocus
        placeholder={placeholder}
        placeholderTextColor={colours.hint}
        underlineColorAndroid="transparent"
        returnKeyType="search"
        onChangeText={onChangeText}
        onSubmitEditing={() => doSearch?.()}
        style={basestyle.searchInput}
      />
      <Touch onPress={() => doSearch?.()} hitSlop={styles.reach} style={styles.search}>
        <Text style={[styles.text, { color: AppColor }]}>搜索</Text>
      </Touch>
    </View>
    <BarButton buttonTitle="取消" onButtonPress={doCancel} />
  </View>
);

const styles = StyleSheet.create({
  search: { height: 32, justifyContent: 'center', paddingLeft: 10 },
  reach: { top: 8, bottom: 8, right: 10 },
  text: { fontSize: Size(14) },
});
