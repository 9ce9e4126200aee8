import { useState } from 'react';
import { StyleSheet, Text, TextInput } from 'react-native';
import { Size } from '@/base/constStr';
import { checkPrice } from '@/base/tools/checks';
import { colours } from '@/ui/colours';
import { finishedNumber } from '@/ui/form/numbers';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { useCodeGuard } from '../codeGuard';

interface TypedPriceProps {
  title: string;
  value: string;
  /** It counts while it is typed. */
  onType(price: string): void;
  /** He has typed it to its end, or scanned a code into the field. */
  onEnter(code: string): void;
}

/** A price that a tap opens for typing. Who scans the next code before he has left the field loses neither. */
export function TypedPrice({ title, value, onType, onEnter }: TypedPriceProps) {
  const [typed, setTyped] = useState<string>();
  const type = (next: string) => {
    setTyped((before) => (before !== undefined ? next : before));
    onType(finishedNumber(next));
  };
  const guard = useCodeGuard({
    value: typed ?? '',
    restore: type,
    onCode: (code) => onEnter(`${code}\n`),
    onEnter: () => onEnter(''),
    takes: (text) => checkPrice(text, typed) === text,
  });

  if (typed === undefined) {
    return (
      <Touch aria-label={`${title} ${value}`} onPress={() => setTyped(value)} style={styles.button}>
        <Text style={styles.price}>{value}</Text>
        <IconFont name="bianji1" size={Size(14)} color={colours.blue} />
      </Touch>
    );
  }
  return (
    <TextInput
      autoFocus
      aria-label={title}
      keyboardType="numeric"
      value={typed}
      onChangeText={(text) => type(checkPrice(text, typed))}
      {...guard}
      onBlur={() => setTyped(undefined)}
      style={[styles.price, styles.input]}
    />
  );
}

export const extraWidth = 96;

const styles = StyleSheet.create({
  price: { ...text.value, color: colours.warning },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: extraWidth,
    minHeight: 44,
  },
  input: {
    width: extraWidth - 12,
    height: 32,
    marginHorizontal: 6,
    padding: 0,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colours.rule,
    backgroundColor: colours.white,
    textAlign: 'center',
  },
});
