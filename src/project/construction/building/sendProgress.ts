import type { Api } from '@/kit/Api';
import type { BuildingParams, ProcessRecord } from './building';

/** By which its calls name a building. */
export const placeOf = ({ pjId, floor }: BuildingParams) => ({ projectid: pjId, buildid: floor.id });

/** Doors of one kind. */
interface Doors {
  barcodes: string[];
  productXh?: string;
  doortypeid?: string | number;
}

/** Enters the steps that have been done at these doors. */
export const sendProgress = (api: Api, building: BuildingParams, doors: Doors, process: ProcessRecord[]) =>
  api.post(
    'submitUrl',
    { data: { ...doors, yzorderid: building.pjId, process } },
    { path: placeOf(building) },
  );
