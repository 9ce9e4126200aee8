import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import type { Content } from '@/kit/Content';
import { drawLoadable } from '@/ui/drawLoadable';
import { NameBadge } from '@/ui/marks/NameBadge';
import type { SpecialStartLogEntry } from './records';

/** The approval so far, as a timeline. */
export const SpecialApplyProgressView = ({ log }: { log: Content<SpecialStartLogEntry[] | null> }) => (
  <View style={styles.block}>
    <Text style={styles.title}>审批进度</Text>
    {drawLoadable(log, () =>
      log.data?.map((entry, index, { length }) => (
        <LogEntry key={index} entry={entry} isLast={index === length - 1} />
      )),
    )}
  </View>
);

/** A refusal is told at a glance. */
const refused = { person: '#C6AA9F', box: '#F9F6F4', remark: '#84675A' };
const others = { person: '#9FB3C6', box: '#F4F6F9', remark: '#5A6984' };

function LogEntry({ entry, isLast }: { entry: SpecialStartLogEntry; isLast: boolean }) {
  const { checkMan = '', checkProcessName, checkTime, checkResultInfo, checkRemark } = entry;
  const colors = checkResultInfo === '不同意' ? refused : others;
  return (
    <View style={styles.entry}>
      <View style={styles.side}>
        <NameBadge name={checkMan} />
        {!isLast && <View style={styles.line} />}
      </View>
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
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginVertical: 8, padding: 10, backgroundColor: '#fff' },
  title: { marginBottom: 12, color: '#293A54', fontSize: Size(15), lineHeight: Size(21), fontWeight: 'bold' },
  entry: { flexDirection: 'row', gap: 10 },
  side: { alignItems: 'center' },
  line: { flex: 1, width: 1, marginVertical: 4, backgroundColor: '#DCE3EC' },
  words: { flex: 1, minWidth: 0, gap: 4, minHeight: 44, paddingBottom: 18 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  process: { flexShrink: 1, color: '#293A54', fontSize: Size(14), lineHeight: Size(20) },
  time: { color: '#9FB3C6', fontSize: Size(12), lineHeight: Size(18) },
  person: { fontSize: Size(13), lineHeight: Size(19) },
  remark: { padding: 8, borderRadius: 4, fontSize: Size(13), lineHeight: Size(20), overflow: 'hidden' },
});
