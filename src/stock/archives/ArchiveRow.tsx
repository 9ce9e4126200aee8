import { ListCard } from '@/ui/ListCard';
import { RowButton } from '@/ui/press/RowButton';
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
    <ListCard
      title={isVehicle ? record.vehicleInformation : record.planRoute}
      aside={
        <>
          <RowButton text="删除" onPress={onDelete} />
          <RowButton filled text="编辑" onPress={onEdit} />
        </>
      }
      fields={
        isVehicle
          ? [
              ['车辆类型', record.vehicleType],
              ['车辆来源', record.vehicleSource],
              ['车型', record.vehicleModel],
            ]
          : undefined
      }
    />
  );
};
