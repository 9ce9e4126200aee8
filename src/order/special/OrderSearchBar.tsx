import { StyleSheet, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

export type OrderSearch = { orderNumber: string; customer: string };

interface OrderSearchBarProps {
  start: Partial<OrderSearch>;
  focus?: keyof OrderSearch;
  onType(field: keyof OrderSearch, text: string): void;
  onSearch(): void;
}

const fields = [
  { name: 'orderNumber', placeholder: '输入订单编号搜索' },
  { name: 'customer', placeholder: '输入客户姓名搜索' },
] as const;

/** Finds orders by number and by customer. */
export const OrderSearchBar = ({ start, focus, onType, onSearch }: OrderSearchBarProps) => (
  <View style={styles.bar}>
    {fields.map(({ name, placeholder }) => (
      <TextInput
        key={name}
        defaultValue={start[name]}
        autoFocus={name === focus}
        placeholder={placeholder}
        placeholderTextColor={colours.hint}
        underlineColorAndroid="transparent"
        returnKeyType="search"
        onChangeText={(text) => onType(name, text)}
        onSubmitEditing={onSearch}
        style={styles.input}
      />
    ))}
    <Touch style={styles.search} onPress={onSearch} aria-label="搜索">
      <IconFont name="sousuo1" size={Size(18)} color={colours.blue} />
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  bar: { ...basestyle.pageSearch, flexDirection: 'row', alignItems: 'center' },
  input: {
    ...text.input,
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 10,
    paddingVertical: 0,
    borderRightWidth: 1,
    borderColor: colours.rule,
  },
  search: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
});
