import { isStaff, type ConfirmForm, type OrderContext } from './orderForm';

type Value = (form: ConfirmForm, order: OrderContext) => unknown;

/** The head of an order as it is posted, field by field. Dealers post those without the mark alone. */
const orderInfo: [name: string, value: Value, part?: 'full'][] = [
  ['customer_phone', ({ party, customer_phone }) => (party === 1 ? customer_phone : '')],
  ['projectInfo', ({ projectinfo }) => projectinfo],
  ['second_customer', ({ second_customer }) => second_customer],
  ['base', (_, { header }) => header.base ?? ''],
  ['oea01', (_, { header }) => header.oea01 ?? ''],
  ['door_type', (_, { header }) => header.door_type ?? ''],
  ['delivery_address_id', ({ address }) => address.id ?? address.delivery_address_id ?? ''],
  ['delivery_way', ({ delivery_way }) => delivery_way?.delivery_way ?? '', 'full'],
  ['pre_payment_type', ({ pre_payment_type }) => pre_payment_type?.pre_payment_type ?? '', 'full'],
  ['pre_payment_amount', ({ pre_payment_amount }) => pre_payment_amount || '0', 'full'],
  ['pay_date', ({ pay_date }) => pay_date, 'full'],
  ['delivery_type_id', ({ delivery_type }) => delivery_type?.id ?? '', 'full'],
  ['is_tax', ({ is_tax }) => is_tax, 'full'],
  ['order_nature', ({ order_nature }) => order_nature?.order_nature, 'full'],
  ['order_nature_remark', ({ order_nature_remark }) => order_nature_remark, 'full'],
  ['business_type', ({ business_type }) => business_type?.business_type ?? '', 'full'],
  ['order_used', ({ order_used }) => order_used?.order_used ?? '', 'full'],
  ['handlerVos', ({ handlerVos }) => handlerVos],
  ['order_catergery', ({ order_catergery }) => order_catergery?.order_catergery ?? '', 'full'],
  ['result', (_, { mode }) => (mode.isCheck ? 1 : undefined)],
  ['isEditOeb', (_, { fromPage }) => (fromPage === 'orderState' ? true : undefined)],
];

/** The order as the service takes it. The total is worked out from the whole of it, whoever orders. */
export const getPostData = (form: ConfirmForm, order: OrderContext, isWhole = isStaff(order)) => ({
  data: {
    order_info: Object.fromEntries(
      orderInfo
        .filter(([, , part]) => isWhole || part !== 'full')
        .map(([name, value]) => [name, value(form, order)]),
    ),
    order_product: form.lines,
  },
});
