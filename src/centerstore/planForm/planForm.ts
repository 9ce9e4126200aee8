import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import type { CenterDemandPlan, CenterStorageCustomer, CenterStoreUser } from '../records';
import { changeModeOf, type ChangeMode } from './accessoryChanges';

type ReceiverFields = Record<'receiver' | 'receiver_phone' | 'delivery_address' | 'address_detail', string>;

/** What the user fills in for a demand plan. */
export interface PlanForm {
  delivery_mode: string;
  /** Only where the goods go by a freight forwarder. */
  freight_department?: string;
  freight_mobile?: string;
  plate_number?: string;
  /** The goods go to another department first. */
  isTransit: boolean;
  transitDept?: string;
  transitDeptId?: string | number;
  transitDeptPhone?: string;
  urgency: string;
  customer_name: string;
  customer_phone: string;
  receiver: string;
  receiver_phone: string;
  delivery_address: string;
  address_detail: string;
  /** What of it the customer filled in, and not the user. */
  ofCustomer?: Partial<ReceiverFields>;
  hide_customer_flag: boolean;
  remark: string;
  isChangePeijan: ChangeMode;
}

const isOn = (value: unknown) => Number(value) === 1;

const receiverFields = ['receiver', 'receiver_phone', 'delivery_address', 'address_detail'] as const;

/** The form as a plan fills it; a new plan has nothing yet. */
export const toForm = (plan: Partial<CenterDemandPlan>, products: Parameters<typeof changeModeOf>[0]) =>
  ({
    delivery_mode: plan.delivery_mode ?? '',
    freight_department: plan.freight_department ?? '',
    freight_mobile: plan.freight_mobile ?? '',
    plate_number: plan.plate_number ?? '',
    isTransit: isOn(plan.isTransit),
    transitDept: plan.transit_dept ?? '',
    transitDeptId: plan.transit_dept_id ?? '',
    transitDeptPhone: plan.transitDeptPhone ?? '',
    urgency: plan.urgency ?? '',
    customer_name: plan.customer_name ?? '',
    customer_phone: plan.customer_phone ?? '',
    receiver: plan.receiver ?? '',
    receiver_phone: plan.receiver_phone ?? '',
    delivery_address: plan.delivery_address ?? '',
    address_detail: plan.address_detail ?? '',
    ofCustomer: Object.fromEntries(receiverFields.map((field) => [field, plan[field] ?? ''])),
    hide_customer_flag: isOn(plan.hide_customer_flag),
    remark: plan.remark ?? '',
    isChangePeijan: changeModeOf(products),
  }) satisfies PlanForm as PlanForm;

export const applicantOf = (plan: Partial<CenterDemandPlan>, user?: CenterStoreUser | null) => ({
  applyUser: plan.create_byname || user?.name || '',
  phone: plan.create_phone || user?.phone || '',
});

/** Nobody picks it by hand: it follows from the delivery mode. */
const notUrgent = '无';

/** What there is to choose from, with what a plan has already. */
export const withCurrent = (options: string[] | null | undefined, current: string) =>
  [...new Set([...listOf(options).filter((option) => option !== notUrgent), current])].filter(Boolean);

export const byForwarder = '托运';
export const withPlate = ['自提', '公司车配送'];

/** What follows from another delivery mode. */
export function afterDeliveryMode(mode: string, { urgency }: PlanForm): Partial<PlanForm> {
  const urgencies: Record<string, string> = {
    自提: notUrgent,
    小组拼车: notUrgent,
    库房备货: notUrgent,
    公司车配送: '次日达',
  };
  return {
    urgency: urgencies[mode] ?? (urgency === notUrgent ? '' : urgency),
    ...(mode !== byForwarder && { freight_department: '', freight_mobile: '' }),
    ...(!withPlate.includes(mode) && { plate_number: '' }),
  };
}

/** A customer as he fills in the form. What the customer before him filled in gives way, what the user gave stays. */
export function afterCustomer(customer: CenterStorageCustomer, form: PlanForm): Partial<PlanForm> {
  const { customerName, province, city, county } = customer;
  const telephone = customer.telephone ?? '';
  const region = [province, city, county].map((part) => part ?? '');
  const offers: ReceiverFields = {
    receiver_phone: telephone,
    delivery_address: region.some(isDataValid) ? region.join('-') : '',
    address_detail: customer.addressDetail ?? '',
    receiver: customer.receiver ?? '',
  };
  // Chosen once more, he fills in what is empty.
  const isSame = customerName === form.customer_name && telephone === form.customer_phone;
  const open = receiverFields.filter((field) => !form[field] || (!isSame && !isOwn(form, field)));
  const filled = Object.fromEntries(open.map((field) => [field, offers[field]]));
  const ofCustomer = { ...(isSame && form.ofCustomer), ...filled };
  return { customer_name: customerName ?? '', customer_phone: telephone, ...filled, ofCustomer };
}

/** Whether the user gave it himself. */
const isOwn = (form: PlanForm, field: keyof ReceiverFields) => form[field] !== form.ofCustomer?.[field];

/** Whether something of the receiver stays when the customer changes. */
export const hasOwnReceiver = (form: PlanForm) =>
  receiverFields.some((field) => form[field] && isOwn(form, field));

/** The customer's street lies in his own region; a town only says more of that. */
export function afterRegion(delivery_address: string, form: PlanForm): Partial<PlanForm> {
  const isFiner = delivery_address.startsWith(form.delivery_address);
  const keepsStreet = isFiner || isOwn(form, 'address_detail');
  return { delivery_address, ...(!keepsStreet && { address_detail: '' }) };
}

/** The levels of a region as one text, as long as there is a province. */
export const joinRegion = (province: string, ...below: string[]) =>
  province && [province, ...below.filter(Boolean)].join('-');

const mobile = /^1\d{10}$/;
const landline = /^0\d{2,3}-?\d{7,8}$/;
export const isPhone = (text = '') => mobile.test(text) || landline.test(text);
