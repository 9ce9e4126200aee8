import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { FoldToggle } from '@/ui/FoldCard';
import { useRowState } from '@/ui/list/rowState';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { PlateNumber, vehicleFields, type VehicleKind } from './vehicleFields';
import type { TripCost, VehicleRecord } from './vehicleRecords';

interface RecordCardProps {
  kind: VehicleKind;
  record: VehicleRecord;
  onPress(): void;
  onEdit(): void;
  onDelete(): void;
}

/** A record of the vehicle register in its list. */
export const RecordCard = ({ kind, record, onPress, onEdit, onDelete }: RecordCardProps) => (
  <Touch holdsButtons onPress={onPress} style={styles.card}>
    <View style={styles.head}>
      <Text style={[text.heading, styles.plate]}>
        {record[PlateNumber[kind]]}
        {kind === 'carKMs' && isDataValid(record.arrivalMileage) && (
          <Text style={styles.mileage}>{`\u00a0${record.arrivalMileage}km`}</Text>
        )}
      </Text>
      <RowButton text="删除" onPress={onDelete} />
      <RowButton filled text="编辑" onPress={onEdit} />
    </View>
    <Fields
      columns={2}
      fields={vehicleFields[`${kind}ListField`].map(([title, field]): Field => [title, record[field]])}
      style={styles.fields}
    />
    {kind === 'carFee' && record.numCostlist?.length ? <TripCosts costs={record.numCostlist} /> : null}
  </Touch>
);

/** As many trips as a card shows at first. */
const fewTrips = 3;

/** What each trip of a hired vehicle cost. */
function TripCosts({ costs }: { costs: TripCost[] }) {
  const [isOpen, setOpen] = useRowState('trips', false);
  return (
    <>
      <View style={styles.trips}>
        {costs.slice(0, isOpen ? undefined : fewTrips).map(({ tripNumber, cost }, index) => (
          <View key={index} style={[styles.trip, index % 2 === 0 && styles.tinted]}>
            <Fields fields={[['车次', tripNumber]]} style={styles.half} />
            <Fields fields={[['费用金额', isDataValid(cost) && `￥${cost}`]]} style={styles.half} />
          </View>
        ))}
      </View>
      {costs.length > fewTrips && <FoldToggle isOpen={isOpen} onPress={() => setOpen(!isOpen)} />}
    </>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  plate: { flex: 1 },
  mileage: { color: colours.link },
  fields: {
    marginTop: 10,
    paddingTop: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  trips: {
    marginTop: 10,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colours.outline,
    borderRadius: 4,
    overflow: 'hidden',
  },
  trip: { flexDirection: 'row', paddingHorizontal: 8, paddingVertical: 6 },
  tinted: { backgroundColor: colours.tint },
  half: { flex: 1 },
});
