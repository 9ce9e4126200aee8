import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { optionText, type Option } from '@/kit/options';
import { colours } from '@/ui/colours';
import { fetchHttpData } from '../../fetchHttpData';
import type { Choice } from '../../records';
import { FieldRow } from '../FieldRow';
import type { FormItem } from '../FormItem';
import { isRecord } from '../shownValue';
import { Chip, Chips } from './Chip';
import { optionsOf } from './optionsOf';

const keys = { label: 'text' };
const textOf = (option: Option) => optionText(option, keys);

const isRefusal = (text: string) => /不同意|不通过/.test(text);

/** One option of a few, all of them in sight. */
export function SelectView(item: Partial<FormItem>) {
  const { subTitle, disabled, content, onSelect } = item;
  const now: Option[] = [content].flat().filter(isDataValid);
  const chosen = now.map(textOf);
  const offered = useOptions(item);
  // What was saved stays in sight where nothing comes to choose from.
  const options = offered.length ? offered : now;

  const preset = options.find((option) => typeof option === 'object' && option.selected === 1);
  const choosePreset = useEffectEvent(() => preset && onSelect?.(preset));
  const isEmpty = !isDataValid(content);
  useEffect(() => {
    if (isEmpty) choosePreset();
  }, [isEmpty, preset]);

  const choice: Choice = isRecord(content) ? content : {};
  const takesText = item.fieldType === 'radioComb' && choice.extra && choice.text?.includes('其他');
  return (
    <FieldRow item={item} below hint={subTitle && `  (${subTitle})`}>
      <Chips>
        {options.map((option, index) => {
          const text = textOf(option);
          return (
            <Chip
              key={index}
              text={text}
              chosen={chosen.includes(text)}
              colors={
                disabled ? ['#888', '#fff'] : isRefusal(text) ? ['#FEEEDC', '#FFA74A'] : [AppColor, '#fff']
              }
              disabled={disabled}
              onPress={() => onSelect?.(option)}
            />
          );
        })}
        {takesText && (
          <TextInput
            value={String(choice.extra?.value ?? '')}
            // The option itself stays as it is: other rows offer it too.
            onChangeText={(value) => onSelect?.({ ...choice, extra: { ...choice.extra, value } })}
            editable={!disabled}
            maxLength={32}
            placeholder="请输入其他处理"
            placeholderTextColor={colours.faint}
            underlineColorAndroid="transparent"
            style={styles.input}
          />
        )}
      </Chips>
    </FieldRow>
  );
}

/** The options of the item, or without any those of its address. */
function useOptions(item: Partial<FormItem>) {
  const { url, tokenName, fetchData } = item;
  const own = optionsOf(item);
  const [loaded, setLoaded] = useState<Option[]>([]);
  const load = useEffectEvent((address: string) => {
    const options = fetchData
      ? Promise.resolve(fetchData(address, {}))
      : fetchHttpData<Option[]>(address, tokenName).then((reply) => (reply.ok ? reply.data : []));
    return options.catch(() => []);
  });
  const address = own.length === 0 && isDataValid(url) ? url : undefined;
  useEffect(() => {
    if (!address) return;
    let isCurrent = true;
    void load(address).then((options) => isCurrent && setLoaded(listOf(options)));
    return () => void (isCurrent = false);
  }, [address]);
  return own.length ? own : loaded;
}

const styles = StyleSheet.create({
  input: {
    flexGrow: 1,
    flexBasis: '100%',
    height: 40,
    paddingHorizontal: 10,
    paddingVertical: 0,
    borderRadius: 4,
    backgroundColor: colours.tint,
    color: colours.ink,
    fontSize: Size(13),
  },
});
