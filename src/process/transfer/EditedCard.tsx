import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Option } from '@/kit/options';
import { basestyle } from '@/ui/basestyle';
import { RowButton } from '@/ui/press/RowButton';
import { BottomEditView } from '@/workflow/parts';

/** A value of a record that the user fills in where it stands. */
export interface EditedField<Row> {
  field: keyof Row & string;
  title: string;
  showType: 'textinput' | 'radio' | 'select';
  optional?: true;
  /** What becomes of a typed text. */
  typed?(text: string, before: string): string;
  /** What a select offers. */
  options?: Option[];
}

/** What is asked of the user while the field is empty. */
export const wishOf = <Row,>({ showType, title }: EditedField<Row>) =>
  `请${showType === 'textinput' ? '输入' : '选择'}${title}`;

interface EditedCardProps<Row> {
  /** As it stands, with what was typed. */
  row: Row;
  fields: EditedField<Row>[];
  isOpen: boolean;
  /** It may only be looked at. */
  isFixed: boolean;
  header: ReactNode;
  /** Stand beside the one that edits and saves. */
  buttons?: ReactNode;
  /** Stands between the head and the fields. */
  children?: ReactNode;
  /** Stands below the fields. */
  foot?: ReactNode;
  onEdit(field: keyof Row & string, value: unknown): void;
  /** Opens the fields, or saves them. */
  onSave(): void;
}

/** A record with fields that are filled in on its card. */
export const EditedCard = <Row extends object>({
  row,
  fields,
  isOpen,
  isFixed,
  header,
  buttons,
  children,
  foot,
  onEdit,
  onSave,
}: EditedCardProps<Row>) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <View style={styles.header}>{header}</View>
      {buttons}
      {!isFixed && <RowButton filled={isOpen} text={isOpen ? '保存' : '编辑'} onPress={onSave} />}
    </View>
    {children}
    <View>
      {fields.map(({ field, title, showType, options, typed = (text) => text }) => {
        const change = (value: unknown) => onEdit(field, value);
        return (
          <BottomEditView
            key={field}
            noColon
            label={field}
            title={title}
            value={row[field] as string | number | null}
            data={options}
            edit={isOpen}
            showType={showType}
            onChangeText={(text) => change(typed(text, String(row[field] ?? '')))}
            onSelect={change}
          />
        );
      })}
    </View>
    {foot}
  </View>
);

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 10, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  header: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
});
