import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

export interface HeaderCell {
  value?: string | number | null;
  color?: string;
}

interface TopTableViewProps {
  /** Titles and values in turn. */
  headerData: HeaderCell[];
  style?: StyleProp<ViewStyle>;
}

/** What a record is about, two pairs of title and value in a row. */
export const TopTableView = ({ headerData, style }: TopTableViewProps) => (
  <View style={[styles.table, style]}>
    {headerData.map(({ value, color }, index) => (
      <View key={index} style={[styles.cell, index % 2 === 0 && styles.title]}>
        <Text style={[styles.text, { color: color ?? (index % 2 === 0 ? '#5A6984' : '#1C2838') }]}>
          {value}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  table: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: 8 },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '25%',
    minHeight: 36,
    padding: 4,
    borderBottomWidth: 1,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  title: { backgroundColor: '#F7F9FC' },
  text: { ...text.note, textAlign: 'center' },
});
