import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Choice } from '@/kit/Choice';
import { FootBar } from './FootBar';
import { Tick } from './marks/Tick';
import { Touch } from './press/Touch';
import { text } from './text';

interface CheckAllProps<Row> {
  choice: Pick<Choice<Row>, 'count' | 'hasAll' | 'toggleAll'>;
  /** The rows that are shown and may be picked. */
  rows: Row[];
  /** Reads so while all of them are picked. */
  undoText?: string;
}

/** "全选" over the rows of a list. The screen holds the choice with `uses`, which redraws this too. */
export function CheckAll<Row>({ choice, rows, undoText = '全选' }: CheckAllProps<Row>) {
  const isAll = choice.hasAll(rows);
  return (
    <Touch
      role="checkbox"
      aria-checked={isAll}
      disabled={!rows.length}
      onPress={() => choice.toggleAll(rows)}
      style={styles.all}
    >
      <Tick isOn={isAll} />
      <Text style={text.body}>{isAll ? undoText : '全选'}</Text>
    </Touch>
  );
}

interface ChoiceBarProps<Row> extends CheckAllProps<Row> {
  /** Stands beside "全选": how many rows are picked, unless it is given. */
  note?: ReactNode;
  /** `FootButton`s for what is picked. */
  children?: ReactNode;
}

/** The foot of a list whose rows can be ticked. */
export function ChoiceBar<Row>({
  choice,
  rows,
  note = `已选 ${choice.count}`,
  undoText,
  children,
}: ChoiceBarProps<Row>) {
  const lead = (
    <View style={styles.lead}>
      <CheckAll choice={choice} rows={rows} undoText={undoText} />
      {typeof note === 'string' ? <Text style={[text.label, styles.note]}>{note}</Text> : note}
    </View>
  );
  return <FootBar lead={lead}>{children}</FootBar>;
}

const styles = StyleSheet.create({
  lead: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  all: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, height: 40 },
  note: { flexShrink: 1 },
});
