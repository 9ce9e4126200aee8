import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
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

interface TickBoxProps {
  title?: ReactNode;
  texts: string[];
  isOn(position: number): boolean;
  onToggle(position: number): void;
}

/** Chips of which several may be chosen. */
export const TickBox = ({ title, texts, isOn, onToggle }: TickBoxProps) => (
  <View style={styles.box}>
    {title}
    <View style={chipStyles.chips}>
      {texts.map((text, position) => (
        <Chip
          key={position}
          isTick
          text={text}
          chosen={isOn(position)}
          onPress={() => onToggle(position)}
          inactiveBgColor={colours.tint}
          inactiveTextColor={colours.label}
        />
      ))}
    </View>
  </View>
);

export function ChoicesRow({ row, values, change }: RowProps<'choices'>) {
  const { label, title } = row;
  const offered = listOf<Option>(row.options);
  const chosen: Option[] = values[row.field] ?? [];
  if (!row.chips) {
    return (
      <OptionsSelect
        multiCheck
        data={offered}
        label={label}
        selDataArr={chosen}
        onSelect={change}
        localFilter={offered.length > 10}
        ContextMenuStyle={{ marginLeft: 10, width: screenWidth - 20 }}
        showChildren
      >
        <RowFace row={row} isHasRightIcon content={textOf(row, values)} />
      </OptionsSelect>
    );
  }
  const keys = { label, selectLabel: 'id' };
  // What was saved goes out again, so it stays in sight where it is offered no more. A mere id would tell nobody anything.
  const isLost = (one: Option) =>
    (!offered.length || typeof one === typeof offered[0]) &&
    !offered.some((option) => isCurrent(option, one, keys));
  const options = [...offered, ...chosen.filter(isLost)];
  const isChosen = (option: Option) => chosen.some((other) => isCurrent(option, other, keys));
  const toggle = (option: Option) =>
    change(
      isChosen(option) ? chosen.filter((other) => !isCurrent(option, other, keys)) : [...chosen, option],
    );
  return (
    <TickBox
      title={title && <BoxTitle row={row} />}
      texts={options.map((option) => optionText(option, keys))}
      isOn={(position) => isChosen(options[position]!)}
      onToggle={(position) => toggle(options[position]!)}
    />
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: 1, padding: 10, backgroundColor: colours.white },
});
