import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';

interface LabelledValueProps {
  label: string;
  value?: string | number;
}

/** A field of an order on a card. Two share a line where both are short. */
export const LabelledValue = ({ label, value }: LabelledValueProps) => (
  <Text style={styles.field}>
    <Text style={styles.label}>{`${label}: `}</Text>
    {value}
  </Text>
);

/** Keeps the fields that belong together on a line, where they fit. */
export const FieldLine = ({ children }: { children: ReactNode }) => (
  <View style={styles.line}>{children}</View>
);

const styles = StyleSheet.create({
  field: { minWidth: '50%', paddingRight: 8, color: '#445168', fontSize: Size(12), lineHeight: Size(20) },
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  label: { color: '#94A3B5' },
});
