import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import type { RowForm } from '@/ui/form/RowForm';
import type { Row } from '@/ui/form/rows';
import { RowInput } from '@/ui/rows/RowInput';
import { text } from '@/ui/text';
import { Notice } from './Notice';

const doors = {
  Gzm: '钢质门',
  Gzm2: '钢质门2',
  Vkq: '品牌门',
  Vkq2: '品牌门2',
  Vkq3: '品牌门3',
  Vkq4: '品牌门4',
  Vkq5: '品牌门5',
  Fhm: '防火门',
  FhmEntrance: '入户防火门',
};

export type Door = keyof typeof doors;

interface Host {
  form: RowForm<any>;
  readOnly: boolean;
}

/** Titles of the measured parts, by the beginnings of their fields. */
type Parts = Record<string, string>;

const allDoors = Object.keys(doors) as Door[];

/** "leafFhm"; a part without a name of its own leaves "fhm". */
const fieldOf = (part: string, door: Door) => (part ? part + door : door[0]!.toLowerCase() + door.slice(1));

/** What a form starts with that has such a table. */
export const noThickness = (parts: Parts, kinds = allDoors): Record<string, string> =>
  Object.fromEntries(Object.keys(parts).flatMap((part) => kinds.map((door) => [fieldOf(part, door), ''])));

/** Whoever fills in the thickness of a leaf is warned. */
export const thicknessNotice = ({ readOnly }: { readOnly: boolean }): Row<{}> => ({
  kind: 'own',
  shown: !readOnly,
  render: () => (
    <Notice
      color={colours.red}
      text={
        '备注：以下"门扇厚度"请按实际填写，如50则填写48，70则填写68，否则合同约定与实际供货门扇厚度不一致，会面临较大的履约风险，引发合同纠纷'
      }
    />
  ),
});

/** How thick the parts of each kind of door are: a table with a line for each kind. */
export function thicknessRows({ form, readOnly }: Host, parts: Parts, kinds = allDoors): Row<{}>[] {
  const renderCell = (part: string, door: Door) => {
    const field = fieldOf(part, door);
    const value = String(form.values[field] ?? '');
    return readOnly ? (
      <Text key={part} style={[text.value, styles.cell]}>
        {value || '-'}
      </Text>
    ) : (
      <RowInput
        key={part}
        value={value}
        onChangeText={(typed) => form.set({ [field]: typed.trim() })}
        keyboardType="numeric"
        accessibilityLabel={`${doors[door]}${parts[part]}厚度`}
        style={[styles.cell, styles.input]}
      />
    );
  };
  const renderTable = () => (
    <View style={styles.table}>
      <View style={styles.line}>
        <Text style={[text.label, styles.door]}>厚度</Text>
        {Object.entries(parts).map(([part, title]) => (
          <Text key={part} style={[text.label, styles.cell]}>
            {title}
          </Text>
        ))}
      </View>
      {kinds.map((door) => (
        <View key={door} style={styles.line}>
          <Text style={[text.value, styles.door]}>{doors[door]}</Text>
          {Object.keys(parts).map((part) => renderCell(part, door))}
        </View>
      ))}
    </View>
  );
  return [thicknessNotice({ readOnly }), { kind: 'own', render: renderTable }];
}

const styles = StyleSheet.create({
  table: { marginBottom: 1, padding: 10, gap: 6, backgroundColor: colours.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  door: { width: '24%' },
  cell: { flex: 1, minWidth: 0, paddingVertical: 4, textAlign: 'center' },
  input: { ...text.input, height: 36, padding: 0, borderRadius: 4, backgroundColor: colours.tint },
});
