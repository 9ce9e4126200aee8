import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

/** What the user can search the plans for. */
export interface TicketTexts {
  vehicle: string;
  planno: string;
  customerName: string;
}

const boxes: [name: keyof TicketTexts, title: string, hint: string, flex: number][] = [
  ['vehicle', '车辆', '搜索车牌号', 1],
  ['planno', '计划单号', '搜索计划单号', 1.2],
  ['customerName', '客户', '搜索客户', 0.9],
];

interface TicketFilterProps {
  values: TicketTexts;
  onType(name: keyof TicketTexts, typed: string): void;
  onSearch(): void;
}

/** The three search boxes above the plans. */
export const TicketFilter = ({ values, onType, onSearch }: TicketFilterProps) => (
  <View style={styles.bar}>
    {boxes.map(([name, title, hint, flex]) => (
      <View key={name} style={[styles.box, { flex }]}>
        <Text style={text.note}>{title}</Text>
        <TextInput
          placeholder={hint}
          placeholderTextColor={colours.hint}
          underlineColorAndroid="transparent"
          returnKeyType="search"
          value={values[name]}
          onChangeText={(typed) => onType(name, typed)}
          onSubmitEditing={onSearch}
          style={styles.input}
        />
      </View>
    ))}
    <Touch onPress={onSearch} style={styles.search}>
      <IconFont name="sousuo1" size={Size(18)} color={AppColor} />
      <Text style={text.note}>搜索</Text>
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  bar: { ...basestyle.horizontal, marginBottom: 10, paddingLeft: 10, backgroundColor: colours.white },
  box: {
    minWidth: 0,
    marginRight: 8,
    paddingTop: 6,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  input: { ...text.input, fontSize: text.value.fontSize, minWidth: 0, height: 36, padding: 0 },
  search: { alignItems: 'center', justifyContent: 'center', gap: 2, width: 48, height: 56 },
});
