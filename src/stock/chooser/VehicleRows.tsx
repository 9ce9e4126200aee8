import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { ASListRow } from '@/ui/rows/ASListRow';
import type { StockTypeSelection } from '../types';
import { ClearableRow } from './ClearableRow';
import type { VehicleRow } from './selectionRules';
import { TypedRow } from './TypedRow';
import { VehicleSearchSelect } from './VehicleSearchSelect';

const archiveFields = [
  'vehicleType',
  'vehicleSource',
  'vehicleDriver',
  'vehicleInformation',
  'vehicleModel',
] as const;

/** The vehicle as it reads: one of the archive with what tells it apart from others. */
const vehicleText = ({ vehicle }: StockTypeSelection, row?: VehicleRow | null) =>
  row?.vehicleInformation
    ? archiveFields
        .map((field) => row[field])
        .filter(isDataValid)
        .join('-')
    : vehicle;

interface VehicleRowsProps {
  selection: StockTypeSelection;
  /** The vehicle, or the trip, that was chosen of a list. */
  row?: VehicleRow | null;
  urls?: Urls;
  onVehicle(row: VehicleRow | null, plate: string | null): void;
  /** The plate is typed. */
  onTyped(): void;
}

/** The vehicle, chosen of the archive or typed for a new trip, of the earlier trips otherwise. */
export function VehicleRows({ selection, row, urls, onVehicle, onTyped }: VehicleRowsProps) {
  const { car_number_add = '', vehicle, car_number } = selection;
  const isNone = car_number_add === '无';
  return (
    <>
      <ClearableRow title="车辆" onClear={isDataValid(vehicle) && (() => onVehicle(null, null))}>
        <VehicleSearchSelect
          type={({ 是: 1, 否: 2 } as const)[car_number_add] ?? ''}
          urls={urls}
          currentValue={row ?? vehicle}
          onSelect={onVehicle}
          disabled={isNone}
        >
          {car_number_add === '是' && !row ? (
            <TypedRow
              title="车辆"
              placeholder="输入/选择车辆"
              value={vehicle ?? ''}
              onChangeText={(typed) => onVehicle(null, typed.trim())}
              onBlur={onTyped}
              isHasRightIcon
            />
          ) : (
            <ASListRow
              title="车辆"
              content={vehicleText(selection, row)}
              placeholder={isNone ? '无' : '选择车辆'}
              isHasRightIcon={!isNone}
            />
          )}
        </VehicleSearchSelect>
      </ClearableRow>
      {isDataValid(car_number) && <ASListRow title="车次" content={car_number} />}
    </>
  );
}
