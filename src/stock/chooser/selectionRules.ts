import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import type {
  CustomerPickRecord,
  DeliveryMethod,
  StockTypeClass,
  StockTypeKind,
  StockTypeSelection,
} from '../types';

/** What the fields of a selection ask of each other. Nothing here draws or sends. */

/** The reply about a shipping plan, with the number that it was asked for. */
export interface PlanNumberInfo {
  planNumber?: string;
  dept_name?: string;
  dept_id?: string | number;
  /** Who gets the goods in the end. */
  customer_name?: string;
  delivery_mode?: string;
  state?: string | number;
  checked_state?: string | number;
  isTransit?: string | number;
}

export interface VehicleRow {
  /** Of the archive. */
  vehicleType?: string;
  vehicleSource?: string;
  vehicleDriver?: string;
  vehicleInformation?: string;
  vehicleModel?: string;
  /** Of an earlier trip. */
  vehicle?: string;
  driver?: string;
  carNumber?: string | number;
}

const scrapping = '12';
const pickUpMode = '自提车';

/** Nothing of an earlier counterpart may go out beside the name of the next one. */
const noCounterpart = {
  customer_name: '',
  customer_id: '',
  customer_type: '',
  customer_tel: '',
  dept_id: '',
} as const;

/** This kind of business scraps goods: it has a reason in place of a counterpart. */
export const isScrapping = (kind: unknown) => String(kind) === scrapping;

/** Whether the user chooses a reason in place of a counterpart. */
export const hasReasons = ({ classtype, scrapExpensesDrop }: StockTypeClass, kind?: unknown) =>
  classtype === '收支' && Boolean(scrapExpensesDrop?.length) && (kind === undefined || isScrapping(kind));

/** The lists that follow from what is chosen already. */
export function offersFor(type: StockTypeClass, selection: StockTypeSelection) {
  const delivery = listOf(type.deliveryMethod).find(
    ({ method_name }) => method_name === selection.delivery_mode,
  );
  const relation = listOf(type.salesRelation).find(({ salesModel }) => salesModel === selection.sales_mode);
  const saleMethods = listOf(relation?.salesMethod);
  return {
    deliveryTypes: listOf(delivery?.delivery_type),
    deliveryDetails: listOf(delivery?.delivery_detail),
    /** The kinds of business that need a vehicle. */
    vehicleKinds: listOf(delivery?.car_number_must).map(String),
    saleMethods,
    takeModes: listOf(
      saleMethods.find(({ methodName }) => methodName === selection.is_invoice)?.deliveryMethod,
    ),
  };
}

/** Takes out of a selection what can't be chosen beside the rest of it. */
function onlyOffered(type: StockTypeClass, selection: StockTypeSelection): StockTypeSelection {
  const offers = offersFor(type, selection);
  const left = { ...selection };
  if (!offers.deliveryTypes.includes(left.delivery_type ?? '')) left.delivery_type = '';
  if (!offers.deliveryDetails.includes(left.delivery_detail ?? '')) left.delivery_detail = '';
  return left;
}

const defaultDeny = (options?: string[]) => (options?.includes('否') ? '否' : '');

interface Opener {
  /** It was opened for goods that have a counterpart already. */
  fromDiaoboPage?: boolean;
  /** The name of the user, who handles a sale unless he names somebody else. */
  defaultHandleBy?: string;
}

/** Whether a selection is of the class at this place of the list. */
export const isOfClass = ({ classId }: StockTypeSelection = {}, place: number) =>
  classId !== undefined && Number(classId) === place;

