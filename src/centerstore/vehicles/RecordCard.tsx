import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { FoldToggle } from '@/ui/FoldCard';
import { useRowState } from '@/ui/list/rowState';
import { ListCard } from '@/ui/ListCard';
import { RowButton } from '@/ui/press/RowButton';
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
  <ListCard
    holdsButtons
    onPress={onPress}
    title={
      <>
        {record[PlateNumber[kind]]}
        {kind === 'carKMs' && isDataValid(record.arrivalMileage) && (
          <Text style={styles.mileage}>{`\u00a0${record.arrivalMileage}km`}</Text>
        )}
      </>
    }
    aside={
      <>
        <RowButton text="删除" onPress={onDelete} />
        <RowButton filled text="编辑" onPress={onEdit} />
      </>
    }
    fields={vehicleFields[`${kind}ListField`].map(([title, field]): Field => [title, record[field]])}
  >
    {kind === 'carFee' && record.numCostlist?.length ? <TripCosts costs={record.numCostlist} /> : null}
  </ListCard>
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
  mileage: { color: colours.link },
  trips: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colours.outline,
    borderRadius: 4,
    overflow: 'hidden',
  },
  trip: { flexDirection: 'row', paddingHorizontal: 8, paddingVertical: 6 },
  tinted: { backgroundColor: colours.tint },
  half: { flex: 1 },
});
