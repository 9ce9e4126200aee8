import { StyleSheet, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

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
        placeholderTextColor="#CACACA"
        underlineColorAndroid="transparent"
        returnKeyType="search"
        onChangeText={(text) => onType(name, text)}
        onSubmitEditing={onSearch}
        style={styles.input}
      />
    ))}
    <Touch style={styles.search} onPress={onSearch} aria-label="搜索">
      <IconFont name="sousuo1" size={Size(18)} color="#58A0FF" />
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 44, marginBottom: 8, backgroundColor: '#fff' },
  input: {
    flex: 1,
    minWidth: 0,
    height: 24,
    paddingHorizontal: 10,
    paddingVertical: 0,
    borderRightWidth: 1,
    borderColor: '#EBEDF2',
    fontSize: Size(13),
  },
  search: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
});
