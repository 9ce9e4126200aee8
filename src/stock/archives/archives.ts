/** The master data of the stock: the endpoints of each kind. */
export const archives = {
  carInfo: { list: 'getVehicleArchive', remove: 'deleteVehicleArchive', save: 'saveVehicleArchive' },
  roadLine: { list: 'getRouteArchive', remove: 'deleteRouteArchive', save: 'saveRouteArchive' },
};

export type ArchiveKind = keyof typeof archives;

export interface ArchivedVehicle {
  id?: string | number;
  /** The licence plate, or "无". */
  vehicleInformation?: string;
  vehicleType?: string;
  vehicleSource?: string;
  vehicleModel?: string;
}

export interface ArchivedRoute {
  id?: string | number;
  /** Its stops, joined by `stopRule`. */
  planRoute?: string;
}

export type ArchiveRecord = ArchivedVehicle & ArchivedRoute;

export const stopRule = '—';
