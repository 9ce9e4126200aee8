import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { NameBadge } from '@/ui/marks/NameBadge';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { ApprovalStep, Approver } from './claim';

interface ApprovalStepsProps {
  steps: ApprovalStep[];
  approverOf(step: ApprovalStep): Approver | undefined;
  onChoose(step: ApprovalStep): void;
}

/** Who approves a claim, step by step. */
export const ApprovalSteps = ({ steps, approverOf, onChoose }: ApprovalStepsProps) => (
  <View style={styles.block}>
    <Text style={styles.title}>审批流程</Text>
    {steps.map((step) => {
      const name = approverOf(step)?.approver_name.trim();
      return (
        <Touch key={step.process_id} style={styles.step} onPress={() => onChoose(step)}>
          <View style={styles.words}>
            <Text style={text.body}>{step.process_name}</Text>
            <Text style={text.note}>{name ? `审批人：${name}` : '请选择审批人'}</Text>
          </View>
          {name ? (
            <NameBadge name={name} />
          ) : (
            <IconFont name="plus-circle" size={Size(30)} color={colours.blue} />
          )}
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  block: { marginBottom: 8, backgroundColor: colours.white },
  title: { ...text.heading, padding: 10 },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: 10,
    borderTopWidth: 1,
    borderColor: colours.rule,
  },
  words: { flex: 1, gap: 2 },
});
