import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { downloadCase, type RiskEntry } from './risk';
import { CaseLink, DownloadCase, RiskClasses } from './RiskParts';

/** A risk in full. */
export class RiskDetail extends Screen<{ data?: RiskEntry }> {
  override title = '详情';
  private readonly risk = this.params.data ?? {};

  private preview = () => {
    const { risk } = this;
    this.push('riskPreView', { data: risk, fileName: risk.analogyCase });
  };

  protected override renderContent() {
    const { risk } = this;
    const hasFile = isDataValid(risk.analogyCaseUrl);
    return (
      <ScrollView contentContainerStyle={styles.page}>
        <View style={[basestyle.card, styles.card]}>
          <StateTag corner text={risk.riskCategories || '未知类型'} color={colours.orange} />
          <Text style={text.label}>风险描述</Text>
          <Text selectable style={text.title}>
            {risk.riskMemo}
          </Text>
          <View style={styles.classes}>
            <RiskClasses {...risk} />
          </View>
        </View>
        <View style={[basestyle.card, styles.card]}>
          <Text style={text.heading}>应对措施和建议</Text>
          <Text selectable style={text.body}>
            {risk.measuresAndRecommendations}
          </Text>
        </View>
        <View style={[basestyle.card, styles.card]}>
          <View style={basestyle.item_space_between_row}>
            <Text style={text.heading}>类似情形/案例</Text>
            {hasFile && <DownloadCase onPress={() => void downloadCase(this, risk)} />}
          </View>
          {hasFile ? (
            <View style={styles.case}>
              <CaseLink name={risk.analogyCase} onPress={this.preview} />
            </View>
          ) : (
            <Text selectable style={text.body}>
              {risk.analogyCase}
            </Text>
          )}
        </View>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingVertical: 10 },
  card: { gap: 8, padding: 12 },
  classes: { paddingTop: 10, borderTopWidth: 1, borderColor: colours.rule },
  case: { flexDirection: 'row', paddingHorizontal: 8, borderRadius: 5, backgroundColor: colours.tint },
});
