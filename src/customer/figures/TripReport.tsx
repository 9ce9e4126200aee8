import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { DashLine } from '@/ui/marks/DashLine';
import { StateTag } from '@/ui/marks/StateTag';
import { text } from '@/ui/text';
import type { Id } from '../records';

export interface BusinessTrip {
  visitDate?: string;
  cooperationMethod?: string;
  wayCommunication?: string;
  customerName?: string;
  /** Whether the customer wants to work with the maker. */
  cooperationIntention?: string;
  laterPlanning?: string;
  travelerName?: string;
  communicationContent?: string;
  communicateResults?: string;
  remark?: string;
  auditStatus?: Id;
  auditStatusName?: string;
}

/** Only texts name a state. */
const stateColours = new Map<unknown, string>([
  ['0', '#4DBFFC'],
  ['1', '#10DBDD'],
  ['2', '#FFA74A'],
]);

interface TripReportProps {
  trip: BusinessTrip;
  isOpen: boolean;
  /** The day of the trip stands at the left as well, as in a list. */
  hasDay?: boolean;
}

/** A trip to a customer, on a card. */
export const TripReport = ({ trip, isOpen, hasDay }: TripReportProps) => {
  const { visitDate, cooperationMethod, wayCommunication, auditStatus, auditStatusName } = trip;
  const talk: Field[] = [
    ['出差人员', trip.travelerName],
    ['沟通内容', trip.communicationContent],
    ['沟通结果', trip.communicateResults],
    ['备\u2003\u2003注', trip.remark],
  ];
  return (
    <>
      <View style={styles.trip}>
        {hasDay && <Text style={styles.day}>{visitDate?.slice(5, 10)}</Text>}
        <View style={styles.report}>
          <View style={styles.head}>
            <Text selectable style={styles.method}>
              {cooperationMethod}
            </Text>
            <StateTag outlined text={wayCommunication} color={colours.blue} />
          </View>
          <Fields selectable empty="" fields={[['客户姓名', trip.customerName]]} />
          <Text style={text.note}>{visitDate}</Text>
          <View style={styles.outlook}>
            <Fields
              empty=""
              fields={[['合作意愿', trip.cooperationIntention]]}
              valueStyle={{ color: colours.link }}
            />
            <Fields empty="" fields={[['后期规划', trip.laterPlanning]]} />
          </View>
          {isOpen &&
            talk.map((field) => (
              <View key={field[0]} style={styles.talk}>
                <DashLine color="#DAE5F0" strokeDash={5} width={screenWidth - (hasDay ? 130 : 60)} />
                <Fields selectable empty="" fields={[field]} />
              </View>
            ))}
        </View>
      </View>
      <StateTag
        corner
        text={auditStatusName}
        color={stateColours.get(auditStatus) ?? stateColours.get('0')!}
      />
    </>
  );
};

const styles = StyleSheet.create({
  trip: { flexDirection: 'row', gap: 10 },
  day: { ...text.heading, color: colours.label },
  report: { flex: 1, gap: 6 },
  // The state has the corner.
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 60 },
  method: { ...text.heading, flexShrink: 1 },
  outlook: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 6 },
  talk: { gap: 6 },
});
