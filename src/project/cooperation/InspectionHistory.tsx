import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { Card, DashRule, BidInfoRow } from './cards';
import { Score } from './Score';

interface ScoredGroup {
  title?: string;
  total?: string | number;
  items: { title?: string; score?: string | number }[];
}

export interface PastInspection {
  time?: string;
  score?: string | number;
  groups: ScoredGroup[];
  inspector?: string;
  companion?: string;
  remark?: string;
}

interface InspectionHistoryProps {
  inspections: PastInspection[];
  deducts?: boolean;
}

/** The inspections that a project has had. */
export const InspectionHistory = ({ inspections, deducts = false }: InspectionHistoryProps) =>
  inspections.length > 0 && (
    <Card>
      <Text style={text.heading}>飞检信息</Text>
      {inspections.map((inspection, index) => (
        <Inspection key={index} inspection={inspection} deducts={deducts} />
      ))}
    </Card>
  );

function Inspection({ inspection, deducts }: { inspection: PastInspection; deducts: boolean }) {
  const [isOpen, setOpen] = useState(false);
  const { time, score, groups, inspector, companion, remark } = inspection;
  return (
    <>
      <DashRule />
      <View style={styles.time}>
        <IconFont name="caozuojilu" size={14} color={colours.faint} />
        <Text style={text.label}>{time}</Text>
      </View>
      <Touch aria-expanded={isOpen} hitSlop={8} onPress={() => setOpen(!isOpen)}>
        <BidInfoRow label="总分">
          <View style={styles.total}>
            <Text style={styles.score}>{isDataValid(score) ? score : ''}</Text>
            <Text style={text.value}>详情</Text>
            <IconFont name="sanjiaoxingxia" size={10} color={colours.faint} style={isOpen && styles.turned} />
          </View>
        </BidInfoRow>
      </Touch>
      {isOpen && (
        <View style={styles.panel}>
          {groups.map(({ title, total, items }, position) => (
            <View key={position} style={styles.group}>
              <Text style={text.heading}>{[title, total].filter(isDataValid).join('　')}</Text>
              {items.map((item, line) => (
                <View key={line} style={styles.item}>
                  <Text style={styles.itemTitle}>{item.title}</Text>
                  <Score score={item.score} deducts={deducts} style={text.value} />
                </View>
              ))}
            </View>
          ))}
        </View>
      )}
      <BidInfoRow label="检测人员" value={inspector} />
      <BidInfoRow label="陪检人员" value={companion} />
      <BidInfoRow label="备注" value={remark} />
    </>
  );
}

const styles = StyleSheet.create({
  time: { ...basestyle.horizontal, gap: 6 },
  total: { ...basestyle.horizontal, flex: 1, justifyContent: 'flex-end', gap: 8 },
  score: { ...text.value, color: colours.link },
  turned: { transform: [{ rotate: '180deg' }] },
  panel: { gap: 25, padding: 12, borderRadius: 6, backgroundColor: colours.tint },
  group: { alignItems: 'flex-end', gap: 4 },
  item: { flexDirection: 'row', gap: 10 },
  itemTitle: { ...text.label, flexShrink: 1, textAlign: 'right' },
});
