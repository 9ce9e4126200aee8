import { isDataValid } from '@/base/isDataValid';
import { splitTime } from '@/base/tools/dateTexts';
import { listOf } from '@/kit/listOf';
import type { Vehicle } from '../kit/vehicles';
import { customersOf, secondCustomersOf } from '../plan/planInfo';
import type {
  Consignee,
  DropOption,
  HeaderEntry,
  PlanCustomer,
  PlanDetailRecord,
  PlanDraft,
} from '../records';
import { isStarted, withOrigin, type Unloading } from './unloading';

/** The goods stay at the base that loads them. */
export const noTransfer: DropOption = { label: '否', value: '' };

/** What the user fills in, as the bid information names it. */
export interface PlanForm {
  customer: PlanCustomer[];
  /** The customers as one text, as long as nobody changes them. */
  customerName: string;
  /** For whom they order, where the server has no record of the customers themselves. */
  secondCustomer?: string;
  area?: string;
  salesDepartment: string;
  departureDate: string;
  arriveDate: string;
  carRemark: string;
  findCarNum: string;
  /** The dealer sends a vehicle of his own. */
  isOtherCar?: boolean;
  selCarType?: Vehicle;
  licensePlate?: string;
  driverName?: string;
  driverTel?: string;
  fromDetail: string;
  deliveryWay: string;
  convertBase: DropOption;
  jhdRemark: string;
  address: Unloading[];
}

export const emptyPlan: PlanForm = {
  customer: [],
  customerName: '',
  area: '',
  salesDepartment: '',
  departureDate: '',
  arriveDate: '',
  carRemark: '',
  findCarNum: '',
  fromDetail: '',
  deliveryWay: '',
  convertBase: noTransfer,
  jhdRemark: '',
  address: [],
};

/** What is known of the orders of a new plan. */
export interface BidInfo extends Partial<Omit<PlanForm, 'customer' | 'address' | 'convertBase'>> {
  /** Their customer by name, or all customers. */
  customer?: string | PlanCustomer[] | null;
  address?: Consignee[] | null;
  /** The days on which they can be loaded. */
  loadDate?: string[] | null;
}

const asCustomer = (one: PlanCustomer): PlanCustomer => ({
  ...one,
  customerName: one.customerName || one.linkman,
  customerPhone: one.telphone,
});

/** A new plan as it begins. Stock of a base's warehouse belongs to nobody, and borrowed stock goes anywhere. */
export function fromBidInfo(bid: BidInfo, { fromOrign, fromPage }: PlanDraft): Partial<PlanForm> {
  const { customer, address, loadDate: _, ...known } = bid;
  const consignees = (fromOrign !== 'joinStoragePlan' && address) || [];
  const customers = Array.isArray(customer) ? customer : consignees;
  return {
    ...known,
    // What the server has under this name is no option.
    convertBase: noTransfer,
    customerName: typeof customer === 'string' ? customer : '',
    customer: fromOrign || fromPage ? [] : customers.map(asCustomer),
    address: consignees.length ? consignees : [{}],
  };
}

/** Customers with those for whom they order, which the server may name in one text alone, in their order. */
function withSecond(customers: PlanCustomer[], text: string) {
  if (customers.some(({ secondCustomer }) => isDataValid(secondCustomer))) return customers;
  const parts = text.split('/');
  const names = parts.length === customers.length ? parts : [text];
  return customers.map((one, place) => ({ ...one, secondCustomer: names[place] ?? '' }));
}

/** The server says it in a number or in a word. */
const isYes = (value: unknown) => !['', '0', 'false', '否'].includes(String(value ?? ''));

/** A saved plan as the user finds it. */
export function fromSaved(plan: PlanDetailRecord, bases: DropOption[]): PlanForm {
  const { trunkId: carId, trunkType: car, convertBase } = plan;
  const base = bases.find(({ value }) => String(value) === String(convertBase ?? ''));
  const secondCustomer = plan.secondCustomer ?? '';
  const customer = withSecond([plan.customer ?? plan.address ?? []].flat().map(asCustomer), secondCustomer);
  return {
    customer,
    customerName: plan.customerName ?? '',
    secondCustomer,
    area: plan.area ?? '',
    salesDepartment: plan.deptName ?? '',
    departureDate: splitTime(plan.loadDate),
    arriveDate: plan.arriveDate ?? '',
    carRemark: plan.findCarRemark ?? '',
    findCarNum: String(plan.findCarNum ?? ''),
    isOtherCar: isYes(plan.isOtherCar),
    selCarType: isDataValid(car) ? { carId, car } : undefined,
    licensePlate: plan.licensePlate ?? '',
    driverName: plan.driverName ?? '',
    driverTel: plan.driverTel ?? '',
    fromDetail: plan.fromDetail ?? '',
    deliveryWay: plan.freightPayType ?? '',
    convertBase: base ?? { value: convertBase!, label: plan.convertBaseName || noTransfer.label },
    jhdRemark: plan.jhdRemark ?? '',
    address: withOrigin(plan.address ?? [], customer[0] ?? {}),
  };
}

/** Without the rows in which none is chosen yet. */
const chosenOf = ({ customer }: Pick<PlanForm, 'customer'>) =>
  customer.filter(({ customerName }) => isDataValid(customerName));

/** The customers that are chosen, as one text. */
export const customerNames = (form: Pick<PlanForm, 'customer'>) => customersOf({ customer: chosenOf(form) });

/** The plan as it is saved, with the names of a saved one. */
export function toSaved(form: PlanForm): PlanDetailRecord {
  const { area, arriveDate, findCarNum, isOtherCar, fromDetail, jhdRemark } = form;
  const { licensePlate, driverName, driverTel, convertBase, selCarType } = form;
  const isTransferred = convertBase.value !== noTransfer.value;
  const customer = chosenOf(form);
  return {
    customer,
    area,
    arriveDate,
    findCarNum,
    fromDetail,
    jhdRemark,
    address: form.address.filter(isStarted).map(({ ofCustomer: _, ...address }) => address),
    licensePlate,
    driverName,
    driverTel,
    customerName: form.customerName || customerNames(form),
    secondCustomer: customer.length ? secondCustomersOf({ customer }) : form.secondCustomer,
    deptName: form.salesDepartment,
    loadDate: form.departureDate,
    findCarRemark: form.carRemark,
    trunkId: selCarType?.carId,
    trunkType: selCarType?.car,
    isOtherCar: isOtherCar ? 1 : 0,
    freightPayType: form.deliveryWay,
    convertBase: String(convertBase.value),
    convertBaseName: isTransferred ? convertBase.label : '',
  };
}

/** The attributes of a line. What follows "id" or "操作" is for the maker's own pages. */
export function headerOf({ headerList }: PlanDetailRecord): HeaderEntry[] {
  const columns = listOf(headerList).map(({ filed, value, field, headerName }) => ({
    field: filed ?? field,
    headerName: value ?? headerName,
  }));
  const end = columns.findIndex(({ field, headerName }) => field === 'id' || headerName === '操作');
  return end < 0 ? columns : columns.slice(0, end);
}
