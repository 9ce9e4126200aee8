import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { WorkflowNode, WorkflowUser } from '../records';

/** A line of a card that leads on. */
export const ArrowLine = ({ words, onPress }: { words: string; onPress(): void }) => (
  <Touch onPress={onPress} style={styles.arrowLine}>
    <Text style={[text.value, styles.words]}>{words}</Text>
    <IconFont name="right" size={Size(12)} color={colours.faint} />
  </Touch>
);

interface NodeLineProps {
  node?: WorkflowNode | null;
  /** Given where it is the user's turn: the line opens the approval. */
  onPress?(): void;
}

/** The step at which an application stands, and whose turn it is. Mere candidates are not named. */
export function NodeLine({ node, onPress }: NodeLineProps) {
  if (!node) return null;
  const users = node.checkMode === 'candidate' ? [] : listOf<WorkflowUser>(node.checkUserList);
  const names = users.map(({ username }) => username).join(',');
  const step = `【${[node.nodeName, names].filter(Boolean).join('-')}】`;
  if (onPress) return <ArrowLine words={step} onPress={onPress} />;
  return <Text style={[text.note, styles.line]}>{`当前节点：${step}`}</Text>;
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: 12, paddingBottom: 10 },
  arrowLine: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  words: { flex: 1 },
});
