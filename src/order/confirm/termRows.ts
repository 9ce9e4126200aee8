import { listOf } from '@/kit/listOf';
import type { Row, RowOf } from '@/ui/form/rows';
import { choices, wantsNatureRemark, wantsUse, type ChoiceField, type Options } from './orderForm';
import type { ConfirmOrderInfo } from './records';

/** The terms that every order is placed on. */
export interface Terms extends Options {
  order_nature_remark: string;
}

/** The rows of the terms, by what they fill in. A screen puts them in its order, and says what differs there. */
export function termRows(
  terms: Terms,
  seloption: ConfirmOrderInfo['seloption'] | null,
  settings: { [Field in ChoiceField]?: Partial<RowOf<'choice'>> } = {},
) {
  const choice = (field: ChoiceField, more: object = {}) => {
    const { list, title } = choices[field];
    const options = seloption?.[list];
    return { kind: 'choice', title, field, options, label: field, ...more, ...settings[field] } as Row<Terms>;
  };
  /** Some lists are only offered for some orders. */
  const ifOffered = (field: ChoiceField) =>
    choice(field, { shown: Boolean(listOf(seloption?.[choices[field].list]).length || terms[field]) });
  const remark = {
    kind: 'text' as const,
    title: '备注说明',
    field: 'order_nature_remark' as const,
    required: settings.order_nature?.required !== false && wantsNatureRemark(terms),
    missing: `请输入${terms.order_nature?.order_nature}的备注说明`,
  };
  return {
    delivery_type: choice('delivery_type'),
    delivery_way: choice('delivery_way'),
    pre_payment_type: choice('pre_payment_type'),
    order_catergery: ifOffered('order_catergery'),
    business_type: ifOffered('business_type'),
    order_used: choice('order_used', { required: wantsUse(terms) }),
    order_nature: choice('order_nature'),
    remark,
  };
}
