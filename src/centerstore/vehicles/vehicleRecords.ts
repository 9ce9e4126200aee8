/** The records of the vehicle register. Fields keep the server's names. */

type Id = string | number;

interface RegisteredRecord {
  id?: Id;
  /** The outlet that it belongs to. */
  deptId?: Id;
  deptName?: string;
  /** The day that it is about. */
  lastUpdateDate?: string;
  vehicleDriver?: string;
}

/** A vehicle. */
export interface VehicleArchiveRecord extends RegisteredRecord {
  vehicleType?: string;
  vehicleSource?: string;
  /** The plate, or "无". */
  vehicleInformation?: string;
  vehicleModel?: string;
  vehicleCarriage?: string;
}

/** What a trip carried to one place. */
export interface Ticket {
  parkName: string;
  ticketNumber: string;
}

/** A trip of a vehicle. */
export interface VehicleMileageRecord extends RegisteredRecord {
  licensePlate?: string;
  tripNumber?: string;
  departureTime?: string;
  arrivalTime?: string;
  departureMileage?: string;
  arrivalMileage?: string;
  routeId?: Id;
  routeName?: string;
  ticketList?: Ticket[] | null;
}

export interface TripCost {
  tripNumber: string;
  cost: string;
}

/** What a hired vehicle cost. */
export interface OutsourcedCostRecord extends RegisteredRecord {
  licensePlate?: string;
  numCostlist?: TripCost[] | null;
}

/** A record of any kind. */
export type VehicleRecord = VehicleArchiveRecord & VehicleMileageRecord & OutsourcedCostRecord;

export interface VehicleTypes {
  vehicleTypeList?: { id: Id; value: string }[] | null;
}
