import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { EvenText } from '@/ui/EvenText';
import { across } from '@/ui/gradients';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/pictures/Picture';
import { text } from '@/ui/text';
import { splitUnit, type Project } from './lumpSum';

interface ProjectHeadProps {
  project: Project;
  ground: [string, string];
  bar: ReactNode;
}

/** What it is about, on the colour of how things stand. */
export const ProjectHead = ({ project, ground, bar }: ProjectHeadProps) => (
  <LinearGradient colors={ground} {...across}>
    <Picture name="linear_write" width={screenWidth} height={150} style={styles.light} />
    {bar}
    <View style={styles.words}>
      <EvenText selectable style={styles.name}>
        {project.name}
      </EvenText>
      <Text selectable style={styles.address}>
        <IconFont name="malingshuxiangmuicon-" size={14} color={colours.white} />
        {`\u00a0${project.address ?? ''}`}
      </Text>
      <View style={styles.types}>
        {project.types.map((type, index) => (
          <Text key={index} style={styles.type}>
            {type}
          </Text>
        ))}
      </View>
    </View>
    <IconFont name="sanjiaoxing" size={18} color={colours.white} style={styles.pointer} />
    <View style={styles.card}>
      <Amount title="产品数量" value={project.amount} />
      <Amount title="包干价格" value={project.price} />
    </View>
  </LinearGradient>
);

function Amount({ title, value }: { title: string; value: Project['amount'] }) {
  const [number, unit] = splitUnit(value);
  return (
    <View style={styles.amount}>
      <Text style={text.label}>{title}</Text>
      <Text selectable style={styles.number}>
        {number}
        <Text style={text.note}>{unit}</Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  light: { position: 'absolute', top: 0, left: 0 },
  words: { gap: 8, paddingHorizontal: 24, paddingTop: 8 },
  name: { ...text.title, color: colours.white, fontSize: 20, lineHeight: 28 },
  address: { ...text.value, color: colours.white },
  types: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  type: {
    ...text.note,
    paddingVertical: 2,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colours.white,
    color: colours.white,
  },
  pointer: { alignSelf: 'flex-start', marginLeft: 36, marginBottom: -6, transform: [{ rotate: '180deg' }] },
  card: {
    flexDirection: 'row',
    gap: 10,
    marginHorizontal: 10,
    marginBottom: 16,
    padding: 14,
    borderRadius: 8,
    backgroundColor: colours.white,
  },
  amount: { flex: 1, gap: 4 },
  number: { ...text.title, fontSize: 20, lineHeight: 28 },
});
