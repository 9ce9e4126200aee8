import { StyleSheet, Text, View } from 'react-native';
import type { Content } from '@/kit/Content';
import { colours } from '@/ui/colours';
import { drawLoadable } from '@/ui/drawLoadable';
import { NameBadge } from '@/ui/marks/NameBadge';
import { text } from '@/ui/text';
import { Timeline } from '@/ui/Timeline';
import type { SpecialStartLogEntry } from './records';

/** The approval so far, as a timeline. */
export const SpecialApplyProgressView = ({ log }: { log: Content<SpecialStartLogEntry[] | null> }) => (
  <View style={styles.block}>
    <Text style={styles.title}>审批进度</Text>
    {drawLoadable(log, () => (
      <Timeline steps={log.data ?? []} mark={({ checkMan }) => <NameBadge name={checkMan} />}>
        {(entry) => <LogEntry entry={entry} />}
      </Timeline>
    ))}
  </View>
);

/** A refusal is told at a glance. */
const refused = { person: '#C6AA9F', box: '#F9F6F4', remark: '#84675A' };
const others = { person: colours.faint, box: colours.tint, remark: colours.label };

function LogEntry({ entry }: { entry: SpecialStartLogEntry }) {
  const { checkMan = '', checkProcessName, checkTime, checkResultInfo, checkRemark } = entry;
  const colors = checkResultInfo === '不同意' ? refused : others;
  return (
    <View style={styles.words}>
      <View style={styles.head}>
        <Text style={styles.process}>{checkProcessName}</Text>
        <Text style={styles.time}>{checkTime}</Text>
      </View>
      <Text style={[styles.person, { color: colors.person }]}>
        {checkMan}
        {checkResultInfo ? `\u00a0\u00a0(${checkResultInfo})` : ''}
      </Text>
      {checkRemark ? (
        <Text style={[styles.remark, { color: colors.remark, backgroundColor: colors.box }]}>
          <Text style={{ color: colors.person }}>审核意见：</Text>
          {checkRemark}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginVertical: 8, padding: 10, backgroundColor: colours.white },
  title: { ...text.heading, marginBottom: 12 },
  words: { gap: 4, minHeight: 44 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  process: { ...text.body, flexShrink: 1 },
  time: { ...text.note, color: colours.faint },
  person: text.value,
  remark: { ...text.value, padding: 8, borderRadius: 4, overflow: 'hidden' },
});
