import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

const good = '#08CFD1';
const bad = '#FF8735';
const resultColors: Record<string, string | undefined> = {
  符合标准: good,
  是: good,
  不符合标准: bad,
  否: bad,
};

export const resultColor = (result: unknown) => resultColors[String(result)] ?? colours.faint;

const Result = ({ result }: { result: string }) => (
  <Text style={[styles.result, { color: resultColor(result) }]}>{result || '-'}</Text>
);

/** A field as the form and the detail hold it. */
interface Shown {
  title?: string;
  content?: unknown;
}

const wordsOf = ({ content }: Shown) => String(content ?? '');

/** The title of a condition is its whole wording. */
const condition = (number: number) => (field: Shown) => (
  <View style={[styles.condition, number < 3 && styles.line]}>
    <View style={styles.number}>
      <Text style={text.title}>{number}</Text>
      <Text style={text.note}>条件</Text>
    </View>
    <Text style={[text.value, styles.wording]}>{field.title}</Text>
    <View style={styles.conditionResult}>
      <Result result={wordsOf(field)} />
    </View>
  </View>
);

const standard = (field: Shown) => (
  <View style={styles.standard}>
    <Text style={[text.label, styles.title]}>{field.title}</Text>
    <Result result={wordsOf(field)} />
  </View>
);

type ResultViews = Record<string, ((field: Shown) => ReactNode) | undefined>;

/** How the conditions are drawn. */
export const conditionViews: ResultViews = {
  wfCondition1: condition(1),
  wfCondition2: condition(2),
  wfCondition3: condition(3),
};

/** How everything is drawn that the service found. */
export const resultViews: ResultViews = {
  ...conditionViews,
  lbYesOrNoSalesPrice: standard,
  lbYesOrNoGrossMargin: standard,
};

const styles = StyleSheet.create({
  condition: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 65, paddingVertical: 8 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  number: { width: 32, alignItems: 'center' },
  wording: { flex: 3 },
  conditionResult: { flex: 1.5, alignItems: 'flex-end' },
  standard: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40 },
  title: { flex: 1 },
  result: { ...text.value, fontWeight: 'bold' },
});
