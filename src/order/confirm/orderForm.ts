import { isDataValid } from '@/base/isDataValid';
import { roleOf } from '../entry';
import type { OrderRouteTable, ReceiptAddress } from '../records';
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
import { withZero } from './settlementPrice';

/** The order that is confirmed, apart from what the user fills in. */
export interface OrderContext {
  mode: ConfirmMode;
  header: ConfirmHeader;
  urls: OrderRouteTable;
  info: ConfirmOrderInfo;
  fromPage?: string;
  /** Orders the category of the older order again where none is offered. */
  order_catergery_default?: boolean;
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
type Chosen = { [Field in ChoiceField]?: SelOption };

export interface ConfirmForm extends Chosen {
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

/** What the form starts with. */
export function getStateData(
  { mode, header, urls }: Pick<OrderContext, 'mode' | 'header' | 'urls'>,
  lines: PricedLine[],
  isself?: number | string,
): ConfirmForm {
  const isForCustomer = (flag: unknown) => isDataValid(flag) && Number(flag) === 0;
  const { dept_name, dept_id, handler } = header.handlerinfo ?? {};
  return {
    party: isForCustomer(header.is_self) || isForCustomer(isself) ? 1 : 0,
    customer_phone: isForCustomer(header.is_self) ? (header.customer_phone ?? '') : '',
    address: header.address_info ?? {},
    handlerVos: isStaff({ urls })
      ? { deptName: dept_name, customerDept: dept_id, handler }
      : (header.handlervos ?? {}),
    second_customer: header.second_customer ?? '',
    pre_payment_amount: withZero(String(header.pre_payment_amount || 0)),
    pay_date: header.pay_date ?? '',
    is_tax: header.is_tax ?? 1,
    order_nature_remark: header.order_nature_remark ?? '',
    projectinfo: { ...(header.projectinfo as Record<string, string>) },
    lines: mode.isAgain ? lines.map(({ oeb01: _, oeb03: __, ...line }) => line) : lines,
  };
}

/** What an option, or the head of an order, holds for a field. The head keeps a whole record as delivery type. */
const textOf = (field: ChoiceField, holder: Record<string, any>): unknown =>
  holder[field]?.[field] ?? holder[field];

function findDefaultOption(field: ChoiceField, { header, mode, info, ...order }: OrderContext) {
  const { list, takesFirst } = choices[field];
  const options = info.seloption?.[list] ?? [];
  const current = textOf(field, header);
  if (isDataValid(current)) {
    const found = options.find((option) => String(option[field]) === String(current));
    if (found) return found;
    if (field === 'order_catergery' && order.order_catergery_default && !options.length) {
      return { order_catergery: current };
    }
  }
  return takesFirst && !mode.isChange ? options[0] : undefined;
}

const choiceFields = Object.keys(choices) as ChoiceField[];

/** What differs from that which was chosen for the user. It stays wherever it is offered again. */
export const chosenByUser = (form: ConfirmForm, order: OrderContext): Chosen =>
  Object.fromEntries(
    choiceFields
      .filter((field) => form[field] && textOf(field, form) !== findDefaultOption(field, order)?.[field])
      .map((field) => [field, form[field]]),
  );

/** What is chosen before the user chooses: what the order holds, else mostly the first option. */
export function setDefaultSelOption(form: ConfirmForm, order: OrderContext): Partial<ConfirmForm> {
  const chosen: Chosen = Object.fromEntries(
    choiceFields.map((field) => [field, findDefaultOption(field, order)]),
  );
  const customers = order.info.seloption?.second_customer ?? [];
  const kept = customers.includes(form.second_customer) ? form.second_customer : '';
  return {
    ...chosen,
    ...changePayWay(form, chosen.pre_payment_type),
    second_customer: customers.length === 1 ? customers[0]! : kept,
  };
}

/** One of the ways to pay wants nothing in advance. */
export const paysNothing = (way?: SelOption) => Number(way?.id) === 4;

export const changePayWay = (
  { pre_payment_amount }: ConfirmForm,
  pre_payment_type?: SelOption,
): Partial<ConfirmForm> => ({
  pre_payment_type,
  pre_payment_amount: paysNothing(pre_payment_type) ? '0' : pre_payment_amount,
});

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
