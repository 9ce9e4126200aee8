/*
 * Answers the central store's calls on vehicles, trips and outsourced trip costs, and fills the
 * choices of their forms. Three functions build example rows from an index, so that the rows vary
 * but come out the same apart from the dates, which count back from today. Each function seeds one
 * collection of the world, whose list, save and remove are handed out as endpoints. The vehicle
 * and driver choices read the vehicle collection through all(), while offices, routes and vehicle
 * types come from fixed lists. Choices go through optionsOf, which searches their labels before it
 * cuts a page.
 */
import type {
  OutsourcedCostRecord,
  VehicleArchiveRecord,
  VehicleMileageRecord,
  VehicleTypes,
} from '../../src/centerstore/vehicles/vehicleRecords.ts';
import type { Call } from '../call.ts';
import { dayBefore } from '../clock.ts';
import { records } from '../records.ts';
import { pageOf, service, type Answer } from '../service.ts';
import { inQuery } from '../terms.ts';
import { offices } from './offices.ts';

/**
 * Rows take a driver by the remainder of their index, so the list has to keep at least one name.
 * The first name also stands in for a vehicle without a driver in getdriverlist.
 */
const drivers = ['王海', '李建国', '赵刚', '陈勇', '孙立', '吴大伟', '郑小龙'];
const models = ['4.2米厢车', '6.8米厢车', '9.6米高栏'];
const plate = (index: number) => `浙G${60100 + index}`;
const officeOf = (index: number) => offices[index % offices.length]!;
const day = (index: number) => dayBefore(1 + (index % 28));

/**
 * Row 4 has 无 in place of a plate, which getvehiclelist leaves out. Trips still use the plate of
 * index 4, 浙G60104, so the driver choices for it start from the fallback.
 */
const vehicles = () =>
  Array.from({ length: 45 }, (_, index) => ({
    vehicleType: index % 3 ? '配送车' : '自提车',
    vehicleSource: index % 4 ? '自有' : '永康顺达物流',
    vehicleInformation: index === 4 ? '无' : plate(index),
    vehicleModel: models[index % 3],
    vehicleCarriage: index % 2 ? '厢式' : '高栏',
    vehicleDriver: drivers[index % drivers.length],
    deptId: officeOf(index).office_id,
    lastUpdateDate: day(index),
  }));

/**
 * The 48 trips share twelve plates, and each covers 160: trip 13 leaves at 14340 and arrives at
 * 14500. Trips 0, 12, 24 and 36 leave with the number 0 instead of a text, which the cast lets
 * through. Odd trips lose the first ticket entry to the slice.
 */
const trips = () =>
  Array.from({ length: 48 }, (_, index) => ({
    deptId: officeOf(index).office_id,
    deptName: officeOf(index).office_name,
    lastUpdateDate: day(index),
    licensePlate: plate(index % 12),
    tripNumber: String(1 + (index % 3)),
    vehicleDriver: drivers[index % drivers.length],
    departureTime: `${day(index)} 07:30:00`,
    arrivalTime: `${day(index)} 17:45:00`,
    departureMileage: index % 12 ? String(12000 + 180 * index) : (0 as unknown as string),
    arrivalMileage: String(12160 + 180 * index),
    routeId: `r${1 + (index % 2)}`,
    routeName: ['城区配送线', '西部乡镇线'][index % 2],
    ticketList: [
      { parkName: '良渚物流园', ticketNumber: String(3 + (index % 4)) },
      { parkName: '瓶窑镇', ticketNumber: '2' },
    ].slice(index % 2),
  }));

/**
 * Rows have one to five trips in turn, each 45.5 dearer than the one before: row 2 has 380, 425.5
 * and 471.
 */
const costs = () =>
  Array.from({ length: 46 }, (_, index) => ({
    deptId: officeOf(index).office_id,
    deptName: officeOf(index).office_name,
    lastUpdateDate: day(index),
    licensePlate: `浙A${30500 + index}`,
    vehicleDriver: drivers[index % drivers.length],
    numCostlist: Array.from({ length: 1 + (index % 5) }, (_entry, trip) => ({
      tripNumber: String(trip + 1),
      cost: String(380 + 45.5 * trip),
    })),
  }));

/** Options that are searched by their text and come in pages. */
const optionsOf =
  (options: (call: Call) => { label: string; value: string }[]): Answer =>
  (call) =>
    pageOf(
      options(call).filter(({ label }) => label.includes(call.value('keyword'))),
      call,
    );

/**
 * The text is its own value, so a chosen plate comes back as the very text that getdriverlist
 * compares.
 */
const named = (label: string) => ({ label, value: label });

/** The vehicle register of the central store. */
export const vehicleRegister = service('/centerstore', { token: inQuery }, (world) => {
  const search = { search: 'keyword', filters: [] };
  const archive = records<VehicleArchiveRecord>(world, 'centerVehicles', vehicles, search);
  const mileage = records<VehicleMileageRecord>(world, 'centerTrips', trips, search);
  const cost = records<OutsourcedCostRecord>(world, 'centerTripCosts', costs, search);
  return {
    getvehiclearchive: archive.list,
    savevehiclearchive: archive.save,
    deletevehiclearchive: archive.remove,
    getvehiclemileagelist: mileage.list,
    savevehiclemileage: mileage.save,
    deletevehiclemileage: mileage.remove,
    getoutsourcedvehiclecost: cost.list,
    saveoutsourcedvehiclecost: cost.save,
    deleteoutsourcedvehiclecost: cost.remove,
    getvehicledropdown: (): VehicleTypes => ({
      vehicleTypeList: ['配送车', '自提车', '客户自提'].map((value, index) => ({ id: index + 1, value })),
    }),
    getofficelist: optionsOf(() =>
      offices.map(({ office_id, office_name }) => ({ label: office_name, value: office_id })),
    ),
    getvehiclelist: optionsOf(({ value }) =>
      archive
        .all()
        .filter(({ deptId, vehicleInformation }) => deptId === value('deptId') && vehicleInformation !== '无')
        .map(({ vehicleInformation }) => named(vehicleInformation!)),
    ),
    getdriverlist: optionsOf(({ value }) => {
      // This is the first vehicle with exactly that plate, or undefined if there is none.
      const own = archive
        .all()
        .find(({ vehicleInformation }) => vehicleInformation === value('licensePlate'));
      // The vehicle's own driver goes first and is not repeated: 浙G60102 puts 赵刚 before the other
      // six. A driver outside the fixed list is added in front of all seven.
      const first = own?.vehicleDriver ?? drivers[0]!;
      return [first, ...drivers.filter((driver) => driver !== first)].map(named);
    }),
    getroutelist: optionsOf(({ value }) => {
      const town = offices.find(({ office_id }) => office_id === value('deptId'))?.office_name.slice(0, 2);
      return ['城区配送线', '西部乡镇线'].map((name, index) => ({
        label: `${town}${name}`,
        value: `${value('deptId')}-${index + 1}`,
      }));
    }),
  };
});
