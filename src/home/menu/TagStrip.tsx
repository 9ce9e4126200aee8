import { ScrollView, StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import type { Tag } from './ModuleMenu';

interface TagStripProps {
  tags: Tag[];
  current: Tag['id'];
  onTagClick(id: Tag['id']): void;
}

/** The tags above the modules; each shows the modules that have it. */
export const TagStrip = ({ tags, current, onTagClick }: TagStripProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
    {tags.map(({ id, name }) => {
      const selected = String(id) === String(current);
      return (
        <Touch
          key={String(id)}
          role="tab"
          aria-selected={selected}
          onPress={() => onTagClick(id)}
          style={[styles.tag, selected && styles.selected]}
        >
          <Text style={[styles.text, selected && styles.selectedText]}>{name}</Text>
        </Touch>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0, backgroundColor: colours.tint },
  tag: { minWidth: 60, height: 40, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  selected: { borderTopLeftRadius: 10, borderTopRightRadius: 10, backgroundColor: colours.white },
  text: { color: '#849AB7', fontSize: 12 },
  selectedText: { color: '#1C2838', fontWeight: 'bold' },
});
