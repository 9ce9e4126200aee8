import { StyleSheet, Text, TextInput, View } from 'react-native';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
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
      const color = isChosen ? '#1F2633' : '#A3B1C2';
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
          <Text style={[styles.text, { color }]}>{option}</Text>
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
          placeholderTextColor="#CACACA"
          {...input}
          value={undefined}
          defaultValue={String(value ?? '')}
          placeholder={placeholder ?? `输入${title}`}
          style={[styles.text, styles.input, valueStyle]}
        />
      );
    case 'radio':
      return <YesOrNo {...cell} />;
    case 'select':
      return <MenuView {...input} />;
    default:
      return <Text style={[styles.text, valueStyle]}>{value}</Text>;
  }
}

/** A value of a record with its caption, which can be edited where it stands. */
export function BottomEditView(cell: BottomEditViewProps) {
  const { title, noColon, leftFlex = 1.1, style, leftStyle, rightStyle, titleStyle } = cell;
  return (
    <View style={[styles.cell, style]}>
      {title ? (
        <View style={[styles.caption, { flex: leftFlex }, leftStyle]}>
          <Text style={[styles.text, styles.title, titleStyle]}>{noColon ? title : `${title}:`}</Text>
        </View>
      ) : null}
      <View style={[styles.value, rightStyle]}>
        <Value {...cell} />
      </View>
    </View>
  );
}

const line = '#E4E9F1';

const styles = StyleSheet.create({
  // Cells below each other share a line.
  cell: {
    flexDirection: 'row',
    minHeight: 40,
    marginBottom: -StyleSheet.hairlineWidth,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: line,
  },
  caption: {
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderColor: line,
  },
  value: { flex: 1, justifyContent: 'center', paddingHorizontal: 8, paddingVertical: 4 },
  text: { color: '#445168', fontSize: Size(13), lineHeight: Size(18) },
  title: { color: '#94A3B5' },
  input: editorFrame,
  options: { flexDirection: 'row', gap: 16 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 32 },
});
