import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { Fields, type FieldList } from '@/ui/Fields';
import { Picture } from '@/ui/pictures/Picture';
import type { PictureName } from '@/ui/pictures/pictures';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { StatusBadge, type StatusBadgeProps } from './StatusBadge';

export interface RowCardProps {
  /** Where it stands; without a text there is no badge. */
  status?: Omit<StatusBadgeProps, 'text'> & { text?: string };
  title?: string;
  /** Stands before the title. */
  icon?: PictureName;
  /** Stands behind the title. */
  aside?: ReactNode;
  fields?: FieldList;
  onPress(): void;
  children?: ReactNode;
}

/** What a process says of its card. */
export type Card = Partial<RowCardProps>;

/** An application in its list. All of it is pressed, but for the buttons, files and lines with an arrow on it. */
export const RowCard = ({ status, icon, title, aside, fields, onPress, children }: RowCardProps) => (
  <Touch holdsButtons onPress={onPress} style={styles.card}>
    <View style={styles.body}>
      <View style={styles.header}>
        {status?.text ? <StatusBadge {...status} text={status.text} /> : null}
        {icon && <Picture name={icon} size={15} />}
        <Text numberOfLines={1} style={[text.heading, styles.title]}>
          {title}
        </Text>
        {aside}
      </View>
      {fields && <Fields fields={fields} columns={2} empty="-" />}
    </View>
    {children}
  </Touch>
);

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, overflow: 'hidden' },
  body: { gap: 10, padding: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
});
