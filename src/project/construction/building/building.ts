import type { Urls } from '@/base/records';

export interface BuildingRow {
  id: number | string;
  /** Its name. */
  building: string;
}

/** A building of a project, as its screens are opened with it. `urls` is the endpoint table that came with the list. */
export interface BuildingParams {
  urls: Urls;
  floor: BuildingRow;
  pjId: number | string;
  pjName?: string;
}

/** A step of the work at a door. It goes back to the server with all that came with it. */
export interface ProcessRecord {
  processname?: string;
  [field: string]: unknown;
}

export interface Progress {
  finish?: ProcessRecord[] | null;
  unfinish?: ProcessRecord[] | null;
}
