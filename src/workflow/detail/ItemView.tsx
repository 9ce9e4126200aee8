import { StyleSheet, Text, View } from 'react-native';
import { text } from '@/ui/text';
import { formatValueStr } from '../form/formData';

interface ItemViewProps {
  title?: string;
  value?: unknown;
  valueColor?: string;
  labelWidth?: number;
}

/** A line of a detail: a label and a value. */
export function ItemView({ title, value, valueColor, labelWidth = 90 }: ItemViewProps) {
  const shown = formatValueStr(value) ?? '';
  return (
    <View style={styles.line}>
      <Text style={[text.label, { width: labelWidth }]}>{title}</Text>
      <Text selectable style={[text.value, styles.value, valueColor && { color: valueColor }]}>
        {typeof shown === 'object' ? JSON.stringify(shown) : String(shown)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 10, paddingVertical: 6 },
  value: { flex: 1, minWidth: 0 },
});
