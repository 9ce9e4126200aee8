import { StyleSheet, Text } from 'react-native';
import { Fields } from '@/ui/Fields';
import { text } from '@/ui/text';

interface LogFieldRowProps {
  name: string;
  value?: string | number;
  /** It stands above the rows that belong to it. */
  isMain?: boolean;
}

export const LogFieldRow = ({ name, value, isMain }: LogFieldRowProps) =>
  isMain ? (
    <Text style={styles.main}>{name}</Text>
  ) : (
    <Fields selectable labelWidth={140} empty="" fields={[[name, value]]} />
  );

const styles = StyleSheet.create({ main: { ...text.value, marginTop: 6, fontWeight: 'bold' } });
