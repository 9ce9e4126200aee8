import { StyleSheet, Text, View } from 'react-native';
import { colours } from './colours';
import { Touch } from './press/Touch';
import { text } from './text';

interface RetryViewProps {
  text?: string;
  onRetry(): void;
}

/** A failed load: what went wrong, and a way to try again. */
export const RetryView = ({ text = '数据获取失败', onRetry }: RetryViewProps) => (
  <View style={styles.area}>
    <Text style={styles.text}>{text}</Text>
    <Touch onPress={() => onRetry()} style={styles.button}>
      <Text style={styles.buttonText}>点击刷新</Text>
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { ...text.body, color: '#999', textAlign: 'center' },
  button: { paddingHorizontal: 24, paddingVertical: 12 },
  buttonText: { ...text.body, color: colours.blue },
});
