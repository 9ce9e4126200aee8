import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { StateTag } from '@/ui/marks/StateTag';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { takesReason, type ReportProductChoice } from './filing';

/** What of a question has been answered: its first choice, its second, or neither. */
const answerOf = ({ value, choice_one, choice_two }: ReportProductChoice) =>
  !value ? undefined : value === choice_one ? 'one' : value === choice_two ? 'two' : undefined;

const reasonFlag = (question: ReportProductChoice) => {
  const answer = answerOf(question);
  return answer && question[`choice_${answer}_reason`];
};

/** The answer as it is sent. A reason that was typed to the other one stays here. */
export function sentAnswer({ reason, ...question }: ReportProductChoice): ReportProductChoice {
  return takesReason(reasonFlag(question)) ? { ...question, reason } : question;
}

const needsReason = (question: ReportProductChoice) => String(reasonFlag(question)) === '2';

/** What is missing of an answer that must be given. */
export function missingAnswer(section: string, question: ReportProductChoice) {
  const { title, value, reason, required } = question;
  if (!required) return '';
  if (!answerOf(question)) return `${section}中${title}选项未选择`;
  return needsReason(question) && !reason?.trim() ? `请输入${section}中${title}${value}的原因` : '';
}

const tones = { one: colours.blue, two: '#FCAB52' };
const marks: Record<'one' | 'two', GlyphName> = { one: 'check-circle-fill', two: 'close-circle-fill' };

interface ReportChoiceRowProps {
  question: ReportProductChoice;
  position: number;
  count: number;
  onChange(change: Partial<ReportProductChoice>): void;
}

/** A question about a product, with two answers. */
export function ReportChoiceRow({ question, position, count, onChange }: ReportChoiceRowProps) {
  const chosen = answerOf(question);
  const tag = chosen ? tones[chosen] : '#A2B6C7';
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        {Boolean(question.required) && <StateTag text="必选" color={tag} />}
        <Text style={styles.title}>{question.title}</Text>
        <Text style={text.note}>{`${position + 1} /${count}`}</Text>
      </View>
      {(['one', 'two'] as const).map((answer) => {
        const isChosen = chosen === answer;
        const value = question[`choice_${answer}`];
        return (
          <Touch
            key={answer}
            role="radio"
            aria-checked={isChosen}
            style={styles.answer}
            onPress={() => onChange({ value })}
          >
            <IconFont
              name={isChosen ? marks[answer] : 'check-circle'}
              size={Size(18)}
              color={isChosen ? tones[answer] : colours.outline}
            />
            <Text style={text.body}>{value}</Text>
          </Touch>
        );
      })}
      {takesReason(reasonFlag(question)) && (
        <TextInput
          multiline
          value={question.reason ?? ''}
          onChangeText={(reason) => onChange({ reason })}
          placeholder={`${needsReason(question) ? '(必填)' : '(选填)'}请输入${question.value}原因...`}
          placeholderTextColor={colours.hint}
          style={styles.reason}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: 1, padding: 10, backgroundColor: colours.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...text.body, flex: 1 },
  answer: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
  reason: {
    ...text.input,
    minHeight: 70,
    padding: 8,
    borderRadius: 4,
    backgroundColor: colours.tint,
    textAlignVertical: 'top',
  },
});
