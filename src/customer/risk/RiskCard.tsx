import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { RiskEntry } from './risk';
import { CaseLink, DownloadCase, RiskClasses } from './RiskParts';

interface RiskCardProps {
  entry: RiskEntry;
  index: number;
  onOpen(): void;
  onPreview(): void;
  onDownload(): void;
}

/** A risk in the list. */
export const RiskCard = ({ entry, index, onOpen, onPreview, onDownload }: RiskCardProps) => (
  <Touch holdsButtons onPress={onOpen} style={[basestyle.card, styles.card]}>
    <View style={styles.line}>
      <StateTag text={entry.riskCategories || '未知类型'} color={colours.orange} />
      <Text numberOfLines={1} style={styles.memo}>
        {entry.riskMemo}
      </Text>
      <Text style={text.note}>序号: {index}</Text>
    </View>
    <Text numberOfLines={1} style={text.value}>
      <Text style={text.label}>应对措施/建议 : </Text>
      {entry.measuresAndRecommendations}
    </Text>
    <RiskClasses {...entry} />
    <View style={styles.case}>
      <Text style={text.label}>类似情形/案例 :</Text>
      {isDataValid(entry.analogyCaseUrl) ? (
        <View style={styles.line}>
          <CaseLink name={entry.analogyCase} onPress={onPreview} />
          <View style={styles.rule} />
          <DownloadCase onPress={onDownload} />
        </View>
      ) : (
        <Text style={text.value}>{entry.analogyCase}</Text>
      )}
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  card: { gap: 8, marginBottom: 10, padding: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  memo: { ...text.heading, flex: 1 },
  case: { gap: 4, padding: 8, borderRadius: 5, backgroundColor: colours.tint },
  rule: { width: 1, height: 16, backgroundColor: colours.outline },
});
