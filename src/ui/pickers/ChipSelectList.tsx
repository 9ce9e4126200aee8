import { useEffect, type ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { optionId, optionText, optionValue, type Option } from '@/kit/options';
import { colours } from '../colours';
import { RowInput } from '../rows/RowInput';
import { text } from '../text';
import { Toast } from '../Toast';
import { Chip, chipStyles, type ChipColours } from './Chip';

interface ChipSelectListProps<Item extends Option> extends ChipColours {
  /** An empty entry draws nothing but keeps its position. */
  data?: (Item | null | undefined)[] | null;
  title?: ReactNode;
  /** The current choice: an item, or its id or text. The screen keeps it. */
  selectValue?: Option | null;
  /** Where a record holds its id. */
  selectLabel?: string;
  /** Where a record holds its text. */
  label?: string;
  onclick?(item: Item, text: any, id: any): void;
  /** Reports the first item while there is no choice. */
  initFirst?: boolean;
  /** When false, a press only says that nothing can be chosen. */
  isCanSelect?: boolean;
  disabled?: boolean;
  /** The one chip that is disabled. */
  disabledIndex?: number;
  /** The chips look as usual but answer no press. */
  disabledChange?: boolean;
  /** Adds an input for a value that is not among the chips. */
  isCanInput?: boolean;
  inputPlaceHolder?: string;
  onChangeText?(text: string, selectLabel: string): void;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<TextStyle>;
}

/** A titled group of chips, one of which can be chosen. */
export function ChipSelectList<Item extends Option>({
  data: given,
  title,
  selectValue,
  selectLabel = 'id',
  label = 'name',
  onclick,
  initFirst = false,
  isCanSelect = true,
  disabled = false,
  disabledIndex,
  disabledChange = false,
  isCanInput = false,
  inputPlaceHolder = '输入其他品牌',
  onChangeText,
  style,
  titleStyle,
  itemStyle,
  contentStyle,
  ...chipColours
}: ChipSelectListProps<Item>) {
  const data = listOf(given);
  const keys = { label, selectLabel };
  const choice = isDataValid(selectValue) ? selectValue : '';
  const choiceId = optionId(choice, keys);
  const choiceText = optionText(choice, keys);
  const standsFor = (item: Item | null | undefined, key: string) =>
    isItem(item) &&
    [optionValue(item, keys), optionValue(item, { label })].some((own) => String(own) === key);
  // Where no chip has the id of a chosen record, its text may still name one.
  const current = [choiceId, choiceText].find((key) => data.some((item) => standsFor(item, key)));

  const report = (item: Item) => onclick?.(item, optionValue(item, { label }), optionValue(item, keys));
  const [first] = data;
  useEffect(() => {
    // "全部" may have an empty id: then no choice already stands for it.
    if (initFirst && isItem(first) && !choiceId && !standsFor(first, '')) report(first);
  });

  return (
    <View style={style}>
      {typeof title === 'string' ? title && <Text style={[styles.title, titleStyle]}>{title}</Text> : title}
      <View style={chipStyles.chips}>
        {data.map((item, index) => {
          if (!isItem(item)) return null;
          const off = disabled || index === disabledIndex;
          return (
            <Chip
              key={index}
              {...chipColours}
              text={optionText(item, keys)}
              chosen={current !== undefined && standsFor(item, current)}
              off={off}
              disabled={off || disabledChange}
              onPress={() => (isCanSelect ? report(item) : Toast.show('不可选择'))}
              style={itemStyle}
              textStyle={contentStyle}
            />
          );
        })}
        {isCanInput && (
          <RowInput
            style={styles.input}
            defaultValue={choiceText === '其他' ? '' : choiceText}
            placeholder={inputPlaceHolder}
            placeholderTextColor={colours.hint}
            onChangeText={(text) => onChangeText?.(text.trim(), selectLabel)}
          />
        )}
      </View>
    </View>
  );
}

const isItem = <Item extends Option>(item: Item | null | undefined): item is Item =>
  item !== null && item !== undefined && item !== '';

const styles = StyleSheet.create({
  title: { ...text.body, marginBottom: 8, color: colours.label },
  input: { width: 0.3 * screenWidth, height: 32, padding: 0, color: colours.ink, fontSize: Size(13) },
});