/** What a page begins with. The selection counts on the page of its own class alone. */
export function startSelection(
  type: StockTypeClass,
  classId: number,
  selected: StockTypeSelection = {},
  { fromDiaoboPage, defaultHandleBy = '' }: Opener = {},
): StockTypeSelection {
  const { delivery_mode, ...own } = isOfClass(selected, classId) ? selected : {};
  const isOffered = listOf(type.deliveryMethod).some(({ method_name }) => method_name === delivery_mode);
  const [first] = listOf(type.follow);
  const orElse = <T>(value: T, other: T) => (isDataValid(value) ? value : other);
  return onlyOffered(type, {
    ...(type.classtype === '销售' && { owe_fee: '', handled_by: defaultHandleBy }),
    ...(type.classtype === '收支' && {
      income_expenditure_mode: '',
      planNumber: '',
      incomeExpendCustomer: '',
    }),
    ...(!fromDiaoboPage && { ...noCounterpart, customer_remark: '', effectiveType: 1 }),
    ...own,
    ...(isOffered && { delivery_mode }),
    dept_id: String(own.customer_type) === '2' ? own.dept_id : '',
    oper_type: orElse(own.oper_type, first && parseInt(String(first.intype), 10)),
    typeName: orElse(own.typeName, first?.typename) ?? '',
    car_number_add: orElse(own.car_number_add, defaultDeny(type.car_number_add)),
  });
}

export const withKind = (
  type: StockTypeClass,
  selection: StockTypeSelection,
  { typename, intype }: StockTypeKind,
): StockTypeSelection => ({
  ...selection,
  // A reason is no counterpart, and the other way round.
  ...(hasReasons(type) && [selection.oper_type, intype].some(isScrapping) && noCounterpart),
  typeName: typename,
  oper_type: intype,
});

/** The selection of goods that are scrapped, for a reason in place of a counterpart. */
export const withReason = (selection: StockTypeSelection, reason: string): StockTypeSelection => ({
  ...selection,
  ...noCounterpart,
  customer_type: 3,
  customer_name: reason,
});

/** The selection sold in another way. What that way doesn't know must be chosen anew. */
export function withSale(
  type: StockTypeClass,
  selection: StockTypeSelection,
  chosen: Pick<StockTypeSelection, 'sales_mode' | 'is_invoice'>,
): StockTypeSelection {
  const sold = { ...selection, ...chosen };
  const isKnown = offersFor(type, sold).saleMethods.some(({ methodName }) => methodName === sold.is_invoice);
  if (!isKnown) sold.is_invoice = '';
  if (!offersFor(type, sold).takeModes.includes(sold.deliver_method ?? '')) sold.deliver_method = '';
  return sold;
}

/** A mode that keeps a route has the first one chosen, unless there is one: `undefined` leaves that to its row. */
export const withDelivery = (selection: StockTypeSelection, mode?: DeliveryMethod): StockTypeSelection => ({
  ...selection,
  delivery_mode: mode?.method_name ?? '',
  delivery_type: '',
  delivery_detail: '',
  route_plan: String(mode?.route_plan_must) === '1' ? selection.route_plan || undefined : '',
});

/** The selection with a vehicle: one of the rows that the trip option offers, or a plate that the user typed. */
export function withVehicle(
  selection: StockTypeSelection,
  row: VehicleRow | null,
  vehicle: string | null,
): StockTypeSelection {
  const ofTrip = {
    是: { driver: row?.vehicleDriver ?? '' },
    否: { driver: row?.driver ?? '', car_number: isDataValid(row?.carNumber) ? row.carNumber : '' },
  }[selection.car_number_add ?? ''];
  return { ...selection, driver: '', car_number: '', ...ofTrip, vehicle };
}

/** A new trip gets its number from the server. */
export const lacksTripNumber = ({ car_number_add, vehicle, car_number }: StockTypeSelection) =>
  car_number_add === '是' && isDataValid(vehicle) && !isDataValid(car_number);

const isFetched = (plan?: PlanNumberInfo | null) => Boolean(plan?.delivery_mode?.includes('自提'));

