import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { NameBadge } from '@/ui/marks/NameBadge';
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
  const { taskName = '', fromNodeName, createUser = '', createTime, useTime, result, remark } = entry;
  const resultColor = resultColors[result ?? ''];
  return (
    <View style={styles.step}>
      <View style={styles.side}>
        <View>
          <NameBadge name={createUser} />
          {resultColor && <View style={[styles.resultDot, { backgroundColor: resultColor }]} />}
        </View>
        {!isLast && <View style={styles.rule} />}
      </View>
      <View style={[styles.content, !isLast && styles.gap]}>
        <View style={styles.line}>
          <Text style={styles.task}>{`${taskName} ${fromNodeName ? `(${fromNodeName})` : ''}`}</Text>
          <Text style={styles.small}>{createTime}</Text>
        </View>
        <View style={[styles.line, styles.wraps]}>
          <Text style={styles.person}>
            {`${createUser}\u00a0\u00a0`}
            {result ? <Text style={{ color: resultColor }}>{`(${result})`}</Text> : null}
          </Text>
          {useTime ? <Text style={styles.small}>{`(用时: ${useTime})`}</Text> : null}
        </View>
        {remark ? (
          <View style={styles.remark}>
            <Text style={styles.small}>{taskName.includes('评论') ? '评论意见' : '审核意见'}</Text>
            <Text style={styles.remarkText}>{remark}</Text>
          </View>
        ) : null}
        {children}
      </View>
    </View>
  );
}

/** Where a step leads: a dot with a label, and people below it. */
export const StepBranch = ({ label, people }: { label: string; people: string }) => (
  <View>
    <View style={styles.connector} />
    <View style={styles.branch}>
      <View style={[styles.branchDot, { backgroundColor: AppColor }]} />
      <Text style={styles.branchLabel}>{label}</Text>
    </View>
    {people ? <Text style={styles.people}>{people}</Text> : null}
  </View>
);

const dot = 8;
const grey = '#8A94A6';
const rule = '#DCE3EC';

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 10 },
  side: { alignItems: 'center' },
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
  rule: { flex: 1, width: 1, marginVertical: 4, backgroundColor: rule },
  content: { flex: 1, minWidth: 0 },
  gap: { paddingBottom: 22 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginBottom: 2 },
  wraps: { flexWrap: 'wrap', rowGap: 0 },
  task: { flex: 1, color: '#293A54', fontSize: Size(14), lineHeight: Size(20), fontWeight: '500' },
  person: { flexGrow: 1, flexShrink: 1, color: grey, fontSize: Size(12), lineHeight: Size(18) },
  small: { color: grey, fontSize: Size(11), lineHeight: Size(18) },
  remark: {
    marginTop: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 4,
    backgroundColor: '#F5F7FA',
  },
  remarkText: { color: '#445168', fontSize: Size(13), lineHeight: Size(19) },
  connector: { width: 1, height: 10, marginLeft: dot / 2, backgroundColor: rule },
  branch: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  branchDot: { width: dot, height: dot, borderRadius: dot / 2 },
  branchLabel: { flex: 1, color: '#445168', fontSize: Size(12), lineHeight: Size(18) },
  people: { marginLeft: dot + 8, color: grey, fontSize: Size(12), lineHeight: Size(18) },
});
