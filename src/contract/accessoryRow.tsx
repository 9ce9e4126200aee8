import { TickBox } from '@/ui/form/kinds/ChoicesRow';
import { BoxTitle } from '@/ui/form/RowFace';
import type { Row } from '@/ui/form/rows';
import { accessories } from './options';

/** The accessories that the price of a door includes. The service takes their names in one text. */
export function accessoryRow<Field extends string>(
  { form, readOnly }: { form: { values: Record<Field, string> }; readOnly: boolean },
  field: Field,
  title: string,
): Row<Record<Field, string>> {
  const text = String(form.values[field] ?? '');
  if (readOnly) return { kind: 'show', title, text };
  const chosen = text.split('、');
  const toggle = (position: number) => {
    const isWanted = (name: string, index: number) => chosen.includes(name) !== (index === position);
    return { [field]: accessories.filter(isWanted).join('、') } as Record<Field, string>;
  };
  return {
    kind: 'own',
    field,
    missing: !text && `请选择${title}`,
    render: (set) => (
      <TickBox
        title={<BoxTitle row={{ kind: 'choices', field, title, options: accessories }} />}
        texts={accessories}
        isOn={(position) => chosen.includes(accessories[position]!)}
        onToggle={(position) => set(toggle(position))}
      />
    ),
  } as Row<Record<Field, string>>;
}
