import { ScrollView, StyleSheet, Text } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { TimelineStep } from '@/ui/Timeline';
import type { ProjectMenuParams } from '../../kit/menu';

interface ProgressNode {
  nodename?: string;
  /** "0" = to come, "1" = done, "2" = under way. */
  checked?: string | number;
}

const looks: Record<string, { color: string; size: number }> = {
  0: { color: '#CBCBCB', size: 8 },
  1: { color: '#1ED185', size: 8 },
  2: { color: '#3382EE', size: 12 },
};
const unknown = { color: '#EBEBEB', size: 8 };

/** How far a project is as a whole. */
export class NodeProgress extends Screen<ProjectMenuParams> {
  override title = '节点进度';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  private readonly nodes = this.loads<ProgressNode[] | null>(
    () => this.api.get('getnodeprogress', { projectid: this.params.pjId }),
    { isEmpty: (nodes) => !listOf(nodes).length },
  );

  protected override renderContent() {
    return this.renderLoadable(this.nodes, (nodes) => (
      <ScrollView contentContainerStyle={styles.nodes}>
        {nodes.map(({ nodename, checked }, index) => {
          const look = looks[String(checked)] ?? unknown;
          return (
            <TimelineStep key={index} {...look} isLast={index === nodes.length - 1}>
              <Text style={[text.heading, { color: look.color }]}>{nodename}</Text>
            </TimelineStep>
          );
        })}
      </ScrollView>
    ));
  }
}

const styles = StyleSheet.create({ nodes: { padding: 15, backgroundColor: colours.white } });
