import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { formatValueStr } from '../form/formData';

interface ItemViewProps {
  title?: string;
  value?: any;
  labelWidth?: number;
}

/** A line of a detail: a label and a value. */
export function ItemView({ title, value, labelWidth = 90 }: ItemViewProps) {
  const text = formatValueStr(value) ?? '';
  return (
    <View style={lineStyles.line}>
      <Text style={[lineStyles.title, { width: labelWidth }]}>{title}</Text>
      <Text selectable style={lineStyles.value}>
        {typeof text === 'object' ? JSON.stringify(text) : String(text)}
      </Text>
    </View>
  );
}

export const lineStyles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 10, paddingVertical: 6 },
  title: { color: '#849AB7', fontSize: Size(13), lineHeight: Size(19) },
  value: { flex: 1, minWidth: 0, color: '#323C4D', fontSize: Size(13), lineHeight: Size(19) },
});
