import { getAfterDayDate } from '@/base/tools/days';
import { listOf } from '@/kit/listOf';
import {
  findDefaultOption,
  orderChoices,
  termRows,
  wantsUse,
  type ChoiceField,
  type ConfirmOrderInfo,
  type HandlerRecord,
  type ReceiptAddress,
  type SelOption,
  type Terms,
} from '@/order/parts';
import type { Row } from '@/ui/form/rows';
import type { ProjectOrderHead } from '../records';

/** What the project system offers for an order, and what it tells of it. */
export interface ConfirmInfoReply extends Pick<
  ConfirmOrderInfo,
  'handlerVos' | 'total_amount' | 'customer_name'
> {
  seloption?: ConfirmOrderInfo['seloption'] | null;
  dept_name?: string;
  /** The salesman. */
  sell_user?: string;
  project_address?: string;
  project_xh?: string;
}

/** What the user fills in. */
export interface OrderTerms extends Terms {
  address?: ReceiptAddress;
  handlerVos?: HandlerRecord;
  /** The ordering department. */
  dept?: string;
  pay_date: string;
}

/** Ordered for this where nobody says otherwise. */
const usualUse = '3';

/** What is chosen before the user chooses. A change keeps what is still offered, and leaves the rest to him. */
export function setDefaultSelOption(
  info: ConfirmInfoReply,
  head: ProjectOrderHead,
  isChange: boolean,
): Partial<OrderTerms> {
  const seloption = info.seloption ?? {};
  const offersUses = listOf(seloption.order_used).length > 0;
  const order = {
    info: { seloption },
    header: { ...head, order_used: head.order_used || (offersUses ? usualUse : undefined) },
    mode: { isChange: isChange || undefined },
    chosen: {},
  };
  const options = Object.fromEntries(
    (Object.keys(orderChoices) as ChoiceField[]).map((field) => [field, findDefaultOption(field, order)]),
  );
  const { order_used } = options;
  const handlers = listOf(info.handlerVos);
  const only = !isChange && handlers.length === 1 ? handlers[0] : undefined;
  return {
    ...options,
    // Where none are offered, the order itself knows what its use is called.
    order_used: order_used && { dict_name: head.dict_name || order_used.order_used, ...order_used },
    ...(only && { handlerVos: only }),
    dept: only?.deptName ?? info.dept_name ?? head.handlerVos?.deptName,
  };
}

/** The terms, from top to bottom. */
export function orderRows(terms: OrderTerms, { seloption, handlerVos }: ConfirmInfoReply): Row<OrderTerms>[] {
  const rows = termRows(terms, seloption, {
    business_type: {
      follows: (business_type: SelOption) => (wantsUse({ business_type }) ? {} : { order_used: undefined }),
    },
    order_used: { label: 'dict_name' },
  });
  return [
    {
      kind: 'choice',
      title: '业务经理',
      field: 'handlerVos',
      options: handlerVos,
      label: 'handler',
      filled: Boolean(terms.handlerVos?.handler),
      shown: listOf(handlerVos).length > 0,
      follows: (handler) => ({ dept: handler?.deptName }),
    },
    rows.order_catergery,
    rows.delivery_type,
    rows.delivery_way,
    {
      kind: 'date',
      title: '开工日期',
      field: 'pay_date',
      earliest: getAfterDayDate(1, 'yyyy-MM-dd').date,
    },
    rows.business_type,
    rows.order_used,
    rows.order_nature,
    { ...rows.remark, multiline: true },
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
