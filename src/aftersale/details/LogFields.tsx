import { StyleSheet, Text } from 'react-native';
import { Fields, type Field } from '@/ui/Fields';
import { text } from '@/ui/text';

interface LogFieldsProps {
  /** Stands above the fields that belong to it. */
  title?: string;
  fields?: Field[];
}

export const LogFields = ({ title, fields = [] }: LogFieldsProps) => (
  <>
    {title && <Text style={styles.title}>{title}</Text>}
    <Fields selectable labelWidth={140} empty="" fields={fields} />
  </>
);

const styles = StyleSheet.create({ title: { ...text.value, marginTop: 6, fontWeight: 'bold' } });
