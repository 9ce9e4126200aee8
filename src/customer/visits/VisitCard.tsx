/*
 * Draws one visit as a card with the manager, the date, the stars and the customer's opinion. It
 * holds no state: stars and typing leave through onRate and come back in the visit prop. A
 * finished visit shows its opinion as plain text, any other one gets an input.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { ListCard } from '@/ui/ListCard';
import { StarRating } from '@/ui/marks/StarRating';
import { StateTag } from '@/ui/marks/StateTag';
import { text } from '@/ui/text';
import { CallButton, inGroups } from '../kit/CallButton';
import { OpinionInput } from './OpinionInput';
import { isFinished, type Rating, type VisitRecord } from './visit';

interface VisitCardProps {
  /**
   * Expected with the unsent changes already laid over it, as VisitList does; otherwise a tapped
   * star would not show.
   */
  visit: VisitRecord;
  onOpen(): void;
  /**
   * Gets just the field that changed, { starLevel } or { feedbackCustomer }, so the receiver must
   * merge it with earlier changes.
   */
  onRate(changes: Rating): void;
}

/** A visit in the list. It is rated on the spot. */
export const VisitCard = ({ visit, onOpen, onRate }: VisitCardProps) => (
  <ListCard
    selectable
    holdsButtons
    onPress={onOpen}
    mark={
      <View style={styles.job}>
        <StateTag text={visit.jobName || '业务经理'} color={colours.orange} />
      </View>
    }
    title={[visit.managerName, inGroups(visit.phoneManager)].filter(Boolean).join(' / ')}
    aside={<CallButton phone={visit.phoneManager} />}
  >
    <Fields selectable fields={[['拜访时间', visit.visitDate]]} />
    <View style={styles.stars}>
      <Text style={text.label}>客户满意度：</Text>
      <StarRating
        data={visit}
        starLevel={visit.starLevel}
        selectBack={(starLevel) => onRate({ starLevel })}
      />
    </View>
    {isFinished(visit) ? (
      <Fields selectable fields={[['意见/建议', visit.feedbackCustomer]]} />
    ) : (
      <OpinionInput
        value={visit.feedbackCustomer}
        onChange={(feedbackCustomer) => onRate({ feedbackCustomer })}
      />
    )}
  </ListCard>
);

const styles = StyleSheet.create({
  // A finger that aims at the line above or below would hit a star.
  stars: { flexDirection: 'row', alignItems: 'center', paddingVertical: 5 },
  job: { maxWidth: '40%' },
});
