import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { FoldToggle } from '@/ui/FoldCard';
import { text } from '@/ui/text';
import type { PlanLogEntry } from '../records';
import { changePairsOf } from './changePairs';

/** How many entries show at first. */
const few = 4;

/** Who changed what of a plan, and when. */
export function ChangeLog({ log }: { log: PlanLogEntry[] }) {
  const [isOpen, setOpen] = useState(false);
  if (!log.length) return <Text style={text.label}>暂无</Text>;
  return (
    <>
      {log.slice(0, isOpen ? undefined : few).map((entry, index) => (
        <View key={index} style={styles.entry}>
          <Text numberOfLines={2} style={text.body}>
            {entry.item}
          </Text>
          {changePairsOf(entry).map(({ before, after }, place) => (
            <Text key={place} style={text.value}>
              {before}
              <Text style={styles.link}> 修改为 </Text>
              {after || '空'}
            </Text>
          ))}
          <Text style={text.note}>{`${entry.log_byname ?? ''}\u2003${entry.log_time ?? ''}`}</Text>
        </View>
      ))}
      {log.length > few && <FoldToggle isOpen={isOpen} onPress={() => setOpen(!isOpen)} />}
    </>
  );
}

const styles = StyleSheet.create({
  entry: {
    gap: 2,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  link: { color: colours.link },
});
