import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { getDateData } from '@/base/tools/ages';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { text } from '@/ui/text';
import { TimelineStep } from '@/ui/Timeline';
import type { RelationRecord } from '../records';
import { SectionCard, type SectionWay } from './SectionCard';
import { getRelationBaseColor, yearsOn } from './visits';

const Visit = ({ visit, year }: { visit: RelationRecord; year: string }) => {
  const { visitTime, visitWayName, visitUser, remark } = visit;
  const color = getRelationBaseColor(visitWayName);
  return (
    <View style={styles.visit}>
      <View style={styles.date}>
        {Boolean(year) && <Text style={text.note}>{year}年</Text>}
        <Text style={text.value}>{getDateData(visitTime)}</Text>
      </View>
      <View style={[styles.card, { backgroundColor: `${color}15` }]}>
        <View style={styles.head}>
          <Text style={[styles.purpose, { color: `${color}AA` }]}>{visitWayName || '无拜访目的'}</Text>
          <View style={[styles.visitor, { backgroundColor: `${color}33` }]}>
            <IconFont name="user" size={Size(11)} color={color} />
            <Text style={[text.tag, { color }]}>{visitUser || '无拜访人员'}</Text>
          </View>
        </View>
        <Text style={[text.value, { color: `${color}AA` }]}>{remark || '无备注'}</Text>
      </View>
    </View>
  );
};

/** When a customer was visited: the first visit, and the others on demand. */
export function VisitTimeline({ visits, ...way }: SectionWay & { visits: RelationRecord[] }) {
  const { first, marks } = yearsOn(visits);
  return (
    <SectionCard isWhole={visits.length === 1} {...way}>
      {(isOpen) => (
        <>
          <View style={basestyle.horizontal}>
            <IconFont name="team" size={Size(18)} color={AppColor} />
            <Text style={styles.year}>{first}年</Text>
          </View>
          <View>
            {(isOpen ? visits : visits.slice(0, 1)).map((visit, index) => (
              <TimelineStep
                key={index}
                color={getRelationBaseColor(visit.visitWayName)}
                isLast={index === visits.length - 1}
              >
                <Visit visit={visit} year={marks[index]!} />
              </TimelineStep>
            ))}
          </View>
        </>
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  year: { ...text.heading, marginLeft: 10 },
  visit: { flexDirection: 'row', gap: 8 },
  date: { minWidth: 3 * Size(13) + 10, maxWidth: 0.3 * screenWidth },
  card: { flex: 1, gap: 6, padding: 10, borderRadius: 6 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  purpose: { ...text.value, fontWeight: 'bold' },
  visitor: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 10,
  },
});
