import { StyleSheet, Text, TextInput, View } from 'react-native';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { editorFrame, MenuView, type MenuViewProps } from './MenuView';

interface BottomEditViewProps extends Omit<TextInputProps, 'value' | 'style'>, MenuViewProps {
  /** The key of the value in the caller's record. */
  label?: string;
  /** Shows the editor that `showType` names, unless the cell is disabled. */
  edit?: boolean;
  showType?: 'textinput' | 'radio' | 'select';
  noColon?: boolean;
  /** The width of the caption beside that of the value, which is 1. */
  leftFlex?: number;
  style?: StyleProp<ViewStyle>;
  leftStyle?: StyleProp<ViewStyle>;
  rightStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

const YesOrNo = ({ label, value, onSelect }: BottomEditViewProps) => (
  <View style={styles.options}>
    {(label === 'isSalePriceCorrect' ? ['是'] : ['是', '否']).map((option) => {
      const isChosen = option === value;
      const color = isChosen ? colours.ink : colours.label;
      return (
        <Touch
          key={option}
          role="radio"
          hitSlop={4}
          aria-checked={isChosen}
          onPress={() => onSelect?.(option)}
          style={styles.option}
        >
          <IconFont name={isChosen ? 'check-circle' : 'xuankuang'} size={Size(15)} color={color} />
          <Text style={[text.value, { color }]}>{option}</Text>
        </Touch>
      );
    })}
  </View>
);

function Value(cell: BottomEditViewProps) {
  const { title = '', value, edit, disabled, showType, placeholder, valueStyle } = cell;
  const { style: _, ...input } = cell;
  switch (edit && !disabled && showType) {
    case 'textinput':
      return (
        <TextInput
          placeholderTextColor={colours.faint}
          {...input}
          value={undefined}
          defaultValue={String(value ?? '')}
          placeholder={placeholder ?? `输入${title}`}
          style={[text.value, styles.input, valueStyle]}
        />
      );
    case 'radio':
      return <YesOrNo {...cell} />;
    case 'select':
      return <MenuView {...input} />;
    default:
      return <Text style={[text.value, valueStyle]}>{value}</Text>;
  }
}

/** A value of a record with its caption, which can be edited where it stands. */
export function BottomEditView(cell: BottomEditViewProps) {
  const { title, noColon, leftFlex = 1.1, style, leftStyle, rightStyle, titleStyle } = cell;
  return (
    <View style={[styles.cell, style]}>
      {title ? (
        <View style={[styles.caption, { flex: leftFlex }, leftStyle]}>
          <Text style={[text.label, titleStyle]}>{noColon ? title : `${title}:`}</Text>
        </View>
      ) : null}
      <View style={[styles.value, rightStyle]}>
        <Value {...cell} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Cells below each other share a line.
  cell: {
    flexDirection: 'row',
    minHeight: 40,
    marginBottom: -StyleSheet.hairlineWidth,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  caption: {
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  value: { flex: 1, justifyContent: 'center', paddingHorizontal: 8, paddingVertical: 4 },
  input: editorFrame,
  options: { flexDirection: 'row', gap: 16 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 32 },
});
