import { isDataValid } from '@/base/isDataValid';
import { humpToUnderline, underlineToHump } from '@/base/tools/keyCase';
import {
  attributeOf,
  bodyOf,
  isScrapping,
  readable,
  type Booking,
  type EffectiveType,
  type HQtrunkData,
  type ScanGroup,
  type StockProduct,
  type StockTypeSelection,
} from '@/stock/parts';

/** What a selection lacks for goods to be booked under it. Whoever scraps them names a reason and no department. */
export function selectionProblem({ oper_type, dept_id }: StockTypeSelection) {
  if (!isDataValid(oper_type)) return '请选择业务分类';
  return !isDataValid(dept_id) && !isScrapping(oper_type) && '请选择部门';
}

/** Goods with what a selection says of all of them. */
export function recordBody(
  selection: StockTypeSelection,
  type: EffectiveType,
  data: object[],
): StockTypeSelection {
  const { oper_type, customer_name, dept_id, typeName } = selection;
  return {
    ...underlineToHump<StockTypeSelection>(selection),
    type,
    operateId: oper_type,
    incomeExpendType: typeName,
    data,
    incomeExpendDetail: customer_name,
    incomeExpendDetailId: dept_id,
  };
}

/** The same for a headquarters train. */
export const trainBody = (
  selection: StockTypeSelection,
  type: EffectiveType,
  data: object[],
  truck: HQtrunkData,
): StockTypeSelection => ({
  ...bodyOf(selection, type, data, truck),
  load_scan_type: 'APP总库装车',
  isCentral: 1,
});

/** How goods are sold and delivered, as each of them states it. */
export const conditionsOf = (selection: StockTypeSelection) => ({
  deliveryMode: selection.delivery_mode,
  incomeExpenditureMode: selection.income_expenditure_mode,
  deliverMethod: selection.deliver_method,
  salesMode: selection.sales_mode || '',
  salesMethod: selection.is_invoice,
});

/** A product with its barcodes, as it is submitted. */
export function scanRow(
  { typekey }: ScanGroup,
  product: StockProduct,
  barcodes: string[],
  { selection, truck }: Booking,
): object {
  const { productCode, productMd5, workOrderNo, price, salePrice, transferPrice } = product;
  const codes = barcodes.filter(readable);
  const row = {
    productCode,
    productMd5: typekey || productMd5,
    quantity: barcodes.length,
    workOrderNo,
    price,
    salePrice,
    transferPrice,
    attribute: attributeOf(product, 'baseStore'),
    ...conditionsOf(selection),
    positionCode: selection.position_code,
  };
  if (!truck.operate_id) return { ...row, barcodeList: codes };
  return {
    ...humpToUnderline<object>(row),
    detail: { scan: codes },
    amount: barcodes.length,
    qc_price: price,
    is_invoice: selection.is_invoice,
    owe_fee: selection.owe_fee || '0',
    delivery_mode: truck.delivery_mode,
  };
}
