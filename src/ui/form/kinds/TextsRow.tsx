import { StyleSheet, View } from 'react-native';
import { spendTap } from '@/base/taps';
import { colours } from '../../colours';
import type { RowProps } from '../FormRow';
import { cutAt, typedOn } from '../numbers';
import { RowFace } from '../RowFace';
import { Mark } from './Mark';

export function TextsRow({ row, host, sheet, change }: RowProps<'texts'>) {
  const { field, title = '', input, notYet } = row;
  const now = (): string[] => (sheet.values[field]?.length ? sheet.values[field] : ['']);
  const add = () => (notYet ? host.stopAt(notYet) : change([...now(), '']));
  const write = (position: number, text: string) =>
    change(now().map((other, index) => (index === position ? text : other)));
  const remove = (position: number) => {
    // The next input moves under the finger.
    spendTap();
    change(now().filter((_, index) => index !== position));
  };

  return now().map((text, position) => {
    const number = position + 1;
    const numbered = title && number > 1 ? `${title}${number}` : title;
    const said = { title: numbered, ...input?.(number) };
    return (
      <RowFace
        key={position}
        row={{ ...row, ...said }}
        // One without a title stands below the first, and not at the left.
        {...(title && !said.title && { contentStyle: styles.below })}
        showType="input"
        content={text}
        value={text}
        onChangeText={(typed) => write(position, typedOn(row, typed, text))}
        onBlur={() => row.left?.(now()[position]?.trim() ?? '')}
        keyboardType={row.keyboard}
        maxLength={cutAt(row)}
        renderRightIcon={() => (
          <View style={styles.mark}>
            {position === 0 ? (
              <Mark name="plus-circle" color={colours.blue} label={`添加${title}`} onPress={add} />
            ) : (
              <Mark
                name="minus-circle"
                color={colours.orange}
                label={`删除${numbered}`}
                onPress={() => remove(position)}
              />
            )}
          </View>
        )}
      />
    );
  });
}

const styles = StyleSheet.create({
  below: { marginRight: 10, color: '#000' },
  // Wider than the arrows of other rows, while the texts end at one line.
  mark: { marginLeft: -20, marginRight: -10 },
});
