import { isDataValid } from '@/base/isDataValid';

/** A work order on its way, with the waybill or the vehicle that carries it. */
export interface CarriedWorkOrder {
  oeb_lot?: string | null;
  invoice_num?: string | null;
  departure_date?: string | null;
  car_number?: string | null;
  time?: string | null;
  car_info_id?: number | string | null;
  id?: number | string | null;
  address?: string | null;
  flag?: number | string | null;
  car_driver?: string | null;
  phone?: string | null;
  freight?: string | null;
}

/** A waybill or a vehicle with all of its work orders. */
export interface Shipment extends Omit<CarriedWorkOrder, 'oeb_lot'> {
  oeblist: string[];
  /** How many work orders stand above them in the table. */
  offset: number;
}

/** Work orders by what carries them. Those that nothing carries yet stand last, each for itself. */
export function shipmentsOf(rows: CarriedWorkOrder[], key: 'invoice_num' | 'car_number'): Shipment[] {
  const carried = new Map<string, Shipment>();
  const others: Shipment[] = [];
  for (const { oeb_lot, ...row } of rows) {
    const name = isDataValid(row[key]) ? String(row[key]) : '';
    const shipment = carried.get(name) ?? { ...row, oeblist: [], offset: 0 };
    shipment.oeblist.push(oeb_lot ?? '');
    if (name) carried.set(name, shipment);
    else others.push(shipment);
  }
  let offset = 0;
  return [...carried.values(), ...others].map((shipment) => {
    const placed = { ...shipment, offset };
    offset += shipment.oeblist.length;
    return placed;
  });
}
