import { getAfterDayDate } from '@/base/tools/days';
import {
  findDefaultOption,
  orderChoices,
  wantsNatureRemark,
  wantsUse,
  type ChoiceField,
  type HandlerRecord,
  type OptionList,
  type ReceiptAddress,
  type SelOption,
} from '@/order/parts';
import type { Row } from '@/ui/form/rows';
import type { ProjectOrderHead } from '../records';

/** What the project system offers for an order, and what it tells of it. */
export interface ConfirmInfoReply {
  seloption?: { [List in OptionList]?: SelOption[] | null } | null;
  /** The business managers. */
  handlerVos?: HandlerRecord[] | null;
  dept_name?: string;
  total_amount?: number | string;
  customer_name?: string;
  /** The salesman. */
  sell_user?: string;
  project_address?: string;
  project_xh?: string;
}

const termFields = [
  'delivery_type',
  'delivery_way',
  'order_catergery',
  'business_type',
  'order_used',
  'order_nature',
] as const satisfies ChoiceField[];
type TermField = (typeof termFields)[number];

/** What the user fills in. */
export interface OrderTerms extends Partial<Record<TermField, SelOption>> {
  address?: ReceiptAddress;
  handlerVos?: HandlerRecord;
  /** The ordering department. */
  dept?: string;
  pay_date: string;
  order_nature_remark: string;
}

/** Ordered for this where nobody says otherwise. */
const usualUse = '3';

/** What is chosen before the user chooses. A change keeps what is still offered, and leaves the rest to him. */
export function setDefaultSelOption(
  info: ConfirmInfoReply,
  head: ProjectOrderHead,
  isChange: boolean,
): Partial<OrderTerms> {
  const header = { ...head, order_used: head.order_used || usualUse };
  const order = {
    info: { seloption: info.seloption ?? {} },
    header,
    mode: { isChange: isChange || undefined },
  };
  const options = termFields.map((field) => [field, findDefaultOption(field, { ...order, chosen: {} })]);
  const handlers = info.handlerVos ?? [];
  const only = !isChange && handlers.length === 1 ? handlers[0] : undefined;
  return {
    ...Object.fromEntries(options),
    ...(only && { handlerVos: only }),
    dept: only?.deptName ?? info.dept_name ?? head.handlerVos?.deptName,
  };
}

/** The terms, from top to bottom. */
export function termRows(terms: OrderTerms, { seloption, handlerVos }: ConfirmInfoReply): Row<OrderTerms>[] {
  const choice = (field: TermField, settings: object = {}) => {
    const { list, title } = orderChoices[field];
    return {
      kind: 'choice',
      title,
      field,
      options: seloption?.[list],
      label: field,
      ...settings,
    } as Row<OrderTerms>;
  };
  const offers = (list: OptionList) => Boolean(seloption?.[list]?.length);
  return [
    {
      kind: 'choice',
      title: '业务经理',
      field: 'handlerVos',
      options: handlerVos,
      label: 'handler',
      filled: Boolean(terms.handlerVos?.handler),
      shown: Boolean(handlerVos?.length),
      follows: (handler) => ({ dept: handler?.deptName }),
    },
    choice('order_catergery', { shown: offers('order_catergery') }),
    choice('delivery_type'),
    choice('delivery_way'),
    {
      kind: 'date',
      title: '开工日期',
      field: 'pay_date',
      earliest: getAfterDayDate(1, 'yyyy-MM-dd').date,
    },
    choice('business_type', {
      shown: offers('business_type'),
      follows: (business_type: SelOption) => (wantsUse({ business_type }) ? {} : { order_used: undefined }),
    }),
    choice('order_used', { label: 'dict_name', required: wantsUse(terms) }),
    choice('order_nature'),
    {
      kind: 'text',
      title: '备注说明',
      field: 'order_nature_remark',
      multiline: true,
      required: wantsNatureRemark(terms),
      missing: `请输入${terms.order_nature?.order_nature}的备注说明`,
    },
  ];
}

/** The head of the order as it is sent. */
export const orderInfoOf = (terms: OrderTerms, { base, oea01, door_type, handlerVos }: ProjectOrderHead) => ({
  base: base ?? '',
  oea01: oea01 ?? '',
  door_type: door_type ?? '',
  delivery_address_id: terms.address?.id ?? terms.address?.delivery_address_id ?? '',
  delivery_way: terms.delivery_way?.delivery_way,
  pre_payment_amount: '0',
  pay_date: terms.pay_date,
  delivery_type_id: terms.delivery_type?.id,
  customer_phone: '',
  order_nature: terms.order_nature?.order_nature,
  order_nature_remark: terms.order_nature_remark,
  business_type: terms.business_type?.business_type ?? '',
  order_used: terms.order_used?.order_used ?? '',
  handlerVos: terms.handlerVos ?? handlerVos ?? {},
  order_catergery: terms.order_catergery?.order_catergery ?? '',
});
