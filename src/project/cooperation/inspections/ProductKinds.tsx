import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

interface ProductKindsProps {
  kinds: string[];
  /** Those of the project, joined by commas. */
  typenames?: string;
  hidesOthers: boolean;
}

/** The kinds of doors, with those of the inspected project marked. */
export function ProductKinds({ kinds, typenames, hidesOthers }: ProductKindsProps) {
  const inspected = typenames?.split(',') ?? [];
  return (
    <View style={styles.box}>
      <Text style={styles.title}>产品种类</Text>
      <View style={styles.kinds}>
        {kinds
          .filter((kind) => !hidesOthers || inspected.includes(kind))
          .map((kind) => (
            <Text key={kind} style={[styles.kind, inspected.includes(kind) && styles.inspected]}>
              {kind}
            </Text>
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, marginBottom: 1, padding: 10, backgroundColor: colours.white },
  title: { ...text.body, color: colours.label },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  kind: {
    ...text.value,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 14,
    overflow: 'hidden',
    color: colours.label,
    backgroundColor: colours.tint,
  },
  inspected: { color: colours.white, backgroundColor: colours.blue },
});
