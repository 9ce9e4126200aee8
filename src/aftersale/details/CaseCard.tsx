import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { Fields, type FieldList } from '@/ui/Fields';
import { text } from '@/ui/text';

interface CaseCardProps {
  title?: string;
  fields?: FieldList;
  /** How many characters the longest label of the page has. */
  letters?: number;
  /** Stands for a value that is missing. */
  empty?: string;
  children?: ReactNode;
}

/** A part of a case that is only looked at. Its values can be copied. */
export const CaseCard = ({ title, fields = [], letters = 8, empty = '', children }: CaseCardProps) => (
  <View style={styles.card}>
    {title && <Text style={text.heading}>{title}</Text>}
    {fields.length > 0 && (
      <Fields selectable fields={fields} empty={empty} labelWidth={Size(13 * (letters + 1.5))} />
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({ card: { ...basestyle.card, gap: 8, marginTop: 10, padding: 12 } });
