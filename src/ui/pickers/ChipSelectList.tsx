import { useEffect, type ReactNode } from 'react';
import {
  StyleSheet,
  Text,
  TextInput,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { optionId, optionText, optionValue, type Option } from '@/kit/options';
import { Touch } from '../press/Touch';
import { Toast } from '../Toast';

interface ChipSelectListProps<Item extends Option> {
  /** An empty entry draws nothing but keeps its position. */
  data?: (Item | null | undefined)[];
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
  activeBgColor?: string;
  activeTextColor?: string;
  inactiveBgColor?: string;
  inactiveTextColor?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<TextStyle>;
}

/** A titled group of chips, one of which can be chosen. */
export function ChipSelectList<Item extends Option>({
  data = [],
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
  activeBgColor = AppColor,
  activeTextColor = '#fff',
  inactiveBgColor = '#E8E8E8',
  inactiveTextColor = '#333',
  style,
  titleStyle,
  itemStyle,
  contentStyle,
}: ChipSelectListProps<Item>) {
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
      <View style={styles.chips}>
        {data.map((item, index) => {
          if (!isItem(item)) return null;
          const off = disabled || index === disabledIndex;
          const chosen = current !== undefined && standsFor(item, current);
          const [background, color] = off
            ? ['#f5f5f5', '#CAD6E1']
            : chosen
              ? [activeBgColor, activeTextColor]
              : [inactiveBgColor, inactiveTextColor];
          return (
            <Touch
              key={index}
              disabled={off || disabledChange}
              role="radio"
              aria-checked={chosen}
              hitSlop={4}
              onPress={() => (isCanSelect ? report(item) : Toast.show('不可选择'))}
              style={[styles.chip, { backgroundColor: background }, itemStyle]}
            >
              <Text style={[styles.text, { color }, contentStyle]}>{optionText(item, keys)}</Text>
            </Touch>
          );
        })}
        {isCanInput && (
          <TextInput
            style={styles.input}
            defaultValue={choiceText === '其他' ? '' : choiceText}
            placeholder={inputPlaceHolder}
            placeholderTextColor="#CDCDCD"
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
  title: { marginBottom: 8, color: '#888', fontSize: Size(14) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 32,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 16,
  },
  text: { fontSize: Size(13), lineHeight: Size(18) },
  input: { width: 0.3 * screenWidth, height: 32, padding: 0, color: '#333', fontSize: Size(13) },
});
