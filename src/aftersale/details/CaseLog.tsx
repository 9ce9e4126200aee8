import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { FoldToggle } from '@/ui/FoldCard';
import { text } from '@/ui/text';
import { TimelineStep } from '@/ui/Timeline';
import { CaseCard } from './CaseCard';
import { copiedUsers, getLogInfo, type CaseLogEntry } from './caseLog';
import { LogField } from './LogField';

/** Fields that a folded step shows. */
const folded = 2;

const People = ({ title, names }: { title: string; names: string }) => (
  <View style={styles.people}>
    <Text style={text.label}>{title}</Text>
    <Text style={text.value}>{names}</Text>
  </View>
);

function Step({ entry, isNewest }: { entry: CaseLogEntry; isNewest: boolean }) {
  const [isOpen, setOpen] = useState(false);
  const content = entry.content ?? {};
  const fields = getLogInfo(content);
  const copied = copiedUsers(content);
  return (
    <View style={styles.step}>
      <Text style={[text.body, isNewest && styles.newest]}>{entry.step_text}</Text>
      <Text style={text.note}>{`${content.create_user ?? ''} ${entry.create_time ?? ''}`}</Text>
      {fields.slice(0, isOpen ? undefined : folded).map(({ label, name }) => (
        <LogField key={label} label={label} name={name} content={content} />
      ))}
      {fields.length > folded && (
        <FoldToggle isOpen={isOpen} onPress={() => setOpen(!isOpen)} more="展开" style={styles.toggle} />
      )}
      {isDataValid(content.next_check_user?.username) && (
        <People title="下一步" names={content.next_check_user.username} />
      )}
      {copied.length > 0 && <People title="抄送人" names={copied.join(',')} />}
    </View>
  );
}

/** How a batch case was handled so far, the newest step first. */
export const CaseLog = ({ log }: { log?: CaseLogEntry[] | null }) =>
  log?.length ? (
    <CaseCard title="审核进度">
      {log.map((entry, index) => (
        <TimelineStep key={index} color={index ? undefined : newest} isLast={index === log.length - 1}>
          <Step entry={entry} isNewest={!index} />
        </TimelineStep>
      ))}
    </CaseCard>
  ) : null;

const newest = '#2078FE';

const styles = StyleSheet.create({
  step: { gap: 4 },
  newest: { color: newest },
  toggle: { alignSelf: 'flex-start' },
  people: { flexDirection: 'row', gap: 8, paddingTop: 4, borderTopWidth: 1, borderColor: colours.rule },
});
