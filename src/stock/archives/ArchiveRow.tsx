import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import type { ArchiveKind, ArchiveRecord } from './archives';

interface ArchiveRowProps {
  kind: ArchiveKind;
  record: ArchiveRecord;
  onDelete(): void;
  onEdit(): void;
}

export const ArchiveRow = ({ kind, record, onDelete, onEdit }: ArchiveRowProps) => {
  const isVehicle = kind === 'carInfo';
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={[isVehicle ? text.heading : text.body, styles.title]}>
          {isVehicle ? record.vehicleInformation : record.planRoute}
        </Text>
        <RowButton text="删除" onPress={onDelete} />
        <RowButton filled text="编辑" onPress={onEdit} />
      </View>
      {isVehicle && (
        <Fields
          columns={2}
          fields={[
            ['车辆类型', record.vehicleType],
            ['车辆来源', record.vehicleSource],
            ['车型', record.vehicleModel],
          ]}
          style={styles.fields}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  fields: {
    marginTop: 10,
    paddingTop: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
});
