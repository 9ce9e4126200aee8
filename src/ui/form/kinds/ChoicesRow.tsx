import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isCurrent, optionText, type Option } from '@/kit/options';
import { colours } from '../../colours';
import { Chip, chipStyles } from '../../pickers/Chip';
import { PopupSelect } from '../../popups/PopupSelect';
import type { RowProps } from '../FormRow';
import { BoxTitle, RowFace } from '../RowFace';
import { textOf } from '../texts';

/** Keeps the options as they are, and not their texts. */
class OptionsSelect extends PopupSelect {
  protected override toChosen = (option: Option) => option;
}

export function ChoicesRow({ row, values, change }: RowProps<'choices'>) {
  const { label, title } = row;
  const options = (row.options ?? []) as Option[];
  const chosen: Option[] = values[row.field] ?? [];
  if (!row.chips) {
    return (
      <OptionsSelect
        multiCheck
        data={options}
        label={label}
        selDataArr={chosen}
        onSelect={change}
        localFilter={options.length > 10}
        ContextMenuStyle={{ marginLeft: 10, width: screenWidth - 20 }}
        showChildren
      >
        <RowFace row={row} isHasRightIcon content={textOf(row, values)} />
      </OptionsSelect>
    );
  }
  const keys = { label, selectLabel: 'id' };
  const isChosen = (option: Option) => chosen.some((other) => isCurrent(option, other, keys));
  const toggle = (option: Option) =>
    change(
      isChosen(option) ? chosen.filter((other) => !isCurrent(option, other, keys)) : [...chosen, option],
    );
  return (
    <View style={styles.box}>
      {title && <BoxTitle row={row} />}
      <View style={chipStyles.chips}>
        {options.map((option, index) => (
          <Chip
            key={index}
            isTick
            text={optionText(option, keys)}
            chosen={isChosen(option)}
            onPress={() => toggle(option)}
            inactiveBgColor={colours.tint}
            inactiveTextColor={colours.label}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: 1, padding: 10, backgroundColor: colours.white },
});
