import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { NameBadge } from '@/ui/marks/NameBadge';
import { text } from '@/ui/text';
import { TimelineStep } from '@/ui/Timeline';
import type { TaskHistoryEntry } from '../records';

const green = '#12D992';
const orange = '#FCAB52';
const resultColors: Record<string, string | undefined> = {
  同意: green,
  通过: green,
  不同意: orange,
  未通过: orange,
};

interface HistoryStepProps {
  entry: TaskHistoryEntry;
  isLast: boolean;
  /** What else is known of the step. */
  children: ReactNode;
}

/** One step of a timeline: who did what when, and what came of it. */
export function HistoryStep({ entry, isLast, children }: HistoryStepProps) {
  const { fromNodeName, createTime, useTime, result, remark } = entry;
  const taskName = entry.taskName ?? '';
  const createUser = entry.createUser ?? '';
  const resultColor = resultColors[result ?? ''];
  const mark = (
    <View>
      <NameBadge name={createUser} />
      {resultColor && <View style={[styles.resultDot, { backgroundColor: resultColor }]} />}
    </View>
  );
  return (
    <TimelineStep mark={mark} isLast={isLast}>
      <View style={styles.line}>
        <Text
          style={[text.body, styles.task]}
        >{`${taskName} ${fromNodeName ? `(${fromNodeName})` : ''}`}</Text>
        <Text style={text.note}>{createTime}</Text>
      </View>
      <View style={[styles.line, styles.wraps]}>
        <Text style={[text.note, styles.person]}>
          {`${createUser}\u00a0\u00a0`}
          {result ? <Text style={{ color: resultColor }}>{`(${result})`}</Text> : null}
        </Text>
        {useTime ? <Text style={text.note}>{`(用时: ${useTime})`}</Text> : null}
      </View>
      {remark ? (
        <View style={styles.remark}>
          <Text style={text.note}>{taskName.includes('评论') ? '评论意见' : '审核意见'}</Text>
          <Text style={text.value}>{remark}</Text>
        </View>
      ) : null}
      {children}
    </TimelineStep>
  );
}

/** Where a step leads: a dot with a label, and people below it. */
export const StepBranch = ({ label, people }: { label: string; people: string }) => (
  <View>
    <View style={styles.connector} />
    <View style={styles.branch}>
      <View style={[styles.branchDot, { backgroundColor: AppColor }]} />
      <Text style={[text.note, styles.branchLabel]}>{label}</Text>
    </View>
    {people ? <Text style={[text.note, styles.people]}>{people}</Text> : null}
  </View>
);

const dot = 8;

const styles = StyleSheet.create({
  resultDot: {
    position: 'absolute',
    right: -1,
    bottom: -1,
    width: 12,
    height: 12,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: '#fff',
  },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginBottom: 2 },
  wraps: { flexWrap: 'wrap', rowGap: 0 },
  task: { flex: 1, fontWeight: '500' },
  person: { flexGrow: 1, flexShrink: 1 },
  remark: {
    marginTop: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
  connector: { width: 1, height: 10, marginLeft: dot / 2, backgroundColor: colours.rule },
  branch: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  branchDot: { width: dot, height: dot, borderRadius: dot / 2 },
  branchLabel: { flex: 1, color: colours.ink },
  people: { marginLeft: dot + 8 },
});
