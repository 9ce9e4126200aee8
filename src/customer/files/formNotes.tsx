import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

/** How much of a customer's file is there. */
export const Progress = ({ percentage }: { percentage: number }) => (
  <View style={styles.progress}>
    <Text style={text.body}>
      填写进度:<Text style={styles.percentage}>{percentage && percentage.toFixed(2)}%</Text>
    </Text>
  </View>
);

/** Stands below the row that it is about. */
export const Warning = ({ text: words }: { text: string }) => <Text style={styles.warning}>{words}</Text>;

const styles = StyleSheet.create({
  progress: { alignItems: 'center', paddingVertical: 12 },
  percentage: { color: '#4299FF' },
  warning: { ...text.note, paddingHorizontal: 10, paddingVertical: 6, color: colours.red },
});
