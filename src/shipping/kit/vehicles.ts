import type { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import type { OptionSource } from '@/ui/form/rows';

export interface Vehicle {
  car?: string | null;
  carId?: number | string | null;
  /** What it holds, in m³. */
  carTheory?: number | string | null;
}

/** The vehicles of the maker, and those that dealers send. */
type Fleet = 'getCar' | 'getZitiCar';

type Reply = Vehicle[] | { comboList?: Vehicle[] | null; total?: number } | null;

const loadPage = (api: Api, fleet: Fleet, page: unknown, pageSize: unknown) =>
  api.get<Reply>(fleet, { name: '', pages: page, page, pageSize });

/** For a row that offers them. The service knows no search. */
export const vehiclesOf = (fleet: Fleet): OptionSource => ({
  url: fleet,
  list: 'comboList',
  localFilter: true,
  load: (api, { page, pageSize }) => loadPage(api, fleet, page, pageSize),
});

/** A vehicle as the service has it, on whatever page; by its name where no id is known any more. */
export async function findVehicle(api: Api, fleet: Fleet, { carId, car }: Vehicle) {
  const seen: Vehicle[] = [];
  for (let page = 1; ; page += 1) {
    const reply = await loadPage(api, fleet, page, 20);
    const data = (reply.ok && reply.data) || [];
    const { comboList, total = 0 } = Array.isArray(data) ? { comboList: data } : data;
    const vehicles = listOf(comboList);
    seen.push(...vehicles);
    const found = vehicles.find((vehicle) => String(vehicle.carId) === String(carId));
    if (found) return found;
    if (!vehicles.length || seen.length >= total) return seen.find((vehicle) => vehicle.car === car);
  }
}
