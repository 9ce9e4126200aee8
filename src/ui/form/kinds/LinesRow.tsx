import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { spendTap } from '@/base/taps';
import { colours } from '../../colours';
import { IconFont } from '../../IconFont';
import { Touch } from '../../press/Touch';
import { text } from '../../text';
import type { RowProps } from '../FormRow';
import { linesOf, lineSheet } from '../rowSheet';
import { Mark } from './Mark';

export function LinesRow({ row, host, sheet, path }: RowProps<'lines'>) {
  const { field, title, heading, line: empty, add, notYet, clears, min = 1, max = Infinity } = row;
  const lines = linesOf(sheet, row);
  const fixed = host.readOnly || Boolean(row.locked);
  const canAdd = !fixed && lines.length < max;
  const append = () => (notYet ? host.stopAt(notYet) : sheet.set({ [field]: [...lines, empty] }));
  const remove = (position: number) => {
    // The next line moves under the finger.
    spendTap();
    sheet.set({ [field]: lines.filter((_, index) => index !== position) });
  };

  const renderMark = (position: number) => {
    if (position === 0 && !add) {
      return canAdd && <Mark name="plus-circle" color={colours.blue} label="添加" onPress={append} />;
    }
    const canRemove = !fixed && (lines.length > min || clears);
    return (
      canRemove && (
        <Mark name="minus-circle" color={colours.orange} label="删除" onPress={() => remove(position)} />
      )
    );
  };

  return (
    <>
      {lines.map((_, position) => {
        const rows = host.drawRows(lineSheet(sheet, row, position), `${path}/${position}`);
        const head = heading?.(position + 1) ?? `${title}${position + 1}`;
        // Without a title of their own the lines have their marks beside them.
        return title ? (
          <View key={position} style={styles.line}>
            {head !== '' && (
              <View style={[styles.head, styles.heading]}>
                <Text style={[text.heading, styles.title]}>{head}</Text>
                {renderMark(position)}
              </View>
            )}
            {rows}
          </View>
        ) : (
          <View key={position} style={styles.head}>
            <View style={styles.title}>{rows}</View>
            {renderMark(position)}
          </View>
        );
      })}
      {add && canAdd && (
        <Touch onPress={append} style={styles.add}>
          <IconFont name="plus-circle" size={Size(16)} color={colours.blue} />
          <Text style={[text.body, styles.addText]}>{add}</Text>
        </Touch>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { marginBottom: 8 },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44, backgroundColor: colours.white },
  heading: { marginBottom: 1, paddingLeft: 10 },
  title: { flex: 1, minWidth: 0 },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 44,
    marginBottom: 8,
    backgroundColor: colours.white,
  },
  addText: { color: colours.link },
});
