import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { DropSearchBar } from '@/ui/popups/DropSearchBar';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface ApplyFilterBarProps {
  startDate: string;
  endDate: string;
  onDate(end: 'startDate' | 'endDate'): void;
  onType(text: string): void;
  onSearch(): void;
}

/** A period and a search text in one line. */
export const ApplyFilterBar = ({ startDate, endDate, onDate, onType, onSearch }: ApplyFilterBarProps) => (
  <View style={styles.bar}>
    <DateButton date={startDate} placeholder="开始时间" onPress={() => onDate('startDate')} />
    <Text style={styles.hint}>-</Text>
    <DateButton date={endDate} placeholder="截止时间" onPress={() => onDate('endDate')} />
    <IconFont name="drop-down" size={Size(10)} color={colours.faint} />
    <DropSearchBar
      placeholder="搜索订单号/客户"
      onChangeText={onType}
      onSubmitEditing={onSearch}
      onSearchPress={onSearch}
      style={styles.search}
    />
  </View>
);

interface DateButtonProps {
  date: string;
  placeholder: string;
  onPress(): void;
}

const DateButton = ({ date, placeholder, onPress }: DateButtonProps) => (
  <Touch style={styles.date} onPress={onPress} aria-label={`${placeholder}${date}`}>
    {date ? (
      <>
        <Text style={styles.day}>{date.slice(5)}</Text>
        <Text style={styles.hint}>{date.slice(0, 4)}</Text>
      </>
    ) : (
      <Text style={styles.hint}>{placeholder}</Text>
    )}
  </Touch>
);

const styles = StyleSheet.create({
  bar: { ...basestyle.pageSearch, flexDirection: 'row', alignItems: 'center' },
  date: { width: Size(62), height: 48, alignItems: 'center', justifyContent: 'center' },
  day: text.heading,
  hint: text.note,
  search: { flex: 1, marginBottom: 0 },
});
