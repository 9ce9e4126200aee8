import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { RiskEntry } from './risk';

/** How a risk is classed. */
export const RiskClasses = ({ riskDivide, riskRank, riskType }: RiskEntry) => (
  <View style={styles.classes}>
    {[
      ['风险划分', riskDivide],
      ['风险等级', riskRank],
      ['风险类型', riskType],
    ].map(([label, value]) => (
      <View key={label} style={styles.class}>
        <Text style={text.note}>{label}</Text>
        <Text numberOfLines={1} style={text.value}>
          {value}
        </Text>
      </View>
    ))}
  </View>
);

interface CaseLinkProps {
  name?: string;
  onPress(): void;
}

/** Leads to the file of a case. */
export const CaseLink = ({ name, onPress }: CaseLinkProps) => (
  <Touch onPress={onPress} style={styles.link}>
    <IconFont name="folder" size={16} color={colours.orange} />
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
  </Touch>
);

export const DownloadCase = ({ onPress }: { onPress(): void }) => (
  <Touch hitSlop={8} onPress={onPress} style={styles.download}>
    <IconFont name="mobanxiazai" size={14} color={colours.blue} />
    <Text style={styles.action}>下载</Text>
  </Touch>
);

const styles = StyleSheet.create({
  classes: { flexDirection: 'row', gap: 8 },
  class: { flex: 1, alignItems: 'center' },
  link: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 32 },
  name: { ...text.value, flexShrink: 1, color: colours.link, textDecorationLine: 'underline' },
  download: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  action: { ...text.value, color: colours.link },
});
