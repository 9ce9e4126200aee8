import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { Score } from '../Score';
import { readDeducts } from '../scoreMode';
import type { InspectedProjectRow } from './rating';

interface SheetSection {
  scoreType?: string;
  /** Its points; where points are taken off, those that are left of `totalScoreSum`. */
  scoreSum?: string | number;
  totalScoreSum?: string | number;
  items?: { scoreItemName?: string; score?: string | number }[];
}

export interface ScoreSheetParams {
  rowData: InspectedProjectRow;
  /** The subcontractor, where the user looks at others. */
  fbsName?: string;
}

const titleOf = ({ fbsName, rowData: { projectName, score } }: ScoreSheetParams) =>
  fbsName ? [fbsName, projectName, score].join('-') : `${projectName ?? ''} / ${score ?? ''}`;

/** What an inspection gave for every item. */
export class ScoreSheet extends Screen<ScoreSheetParams> {
  override title = titleOf(this.params);
  protected override entry = this.loads(readDeducts);
  private readonly sheet = this.loads(
    () =>
      this.api.get<{ scoreItem?: SheetSection[] }>('getFeiJianDetail', { id: this.params.rowData.checkid }),
    { isEmpty: (sheet) => !sheet?.scoreItem?.length },
  );

  protected override renderContent() {
    return this.renderLoadable(this.sheet, (sheet) => (
      <ScrollView contentContainerStyle={basestyle.bottomPadding}>
        {listOf(sheet.scoreItem).map((section, index) => this.renderSection(section, index))}
      </ScrollView>
    ));
  }

  private renderSection({ scoreType, scoreSum, totalScoreSum, items }: SheetSection, index: number) {
    const deducts = Boolean(this.entry.data);
    return (
      <View key={index} style={styles.section}>
        <View style={basestyle.item_space_between_row}>
          <Text style={styles.title}>
            {scoreType}【{(deducts ? totalScoreSum : scoreSum) || 0}分】
          </Text>
          {deducts && <Text style={styles.left}>{scoreSum || 0}</Text>}
        </View>
        {listOf(items).map((item, line) => (
          <View key={line} style={styles.item}>
            <Text style={styles.name}>{item.scoreItemName}</Text>
            <Score score={item.score} deducts={deducts} style={styles.score} />
          </View>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  section: { ...basestyle.card, gap: 10, marginTop: 10, padding: 12 },
  title: { ...text.heading, flexShrink: 1 },
  left: { ...text.heading, color: colours.link },
  item: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  name: { ...text.label, flex: 1 },
  score: { ...text.value, color: colours.blue },
});
