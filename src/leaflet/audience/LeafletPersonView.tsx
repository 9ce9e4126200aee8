import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { PopupTrigger } from '@/ui/overlay/PopupTrigger';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { LeafletStaffRecord } from './records';

/** The people by the part of the house that they belong to, in the order of the first of each. */
const groupsOf = (people: LeafletStaffRecord[]) => {
  const nameOf = ({ firstDeptName }: LeafletStaffRecord) => firstDeptName || '其他';
  const names = [...new Set(people.map(nameOf))];
  return names.map((name) => ({ name, members: people.filter((person) => nameOf(person) === name) }));
};

interface LeafletPersonViewProps {
  data?: LeafletStaffRecord[] | null;
}

/** How many people there are; a tap shows who. */
export const LeafletPersonView = ({ data }: LeafletPersonViewProps) => {
  const people = data ?? [];
  return (
    <PopupTrigger
      disabled={!people.length}
      popupHeight={height}
      popupStyle={styles.popup}
      renderPopup={() => <People people={people} />}
      style={styles.trigger}
    >
      <Text style={[text.value, people.length > 0 && styles.link]}>{people.length}人</Text>
      {people.length > 0 && <IconFont name="sanjiaoxingxia" size={Size(8)} color={colours.link} />}
    </PopupTrigger>
  );
};

function People({ people }: { people: LeafletStaffRecord[] }) {
  const groups = groupsOf(people);
  const [current, setCurrent] = useState(0);
  return (
    <View style={styles.columns}>
      <ScrollView style={styles.groups}>
        <Text style={[text.note, styles.line]}>全部({people.length})</Text>
        {groups.map(({ name, members }, index) => (
          <Touch
            key={name}
            onPress={() => setCurrent(index)}
            style={[styles.group, index === current && styles.current]}
          >
            <Text style={[text.value, index === current && styles.chosen]}>
              {name}({members.length})
            </Text>
          </Touch>
        ))}
      </ScrollView>
      <ScrollView style={styles.people}>
        {groups[current]?.members.map(({ jobNum, userName, dutyGradeName }, index) => (
          <Text key={jobNum ?? index} style={[text.value, styles.line]}>
            {[userName, dutyGradeName].filter(Boolean).join(' / ')}
          </Text>
        ))}
      </ScrollView>
    </View>
  );
}

const height = 200;

const styles = StyleSheet.create({
  trigger: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 32 },
  link: { color: colours.link },
  popup: { width: Math.min(screenWidth - 20, 360) },
  columns: { flexDirection: 'row', height },
  groups: { width: '40%', flexGrow: 0 },
  group: { justifyContent: 'center', minHeight: 40, paddingHorizontal: 12, paddingVertical: 6 },
  current: { backgroundColor: colours.tint },
  chosen: { color: colours.blue },
  people: { flex: 1, backgroundColor: colours.tint },
  line: { paddingHorizontal: 12, paddingVertical: 8 },
});
