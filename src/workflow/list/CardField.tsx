import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';

interface CardFieldProps {
  label: string;
  value: string | number;
  /** Two of them fill a line; else each is as wide as its text. */
  half?: boolean;
}

/** A label with its value on a card. */
export const CardField = ({ label, value, half }: CardFieldProps) => (
  <View style={[styles.field, half && styles.half]}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  field: { flexDirection: 'row', gap: 6, maxWidth: '100%', paddingRight: 12 },
  half: { width: '50%' },
  label: { color: '#94A3B5', fontSize: Size(12), lineHeight: Size(18) },
  value: { flexShrink: 1, color: '#445168', fontSize: Size(12), lineHeight: Size(18) },
});
