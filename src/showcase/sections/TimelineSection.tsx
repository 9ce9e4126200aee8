/*
 * Shows the same three steps twice: through Timeline, which is given the list and a function for
 * the mark, and as single TimelineStep rows, where the caller has to say which one is last.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { NameBadge } from '@/ui/marks/NameBadge';
import { text } from '@/ui/text';
import { Timeline, TimelineStep } from '@/ui/Timeline';
import { Example } from '../Example';

/**
 * A step without a remark, a full one with a long remark, and one with nothing in it.
 */
const steps = [
  { person: '王建国(华东)', task: '提交申请', remark: '' },
  {
    person: '周敏',
    task: '区域经理审核',
    remark: '价格与合同不符，请核对第三季度的工程项目报价后重新提交。',
  },
  { person: '', task: '', remark: '' },
];

/**
 * A missing task falls back to 无. A missing remark gives null and not the empty text itself, since
 * React Native wants strings inside a Text.
 */
const Words = ({ task, remark }: (typeof steps)[number]) => (
  <View>
    <Text style={text.body}>{task || '无'}</Text>
    {remark ? <Text style={text.note}>{remark}</Text> : null}
  </View>
);

export default function TimelineSection() {
  // The first dot gets its own colour and size; undefined leaves the others to the defaults of
  // TimelineStep. The index will do as key because the list is constant.
  return (
    <>
      <Example title="Timeline: people">
        <View style={styles.card}>
          <Timeline steps={steps} mark={({ person }) => <NameBadge name={person} />}>
            {(step) => <Words {...step} />}
          </Timeline>
        </View>
      </Example>
      <Example title="TimelineStep: dots, as rows of a list">
        <View style={styles.card}>
          {steps.map((step, index) => (
            <TimelineStep
              key={index}
              color={index ? undefined : AppColor}
              size={index ? undefined : 12}
              isLast={index === steps.length - 1}
            >
              <Words {...step} />
            </TimelineStep>
          ))}
        </View>
      </Example>
    </>
  );
}

const styles = StyleSheet.create({ card: { padding: 12, backgroundColor: colours.white } });
