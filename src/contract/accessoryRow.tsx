import { StyleSheet, View } from 'react-native';
import { colours } from '@/ui/colours';
import { BoxTitle } from '@/ui/form/RowFace';
import type { RowForm } from '@/ui/form/RowForm';
import type { Row } from '@/ui/form/rows';
import { Chip, chipStyles } from '@/ui/pickers/Chip';
import { accessories } from './options';

interface Host {
  form: RowForm<any>;
  readOnly: boolean;
}

/** The accessories that the price of a door includes. The service takes their names in one text. */
export function accessoryRow<Field extends string>(
  { form, readOnly }: Host,
  field: Field,
  title: string,
): Row<Record<Field, string>> {
  const text = String(form.values[field] ?? '');
  if (readOnly) return { kind: 'show', title, text };
  const chosen = text.split('、');
  const toggle = (name: string) => {
    const isWanted = (one: string) => chosen.includes(one) !== (one === name);
    return { [field]: accessories.filter(isWanted).join('、') } as Record<Field, string>;
  };
  return {
    kind: 'own',
    field,
    missing: !text && `请选择${title}`,
    render: (set) => (
      <View style={styles.box}>
        <BoxTitle row={{ kind: 'choices', field, title, options: accessories }} />
        <View style={chipStyles.chips}>
          {accessories.map((name) => (
            <Chip
              key={name}
              isTick
              text={name}
              chosen={chosen.includes(name)}
              onPress={() => set(toggle(name))}
              inactiveBgColor={colours.tint}
              inactiveTextColor={colours.label}
            />
          ))}
        </View>
      </View>
    ),
  } as Row<Record<Field, string>>;
}

const styles = StyleSheet.create({
  box: { marginBottom: 1, padding: 10, backgroundColor: colours.white },
});
