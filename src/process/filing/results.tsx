import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { EvenText } from '@/ui/EvenText';
import { text } from '@/ui/text';

const good = '#08CFD1';
const bad = '#FF8735';
const resultColors: Record<string, string | undefined> = {
  符合标准: good,
  是: good,
  不符合标准: bad,
  否: bad,
};

/** Tell whether a price meets the standard. */
export const standards = ['lbYesOrNoSalesPrice', 'lbYesOrNoGrossMargin'];

export const resultColor = (result: unknown) => resultColors[String(result)] ?? colours.faint;

/** A field as the form and the detail hold it. */
interface Shown {
  title?: string;
  content?: unknown;
}

/** The title of a condition is its whole wording. */
const condition =
  (number: number) =>
  ({ title, content }: Shown) => (
    <View style={[styles.condition, number < 3 && styles.line]}>
      <View style={styles.number}>
        <Text style={text.title}>{number}</Text>
        <Text style={text.note}>条件</Text>
      </View>
      <EvenText style={[text.value, styles.wording]}>{title}</EvenText>
      <Text style={[styles.result, { color: resultColor(content) }]}>{String(content || '-')}</Text>
    </View>
  );

/** How the conditions are drawn. */
export const conditionViews: Record<string, ((field: Shown) => ReactNode) | undefined> = {
  wfCondition1: condition(1),
  wfCondition2: condition(2),
  wfCondition3: condition(3),
};

const styles = StyleSheet.create({
  condition: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 65, paddingVertical: 8 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  number: { width: 32, alignItems: 'center' },
  wording: { flex: 3 },
  result: { ...text.value, flex: 1.5, fontWeight: 'bold', textAlign: 'right' },
});