/** The selection as a shipping plan wants it. Without a plan it has no counterpart either. */
export function withPlan(
  type: StockTypeClass,
  selection: StockTypeSelection,
  plan: PlanNumberInfo = {},
): StockTypeSelection {
  const { dept_name = '', dept_id = '', customer_name = '' } = plan;
  const pickUp = listOf(type.deliveryMethod).find(({ method_name }) => method_name === pickUpMode);
  const hasReason = hasReasons(type) && isScrapping(selection.oper_type);
  const planned = {
    ...selection,
    ...(!hasReason && { ...noCounterpart, customer_type: 2, customer_name: dept_name, dept_id }),
    incomeExpendCustomer: customer_name,
  };
  const isNew = isFetched(plan) && selection.delivery_mode !== pickUpMode;
  return pickUp && isNew ? withDelivery(planned, pickUp) : planned;
}

/** Whether a selection has what its plan says. Who has emptied the department since has to look it up again. */
export const followsPlan = (
  { planNumber, customer_name, oper_type }: StockTypeSelection,
  plan?: PlanNumberInfo | null,
) =>
  plan?.planNumber === planNumber &&
  (isScrapping(oper_type) || (customer_name || '') === (plan?.dept_name || ''));

/** The selection for another plan, or for none: all that the former one has brought goes with it. */
export function withPlanNumber(
  selection: StockTypeSelection,
  planNumber: string,
  plan?: PlanNumberInfo | null,
): StockTypeSelection {
  const hadPlan = isDataValid(selection.planNumber);
  const isItsDepartment = plan && selection.customer_name === plan.dept_name;
  const left = {
    ...selection,
    ...(hadPlan && { incomeExpendCustomer: '', urgency: '' }),
    ...(isItsDepartment && noCounterpart),
    planNumber,
  };
  return isFetched(plan) && left.delivery_mode === pickUpMode ? withDelivery(left) : left;
}

/** The selection with another counterpart. A shipping plan is left with the one that it was made for. */
export function withCounterpart(
  selection: StockTypeSelection,
  pick: CustomerPickRecord,
  plan?: PlanNumberInfo | null,
): StockTypeSelection {
  const { customer_name, customer_id } = selection;
  const ids = [customer_id, pick.customer_id].filter(isDataValid).map(String);
  const isOther =
    !isDataValid(customer_name) || customer_name !== pick.customer_name || new Set(ids).size > 1;
  return {
    ...(isOther ? withPlanNumber(selection, '', plan) : selection),
    ...noCounterpart,
    ...pick,
  };
}

/** Why nobody may ship a plan without being asked. */
export function planProblem({ state, checked_state }: PlanNumberInfo) {
  if (String(state) === '4' && String(checked_state) === '0') return '未通过';
  return { 2: '已删除', 3: '已取消' }[String(state)];
}

/** The first thing that a selection lacks. */
export function problemOf(type: StockTypeClass, selection: StockTypeSelection, isBaseStore: boolean) {
  const { is_invoice, handled_by, vehicle, car_number_add, oper_type, dept_id } = selection;
  if (type.classtype === '销售') {
    if (!isDataValid(is_invoice)) return '请选择销售方式';
    if (!isDataValid(handled_by)) return '请输入经手人';
  }
  if (type.classtype === '收支' && type.car_number_add?.length && !isDataValid(vehicle)) {
    if (car_number_add === '是') return '请输入或选择车辆！';
    if (offersFor(type, selection).vehicleKinds.includes(String(oper_type))) return '请填写车辆信息';
  }
  return isBaseStore && !isDataValid(dept_id) && !isScrapping(oper_type) && '请选择部门';
}

const resettable = [
  'income_expenditure_mode',
  'vehicle',
  'car_number',
  'urgency',
  'delivery_mode',
  'delivery_type',
  'delivery_detail',
  'route_plan',
  'sales_mode',
  'deliver_method',
  'is_invoice',
] as const;

/** Takes back how goods are sold and delivered, not what they are booked under. */
export function resetSelection(type: StockTypeClass, selection: StockTypeSelection): StockTypeSelection {
  const left = { ...selection };
  for (const field of resettable) if (isDataValid(left[field])) left[field] = null;
  if (isDataValid(left.effectiveType)) left.effectiveType = 1;
  if (isDataValid(left.car_number_add)) left.car_number_add = defaultDeny(type.car_number_add);
  return left;
}
