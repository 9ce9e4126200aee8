import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { takesReason, type ReportProductChoice } from './filing';

interface ReportChoiceTableProps {
  title: string;
  data?: ReportProductChoice[] | null;
}

/** What the reasons of these answers are called; empty where there are none. */
function reasonTitle(data: ReportProductChoice[], answers: [string, string]) {
  const explained = [
    data.some(({ choice_one_reason: reason }) => takesReason(reason)),
    data.some(({ choice_two_reason: reason }) => takesReason(reason)),
  ];
  const named = answers.filter((_, index) => explained[index]);
  if (named.length) return `${named.join('/')}原因`;
  return data.some(({ reason }) => reason) ? `${answers.join('/')}原因` : '';
}

/** The answers to the questions about products, with their reasons where there are any. */
export function ReportChoiceTable({ title, data: sent }: ReportChoiceTableProps) {
  const data = listOf(sent);
  const [first] = data;
  if (!first) return null;
  const answers: [string, string] = [first.choice_one || '开发', first.choice_two || '不开发'];
  const reasons = reasonTitle(data, answers);
  const answer = ({ value, choice_one }: ReportProductChoice, style?: object) => (
    <Text style={[text.value, style, { color: value === choice_one ? colours.label : '#A2B6C7' }]}>
      {value}
    </Text>
  );
  const pairs = data.flatMap((_, index) => (index % 2 ? [] : [data.slice(index, index + 2)]));
  return (
    <>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.table}>
        {reasons ? (
          <>
            <View style={styles.row}>
              <Text style={[text.label, styles.wide]}>{title}</Text>
              <Text style={[text.label, styles.narrow]}>是否{answers[0]}</Text>
              <Text style={[text.label, styles.wide]}>{reasons}</Text>
            </View>
            {data.map((item, index) => (
              <View key={index} style={[styles.row, index % 2 === 0 && styles.shaded]}>
                <Text style={[text.value, styles.wide]}>{item.title}</Text>
                {answer(item, styles.narrow)}
                <Text style={[text.value, styles.wide]}>{item.reason}</Text>
              </View>
            ))}
          </>
        ) : (
          pairs.map((pair, index) => (
            <View key={index} style={[styles.row, index % 2 === 0 && styles.shaded]}>
              {pair.map((item, side) => (
                <View key={side} style={styles.cell}>
                  <Text style={[text.value, styles.question]}>{item.title}</Text>
                  {answer(item)}
                </View>
              ))}
            </View>
          ))
        )}
      </View>
    </>
  );
}

const cell = { padding: 8, borderRightWidth: 1, borderColor: colours.rule };

const styles = StyleSheet.create({
  title: { ...text.note, padding: 10 },
  table: { borderTopWidth: 1, borderLeftWidth: 1, borderColor: colours.rule, backgroundColor: colours.white },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colours.rule },
  shaded: { backgroundColor: '#F7F9FC' },
  wide: { ...cell, flex: 1 },
  narrow: { ...cell, width: 84, textAlign: 'center' },
  cell: { ...cell, flex: 1, flexDirection: 'row', gap: 8 },
  question: { flex: 1 },
});
