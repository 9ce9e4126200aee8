import { underlineToHump } from '@/base/tools/keyCase';
import type { CenterStorageProductRow, StoreDept } from '../records';
import { postedCount, pricePaid } from '../products/ProductSelection';
import type { PlanForm } from './planForm';

const productBody = (product: CenterStorageProductRow, changesFittings: boolean) => ({
  product_md5: product.product_md5,
  num: postedCount(product.check_num),
  sale_price: pricePaid(product.sale_price),
  delivery_type: product.delivery_type,
  changeData: (changesFittings && product.changeData) || null,
  price_method: product.price_method,
  square_price: product.square_price,
  sales_price: product.sales_price,
  accessory_price: product.accessory_price,
  component_price: product.component_price,
  is_include_tax: product.is_include_tax,
  is_freight: product.is_freight,
  is_accessories: product.is_accessories,
  price_remark: product.price_remark ?? '',
});

type CenterStoragePlanProduct = ReturnType<typeof productBody>;

interface PlanBodySettings {
  selBase?: StoreDept;
  operateFrom: 'officeAdd' | 'office' | 'base';
}

/** A new plan as it is sent. */
export const planBody = (
  { isChangePeijan, ofCustomer: _, ...form }: PlanForm,
  products: CenterStorageProductRow[],
  { selBase, operateFrom }: PlanBodySettings,
) => ({
  base: selBase?.deptid,
  ...form,
  isTransit: Number(form.isTransit),
  hide_customer_flag: Number(form.hide_customer_flag),
  product: products.map((product) => productBody(product, isChangePeijan !== 0)),
  operateFrom,
});

type CenterStoragePlanBody = ReturnType<typeof planBody>;

/** A plan that was there before: the server wants it in camel case, with the region under another name. */
export function updateBody({ delivery_address, ...body }: CenterStoragePlanBody, id: unknown) {
  const product = body.product.map((one: CenterStoragePlanProduct) => ({ ...one, amount: one.num }));
  return { ...underlineToHump({ ...body, product }), deliveryAddressValue: delivery_address, id: id ?? '' };
}
