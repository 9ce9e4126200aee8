import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { StarRating } from '@/ui/marks/StarRating';
import { StateTag } from '@/ui/marks/StateTag';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { CallButton, inGroups } from './CallButton';
import { OpinionInput } from './OpinionInput';
import { isFinished, type Rating, type VisitRecord } from './visit';

interface VisitCardProps {
  visit: VisitRecord;
  onOpen(): void;
  onRate(changes: Rating): void;
}

/** A visit in the list. It is rated on the spot. */
export const VisitCard = ({ visit, onOpen, onRate }: VisitCardProps) => (
  <Touch holdsButtons onPress={onOpen} style={[basestyle.card, styles.card]}>
    <View style={styles.head}>
      <View style={styles.job}>
        <StateTag text={visit.jobName || '业务经理'} color={colours.orange} />
      </View>
      <Text selectable style={styles.manager}>
        {[visit.managerName, inGroups(visit.phoneManager)].filter(Boolean).join(' / ')}
      </Text>
      <CallButton phone={visit.phoneManager} />
    </View>
    <Fields
      selectable
      fields={[
        ['拜访时间', visit.visitDate],
        [
          '客户满意度',
          <StarRating
            key="stars"
            data={visit}
            starLevel={visit.starLevel}
            selectBack={(starLevel) => onRate({ starLevel })}
          />,
        ],
        ...(isFinished(visit) ? [['意见/建议', visit.feedbackCustomer] as Field] : []),
      ]}
    />
    {!isFinished(visit) && (
      <OpinionInput
        value={visit.feedbackCustomer}
        onChange={(feedbackCustomer) => onRate({ feedbackCustomer })}
      />
    )}
  </Touch>
);

const styles = StyleSheet.create({
  card: { gap: 6, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  job: { maxWidth: '40%' },
  manager: { ...text.heading, flex: 1 },
});
