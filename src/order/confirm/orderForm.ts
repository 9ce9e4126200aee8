import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { roleOf } from '../entry';
import type { OrderRouteTable, ReceiptAddress } from '../records';
import { isPast, pastDatesOf, withoutPastDates } from './dates';
import type { ConfirmMode } from './modes';
import type {
  ConfirmHeader,
  ConfirmOrderInfo,
  HandlerRecord,
  OptionList,
  PricedLine,
  ProjectInput,
  SelOption,
} from './records';
import { withEndPrice, withZero } from './settlementPrice';

/** The order that is confirmed, apart from what the user fills in. */
export interface OrderContext {
  mode: ConfirmMode;
  header: ConfirmHeader;
  urls: OrderRouteTable;
  /** What the service offers, and the phone of the customer whom it is for. */
  info: ConfirmOrderInfo;
  usedPhone: string;
  /** What the user has chosen. It stays wherever it is offered, before what the order came with. */
  chosen: Choices;
  fromPage?: string;
}

/** What is chosen from a list of the service's: the field of the order, the list, and its title. */
export const choices = {
  delivery_type: { list: 'delivery_type', title: '发货类型', takesFirst: true },
  delivery_way: { list: 'delivery_way', title: '发货方式', takesFirst: true },
  pre_payment_type: { list: 'pre_payment_type', title: '预付款方式', takesFirst: true },
  order_catergery: { list: 'order_catergery', title: '订单类型', takesFirst: false },
  business_type: { list: 'business_type', title: '业务类型', takesFirst: true },
  order_used: { list: 'order_used', title: '订单用途', takesFirst: false },
  order_nature: { list: 'ordernature', title: '订单性质', takesFirst: true },
} satisfies Record<string, { list: OptionList; title: string; takesFirst: boolean }>;

export type ChoiceField = keyof typeof choices;
/** These are known by their ids. Of the others the text is enough, which is all that an order holds. */
const knownById: ChoiceField[] = ['delivery_type', 'pre_payment_type'];
export type Options = { [Field in ChoiceField]?: SelOption };
/** What the service offers a list for. */
export type Choices = Options & Partial<Pick<ConfirmForm, 'handlerVos' | 'second_customer'>>;

export interface ConfirmForm extends Options {
  /** 0 = ordered for the office, 1 = for a customer. */
  party: 0 | 1;
  customer_phone: string;
  address: ReceiptAddress;
  handlerVos: HandlerRecord;
  second_customer: string;
  pre_payment_amount: string;
  pay_date: string;
  is_tax: number | string;
  order_nature_remark: string;
  projectinfo: Record<string, string>;
  lines: PricedLine[];
}

export const isStaff = ({ urls }: Pick<OrderContext, 'urls'>) => roleOf(urls) === 'in';

const handlerIn = ({ handlerinfo, handlervos }: ConfirmHeader, urls: OrderRouteTable): HandlerRecord => {
  const { dept_name, dept_id, handler } = handlerinfo ?? {};
  return isStaff({ urls }) ? { deptName: dept_name, customerDept: dept_id, handler } : (handlervos ?? {});
};

const asNewLine = ({ oeb01: _, oeb03: __, ...line }: PricedLine) => withoutPastDates(line);

const isForCustomer = (flag: unknown) => isDataValid(flag) && Number(flag) === 0;

/** The phone of the customer whom the order came with; the office has none. */
const phoneIn = ({ is_self, customer_phone }: ConfirmHeader) =>
  isForCustomer(is_self) ? (customer_phone ?? '') : '';

/** What the form starts with. An order that is placed again leaves out the dates that have passed. */
export function getStateData(
  { mode, header, urls }: Pick<OrderContext, 'mode' | 'header' | 'urls'>,
  lines: PricedLine[],
  isself?: number | string,
): ConfirmForm {
  return {
    party: isForCustomer(header.is_self) || isForCustomer(isself) ? 1 : 0,
    customer_phone: phoneIn(header),
    address: header.address_info ?? {},
    handlerVos: handlerIn(header, urls),
    second_customer: header.second_customer ?? '',
    pre_payment_amount: withZero(String(header.pre_payment_amount || '')),
    pay_date: mode.isAgain && isPast(header.pay_date) ? '' : (header.pay_date ?? ''),
    is_tax: header.is_tax ?? 1,
    order_nature_remark: header.order_nature_remark ?? '',
    projectinfo: { ...(header.projectinfo as Record<string, string>) },
    lines: lines.map((line) => withEndPrice(mode.isAgain ? asNewLine(line) : line)),
  };
}

/** What the order says of days that have passed, as the user calls it. Dealers don't settle the start. */
export const pastDatesIn = ({ pay_date, lines }: ConfirmForm, order: OrderContext) => [
  ...(isStaff(order) && isPast(pay_date) ? ['开工日期'] : []),
  ...(lines.some((line) => pastDatesOf(line).length) ? ['交货日期'] : []),
];

/** What an option, or the head of an order, holds for a field. The head keeps a whole record as delivery type. */
const textOf = (field: string, holder: Record<string, any>): unknown =>
  holder[field]?.[field] ?? holder[field];

