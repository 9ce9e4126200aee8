import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FoldToggle } from '@/ui/FoldCard';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

/** Names beside each other, each on a ground of its own. */
export const NameTags = ({ title, names = [] }: { title: string; names?: (string | undefined)[] }) => (
  <View style={styles.tags}>
    <Text style={text.label}>{title}</Text>
    {names.length > 0 ? (
      names.map((name, index) => (
        <Text key={index} style={styles.tag}>
          {name}
        </Text>
      ))
    ) : (
      <Text style={text.value}>无</Text>
    )}
  </View>
);

/** How a section is called, and where it is changed. */
export interface SectionWay {
  title: string;
  onEdit(): void;
}

interface SectionCardProps extends SectionWay {
  /** There is nothing more to it: it is all there, and can be changed at once. */
  isWhole?: boolean;
  children(isOpen: boolean): ReactNode;
}

/** A section of a customer's file. Who has unfolded it can change it. */
export function SectionCard({ title, isWhole = false, onEdit, children }: SectionCardProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.card}>
      {children(isOpen)}
      <View style={styles.foot}>
        <View style={styles.side} />
        <View style={styles.side}>
          {!isWhole && <FoldToggle isOpen={isOpen} onPress={() => setOpen(!isOpen)} />}
        </View>
        <View style={styles.side}>
          {(isOpen || isWhole) && (
            <Touch aria-label={`修改${title}`} onPress={onEdit} style={styles.edit}>
              <IconFont name="edit" size={Size(16)} color={colours.blue} />
            </Touch>
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 10, paddingTop: 14, paddingHorizontal: 14 },
  foot: { flexDirection: 'row', minHeight: 40 },
  side: { flex: 1 },
  edit: { alignItems: 'flex-end', justifyContent: 'center', minHeight: 40 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  tag: {
    ...text.note,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colours.lightBlue,
  },
});
