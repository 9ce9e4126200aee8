import { records } from '../records.ts';
import { service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { drivers, plate } from './trips.ts';

const vehicles = () =>
  Array.from({ length: 66 }, (_, index) => ({
    vehicleType: index % 3 ? '配送车' : '自提车',
    vehicleSource: index % 4 ? '自有' : '外协',
    vehicleDriver: drivers[index % drivers.length],
    vehicleInformation: plate(index),
    vehicleModel: index % 2 ? '6.8米厢车' : '4.2米厢车',
  }));

const routes = () => ['永康—金华—杭州', '永康—义乌—宁波', '永康—温州'].map((planRoute) => ({ planRoute }));

/** The vehicles and the routes that a trip can be made of. */
export const archives = service('/stock', { token: inQuery }, (world: World) => {
  const search = { search: 'keyword', filters: [] };
  const vehicle = records(world, 'vehicleArchive', vehicles, search);
  const route = records(world, 'routeArchive', routes, search);
  return {
    getVehicleArchive: vehicle.list,
    saveVehicleArchive: vehicle.save,
    deleteVehicleArchive: vehicle.remove,
    getRouteArchive: route.list,
    saveRouteArchive: route.save,
    deleteRouteArchive: route.remove,
    getVehicleType: () => ['配送车', '自提车', '客户自提'],
  };
});
