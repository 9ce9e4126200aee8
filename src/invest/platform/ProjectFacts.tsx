import { StyleSheet, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import type { Look } from './looks';
import type { Project } from './lumpSum';

interface ProjectFactsProps {
  project: Project;
  stamp: Look['stamp'];
}

export const ProjectFacts = ({ project, stamp }: ProjectFactsProps) => (
  <View style={styles.card}>
    {stamp && <IconFont name={stamp.glyph} size={90} color={stamp.color} style={styles.stamp} />}
    <Fields
      empty=""
      fields={[
        ['发布时间', project.published],
        ['总报名人数', project.signUps],
      ]}
      style={styles.fields}
    />
  </View>
);

const styles = StyleSheet.create({
  card: { ...basestyle.card, minHeight: 90, marginTop: 24, padding: 14 },
  stamp: { position: 'absolute', top: -20, right: -6 },
  // Clear of the stamp.
  fields: { gap: 10, marginRight: 80 },
});
