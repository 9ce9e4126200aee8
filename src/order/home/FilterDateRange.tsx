import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Role } from '../records';
import { FilterSectionTitle } from './FilterSectionTitle';
import type { Period } from './orderFilter';

interface FilterDateRangeProps extends Period {
  roleType: Role;
  onEditDatePress(field: keyof Period): void;
}

/** The period of the filter; a tap on a date changes it. */
export function FilterDateRange({ roleType, startTime, endTime, onEditDatePress }: FilterDateRangeProps) {
  const date = (field: keyof Period, text: string) => {
    // Year, month and day stand in boxes of their own for the staff.
    const parts = roleType === 'in' ? text.split('-') : [text];
    return (
      <Touch
        aria-label={`${field === 'startTime' ? '开始日期' : '结束日期'}${text}`}
        style={[basestyle.horizontal, styles.date]}
        onPress={() => onEditDatePress(field)}
      >
        {parts.map((part, index) => (
          <Text key={index} style={[styles.box, index === 0 && styles.year]}>
            {part}
          </Text>
        ))}
      </Touch>
    );
  };
  return (
    <View>
      <FilterSectionTitle roleType={roleType} title="时间区间" label="time" />
      <View style={basestyle.horizontal}>
        {date('startTime', startTime)}
        <Text style={styles.to}>至</Text>
        {date('endTime', endTime)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  date: { flex: 1, gap: 3, minHeight: 40 },
  box: {
    ...text.value,
    flex: 2,
    borderRadius: 3,
    backgroundColor: colours.tint,
    lineHeight: Size(30),
    textAlign: 'center',
    overflow: 'hidden',
  },
  year: { flex: 3 },
  to: { ...text.note, marginHorizontal: 6 },
});
