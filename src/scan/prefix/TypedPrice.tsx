import { useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, type TextInputSubmitEditingEvent } from 'react-native';
import { Size } from '@/base/constStr';
import { checkPrice } from '@/base/tools/checks';
import { colours } from '@/ui/colours';
import { finishedNumber } from '@/ui/form/numbers';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { pauseInCode } from '../ScannerText';

interface TypedPriceProps {
  title: string;
  value: string;
  /** It counts while it is typed. */
  onType(price: string): void;
  /** He has typed it to its end, or scanned a code into the field. */
  onEnter(code: string): void;
}

/** Whether a text is a price or can still become one. */
const isPrice = (typed: string) => checkPrice(typed, '') === typed;

/**
 * A price that a tap opens for typing. Who scans the next code before he has left the field would change the price and
 * lose the code: what the scanner typed is taken out of it again, and handed on.
 */
export function TypedPrice({ title, value, onType, onEnter }: TypedPriceProps) {
  const [typed, setTyped] = useState<string>();
  /** What stood there when the last quick run of characters began. */
  const run = useRef({ from: '', at: 0 });

  const open = () => {
    run.current = { from: value, at: 0 };
    setTyped(value);
  };
  const type = (next: string) => {
    const now = Date.now();
    if (now - run.current.at > pauseInCode) run.current.from = typed ?? '';
    run.current.at = now;
    setTyped(next);
    if (isPrice(next)) onType(finishedNumber(next));
  };
  const end = ({ nativeEvent }: TextInputSubmitEditingEvent) => {
    const { from } = run.current;
    if (isPrice(nativeEvent.text)) return onEnter('');
    onType(finishedNumber(from));
    onEnter(`${nativeEvent.text.slice(from.length)}\n`);
  };

  if (typed === undefined) {
    return (
      <Touch aria-label={title} onPress={open} style={styles.button}>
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
      onChangeText={type}
      onSubmitEditing={end}
      onBlur={() => setTyped(undefined)}
      style={[styles.price, styles.input]}
    />
  );
}

export const extraWidth = 96;

const styles = StyleSheet.create({
  price: { ...text.value, color: colours.orange },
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