/** What the order holds and is no longer offered, as the user calls it. Dealers don't settle the terms. */
export function withdrawnIn(form: ConfirmForm, order: OrderContext) {
  const shop = { second_customer: { title: '次客户' } };
  return Object.entries({ ...shop, ...(isStaff(order) && choices) }).flatMap(([field, { title }]) => {
    const held = textOf(field, order.header);
    const isHeld = isDataValid(held) && typeof held !== 'object';
    return isHeld && String(held) !== String(textOf(field, form)) ? [title] : [];
  });
}

/** What of the things wanted, the dearest first, is on offer. */
const firstOffered = <Option, Wanted>(
  offered: Option[],
  wanted: Wanted[],
  isSame: (option: Option, one: Wanted) => boolean,
) => wanted.flatMap((one) => offered.find((option) => isSame(option, one)) ?? [])[0];

interface Wanted extends Pick<OrderContext, 'header' | 'info' | 'chosen'> {
  mode: Pick<ConfirmMode, 'isChange'>;
}

/**
 * What is chosen of a list before the user chooses. A list that comes empty says nothing of what the order holds, but what
 * he has chosen was for another customer.
 */
export function findDefaultOption(
  field: ChoiceField,
  { header, mode, info, chosen }: Wanted,
): SelOption | undefined {
  const { list, takesFirst } = choices[field];
  const options: SelOption[] = listOf(info.seloption?.[list]);
  const held = textOf(field, header);
  const wanted = [textOf(field, chosen), held].filter(isDataValid);
  const found = firstOffered(options, wanted, (option, text) => String(option[field]) === String(text));
  if (found) return found;
  if (!options.length && isDataValid(held) && !knownById.includes(field)) return { [field]: held };
  return takesFirst && !mode.isChange ? options[0] : undefined;
}

/** A manager may work for several departments. */
export const isSameHandler = (one: HandlerRecord, other: HandlerRecord) =>
  one.handler === other.handler && one.deptName === other.deptName;

/** Whom the user has chosen to handle the order, and who came with it. */
export const wantedHandlers = ({ chosen, header, urls }: OrderContext) =>
  [chosen.handlerVos ?? {}, handlerIn(header, urls)].filter(({ handler }) => handler);

/** What is chosen before the user chooses: what the order holds, else mostly the first option. */
export function setDefaultSelOption(form: ConfirmForm, order: OrderContext): Partial<ConfirmForm> {
  const { mode, info, chosen, header, usedPhone } = order;
  const options: Options = Object.fromEntries(
    (Object.keys(choices) as ChoiceField[]).map((field) => [field, findDefaultOption(field, order)]),
  );
  const handlers = (!mode.isChange && info.handlerVos) || [];
  const customers = listOf(info.seloption?.second_customer);
  const [only, another] = customers;
  const stored = usedPhone === phoneIn(header) ? header.second_customer : '';
  const customer = [chosen.second_customer, header.second_customer].find(
    (one) => one && customers.includes(one),
  );
  return {
    ...options,
    ...changePayWay(form, options.pre_payment_type),
    handlerVos:
      firstOffered(handlers, wantedHandlers(order), isSameHandler) ?? handlers[0] ?? form.handlerVos,
    second_customer: (another ? customer : (only ?? stored)) ?? '',
  };
}

/** One of the ways to pay wants nothing in advance. */
export const paysNothing = (way?: SelOption) => Number(way?.id) === 4;

/** The 0 of that way goes with it. */
export const changePayWay = (form: ConfirmForm, pre_payment_type?: SelOption): Partial<ConfirmForm> => ({
  pre_payment_type,
  pre_payment_amount: paysNothing(pre_payment_type)
    ? '0'
    : paysNothing(form.pre_payment_type)
      ? ''
      : form.pre_payment_amount,
});

/** A dealer names the one he orders for, and so does the staff for a dealer; unless there is none to name. */
export function wantsSecondCustomer({ party }: ConfirmForm, order: OrderContext) {
  const { seloption } = order.info;
  if (seloption && !listOf(seloption.second_customer).length) return false;
  return isStaff(order) ? party === 1 : String(order.urls.is_kefu) === '0';
}

/** Some natures of an order want to be explained. */
export const wantsNatureRemark = ({ order_nature }: Pick<ConfirmForm, 'order_nature'>) =>
  [2, 4].includes(Number(order_nature?.id));

/** Some kinds of business want to know what the doors are for. */
export const wantsUse = ({ business_type }: Pick<ConfirmForm, 'business_type'>) =>
  [2, 3].includes(Number(business_type?.id));

/** Settlement prices are the staff's affair, unless a line already had one or the service wants them. */
export const showsPrices = (order: OrderContext, { lines }: ConfirmForm) =>
  isStaff(order) ||
  Number(order.info.must_have_endprice) === 1 ||
  lines.some(({ ywy_endprice }) => ywy_endprice !== undefined && ywy_endprice !== null);

/** Whether every line needs a settlement price. */
export const wantsPrices = ({ mode }: OrderContext, { delivery_type }: ConfirmForm) =>
  !mode.isPending && String(delivery_type?.is_required) === '1';

export const isProjectInputRequired = (
  { class_label, is_required }: ProjectInput,
  { order_catergery }: ConfirmForm,
) =>
  class_label !== 'pj_floorinfo' &&
  (String(order_catergery?.is_project_required) === '1' || String(is_required) === '1');
