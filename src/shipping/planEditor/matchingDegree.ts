import { isDataValid } from '@/base/isDataValid';
import { decimal } from '@/kit/money';
import type { Vehicle } from '../kit/vehicles';

/** A vehicle that no list knows any more does not tell. */
function capacityOf({ carTheory }: Vehicle) {
  const read = parseFloat(String(carTheory));
  return isDataValid(carTheory) && carTheory !== 0 && !Number.isNaN(read) ? read : 1;
}

/** How full the vehicle is with this volume, in per cent. */
export function getMatchingDegree(vehicle: Vehicle = {}, volume: unknown = 0) {
  const capacity = capacityOf(vehicle);
  if (capacity === 0) return 0;
  return Math.min(100, Number(decimal(volume).div(capacity).times(100).toFixed(0)));
}
