import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import type { FloorNode } from '@/ui/pickers/FloorMenuPicker';
import { withShippingDate, type AfterSaleOrderLine } from '../orders/orderLine';
import { choiceOf, namesOf, type ProblemChoice } from './problemPath';

/** What the repair of a problem cost, in yuan. */
export type RepairCost = 'travel_fee' | 'material_fee' | 'labor_fee' | 'freight_fee' | 'other_fee';
export type RepairCosts = Partial<Record<RepairCost | 'total_repair_fee' | 'fee_remark', string>>;

/** One quality problem of a case, with the orders that it is about. */
export interface QualityProblemDetail extends ProblemChoice, RepairCosts {
  /** What is wrong; while it is handled, what was done about it. */
  description?: string;
  selectOrderList: AfterSaleOrderLine[];
  product_type?: string;
  /** Which key product it is. */
  selKeyProductTypeText?: string;
  selKeyProductTypeData?: FloorNode;
  /** How many doors have it; while it is handled, how many were repaired. */
  apply_amount?: string;
}

/** The same as the service keeps it. */
export interface StoredProblemDetail extends RepairCosts {
  appearance_class?: string;
  product_position?: string;
  standard_name?: string;
  description?: string | null;
  /** "重点产品-电子锁-指纹锁" for a key product. */
  product_type?: string | null;
  apply_amount?: number | string;
  order_info?: AfterSaleOrderLine[] | null;
}

export const keyProduct = '重点产品';

export const emptyDetail: QualityProblemDetail = { selectOrderList: [] };

export function formatDefaultTypes(list?: (StoredProblemDetail | null)[] | null): QualityProblemDetail[] {
  const details = listOf(list).flatMap((stored) => (stored ? toDetail(stored) : []));
  return details.length ? details : [emptyDetail];
}

function toDetail({
  appearance_class,
  product_position,
  standard_name,
  description,
  product_type,
  apply_amount,
  order_info,
  ...rest
}: StoredProblemDetail): QualityProblemDetail {
  const [category = '', ...product] = (product_type ?? '').split('-');
  const isKeyProduct = category === keyProduct && product.length > 0;
  const chosen = choiceOf(product, 'subItem');
  const known = Object.entries(rest).filter(([, value]) => isDataValid(value));
  return {
    ...(Object.fromEntries(known) as RepairCosts),
    ...choiceOf([appearance_class, product_position, standard_name], 'subitem'),
    selectOrderList: listOf(order_info).map(withShippingDate),
    apply_amount: isDataValid(apply_amount) ? String(apply_amount) : '',
    description: description ?? '',
    product_type: isKeyProduct ? keyProduct : (product_type ?? ''),
    ...(isKeyProduct && { selKeyProductTypeText: chosen.selText, selKeyProductTypeData: chosen.selData }),
  };
}

/** What is sent of them. One without a problem is none. */
export const getSelFaultTypes = (details: QualityProblemDetail[]): StoredProblemDetail[] =>
  details.filter(({ selText }) => selText).map(toStored);

function toStored(detail: QualityProblemDetail): StoredProblemDetail {
  const [appearance_class = '', product_position = '', standard_name = ''] = namesOf(
    detail.selData,
    'subitem',
  );
  const { description = '', product_type = '', selKeyProductTypeText, apply_amount = '' } = detail;
  return {
    appearance_class,
    product_position,
    standard_name,
    description: description.trim(),
    product_type: selKeyProductTypeText ? `${product_type}-${selKeyProductTypeText}` : product_type,
    apply_amount,
    order_info: detail.selectOrderList,
  };
}
