/*
 * Keeps the user's recent assignments on the phone and draws them as cards. The list component
 * stores nothing itself: it gets its entries as a prop and hands a whole entry to `onGroup` when
 * its button is pressed. The time of an entry identifies it both in the store and as the key of
 * its card, so two entries must not share one.
 */
import { StyleSheet, Text, View } from 'react-native';
import { StoredList } from '@/kit/StoredList';
import { basestyle } from '@/ui/basestyle';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { LeafletPersonView } from './LeafletPersonView';
import type { AppointHistoryEntry } from './records';

/**
 * Adds the key to the storage module's own interface by declaration merging, which ties the name
 * to the type of its entries.
 */
declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user. */
    MicroLeafletAppointHistory: AppointHistoryEntry[];
  }
}

/** The user's last assignments from this phone. */
export const lastAssignments = () =>
  new StoredList<AppointHistoryEntry>('MicroLeafletAppointHistory', { idOf: ({ time }) => time, limit: 5 });

/**
 * The entries are drawn in the order they come in; nothing here sorts them.
 */
interface AppointHistoryProps {
  entries: AppointHistoryEntry[];
  /** Makes a group of an assignment. */
  onGroup(entry: AppointHistoryEntry): void;
}

/**
 * Names each department once, in the order of first appearance, and skips people without one: A,
 * A, none, B is shown as "A,B".
 */
const deptsOf = ({ person }: AppointHistoryEntry) => [
  ...new Set(person.map(({ firstDeptName }) => firstDeptName).filter(Boolean)),
];

/** Shows them, the newest first. */
export const AppointHistory = ({ entries, onGroup }: AppointHistoryProps) => (
  <View style={styles.history}>
    <Text style={[text.label, styles.heading]}>操作历史:</Text>
    {entries.map((entry) => (
      <View key={entry.time} style={styles.entry}>
        <View style={styles.line}>
          <Text style={text.note}>{entry.time}</Text>
          <LeafletPersonView data={entry.person} />
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[text.value, styles.depts]}>
            {deptsOf(entry).join(',')}
          </Text>
          <RowButton text="添加到分组" onPress={() => onGroup(entry)} />
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  history: { paddingTop: 10 },
  heading: { marginHorizontal: 15, marginBottom: 6 },
  entry: { ...basestyle.card, marginBottom: 10, paddingHorizontal: 12, paddingVertical: 8 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  depts: { flex: 1 },
});
