import { StyleSheet, View } from 'react-native';
import { NoScaleText } from '@/ui/list/NoScaleText';
import { text } from '@/ui/text';

/** What a colour of a chart stands for. */
export const Legend = ({ color, text: label }: { color: string; text: string }) => (
  <View style={styles.entry}>
    <View style={[styles.square, { backgroundColor: color }]} />
    <NoScaleText style={text.note}>{label}</NoScaleText>
  </View>
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  square: { width: 8, height: 8 },
});
