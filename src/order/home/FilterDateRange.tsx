import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { Touch } from '@/ui/press/Touch';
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
    flex: 2,
    borderRadius: 3,
    backgroundColor: '#F4F6F9',
    color: '#333',
    fontSize: Size(12),
    lineHeight: Size(30),
    textAlign: 'center',
    overflow: 'hidden',
  },
  year: { flex: 3 },
  to: { marginHorizontal: 6, color: '#798AA5', fontSize: Size(12) },
});
