import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { Fields } from '@/ui/Fields';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Project } from './lumpSum';

interface ProjectRowProps {
  project: Project;
  /** Among those that the user has signed up for. */
  isMine: boolean;
  onPress(): void;
  onSignUp(): void;
}

export const ProjectRow = ({ project, isMine, onPress, onSignUp }: ProjectRowProps) => (
  <Touch holdsButtons onPress={onPress} style={styles.row}>
    <View style={styles.head}>
      <StateTag {...(isMine ? project.ownBadge : project.badge)} />
      <Text numberOfLines={1} style={styles.name}>
        {project.name}
      </Text>
      {!isMine && project.phase === 'open' && (
        <RowButton
          filled
          text={project.buttonText}
          color={project.standing === 'free' ? '#4299FF' : '#B4B9C6'}
          disabled={project.standing !== 'free'}
          onPress={onSignUp}
        />
      )}
    </View>
    <Fields
      fields={[
        ['产品配置', project.types.join(',')],
        ['项目地址', project.address],
      ]}
    />
    <Fields
      columns={2}
      fields={[
        ['产品数量', project.amount],
        ['包干价格', project.price],
      ]}
    />
  </Touch>
);

const styles = StyleSheet.create({
  row: { ...basestyle.card, gap: 6, marginBottom: 10, padding: 12 },
  head: { ...basestyle.horizontal, gap: 8, minHeight: 28 },
  name: { ...text.heading, flex: 1 },
});
