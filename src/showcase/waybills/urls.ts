import { demoOrigin } from '@/base/demoOrigin';

const service = `${demoOrigin}/demo/showcase`;

/** A module gets a table like this one from the server, with the menu item that opens it. */
export const urls = {
  waybills: `${service}/waybills`,
  waybill: `${service}/waybill`,
  sign: `${service}/sign`,
  urge: `${service}/urge`,
  waitingWaybills: `${service}/waitingWaybills`,
  freights: `${service}/freights`,
  payFreights: `${service}/payFreights`,
  door: `${service}/door`,
  drivers: `${service}/drivers`,
  depts: `${service}/depts`,
  saveVehicle: `${service}/saveVehicle`,
};
