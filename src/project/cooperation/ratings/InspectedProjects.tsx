import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { DashRule } from '../cards';
import { PlatformList } from '../PlatformList';
import type { InspectedProjectRow, SubcontractorRating } from './rating';

interface InspectedProjectsParams {
  subcontractor: SubcontractorRating;
  /** It is the user himself: the list lies on a card, below what he was rated. */
  isOwn?: boolean;
  /** Loads what stands above the list. */
  refresh?(): void;
}

/** The inspected projects of one subcontractor. */
export class InspectedProjects extends PlatformList<InspectedProjectRow, InspectedProjectsParams> {
  protected override searchBox = {
    placeholder: this.params.isOwn ? '搜索项目名称...' : '搜索关键字...',
    style: this.params.isOwn && { backgroundColor: colours.tint },
  };

  list = this.listed<{ searchKey: string }>({
    query: { searchKey: '' },
    load: ({ searchKey: searchkey, ...page }) => {
      const { phone } = this.params.subcontractor;
      // Without the pair the server would send the projects of everybody.
      const whose = `/customerphone/${encodeURIComponent(phone || 'null')}`;
      return this.api.get((this.endpoints?.getFjProjectsList ?? '') + whose, { searchkey, ...page });
    },
  });

  protected override pageStyle() {
    return this.params.isOwn && styles.plain;
  }

  protected override listLook() {
    if (!this.params.isOwn) return {};
    return {
      footerStyle: { width: screenWidth - 60 },
      onRefresh: () => {
        this.params.refresh?.();
        void this.list.reload();
      },
    };
  }

  private openScores(project: InspectedProjectRow) {
    const { isOwn, subcontractor } = this.params;
    const fbsName = isOwn ? '' : subcontractor.fbsName;
    this.push('fjScreDetail', { rowData: project, fbsName });
  }

  override renderRow = (project: InspectedProjectRow, index: number) => {
    const { isOwn } = this.params;
    return (
      <>
        {isOwn && index > 0 && <DashRule />}
        <Touch onPress={() => this.openScores(project)} style={isOwn ? styles.line : styles.card}>
          <View style={styles.head}>
            <Text style={styles.name}>
              {index + 1}　{project.projectName}
            </Text>
            <Text style={styles.score}>{project.score || 0}</Text>
          </View>
          <Text style={text.label}>
            {project.fjPerson}　飞检于：{project.fjDate}
          </Text>
        </Touch>
      </>
    );
  };
}

const styles = StyleSheet.create({
  plain: { backgroundColor: colours.white },
  card: { ...basestyle.card, gap: 6, marginBottom: 10, padding: 12 },
  line: { gap: 6, paddingHorizontal: 10, paddingVertical: 8 },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  name: { ...text.heading, flex: 1 },
  score: { ...text.heading, color: colours.link },
});
