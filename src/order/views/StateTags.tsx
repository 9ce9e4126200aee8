import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { text } from '@/ui/text';

/** What goes on with a line beside its progress: a report, an urgency, a change. */
export function StateTags({ rowData }: { rowData: Record<string, any> }) {
  const tags = ['order_reporting_state', 'order_urgent_state', 'order_change_state']
    .map((field) => rowData[field])
    .filter(isDataValid);
  if (!tags.length) return null;
  return (
    <View style={styles.box}>
      {tags.map((tag, index) => (
        <Text key={index} style={[styles.tag, index > 0 && styles.ruled]}>
          {tag}
        </Text>
      ))}
    </View>
  );
}

const blue = '#00BDE5';

const styles = StyleSheet.create({
  box: { flexDirection: 'row', borderWidth: StyleSheet.hairlineWidth, borderColor: blue, borderRadius: 3 },
  tag: { ...text.tag, paddingHorizontal: 5, color: blue },
  ruled: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: blue },
});
