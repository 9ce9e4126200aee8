import { inNewerNames, productOf } from '../stock/products.ts';

const regions = ['浙江', '江苏', '安徽'];

/** What a product costs in each region. */
export const regionPrices = (price: number) =>
  regions.map((region, index) => ({ region, price: price + 10 * index }));

/** The door behind the barcodes that begin with `type`, as the base general store calls its attributes. */
export function baseProductOf(type: string) {
  const product = productOf(type);
  return {
    ...inNewerNames(product),
    productCode: product.product_code,
    productMd5: product.product_md5,
    workOrderNo: product.gongdanh,
    price: Number(product.qc_price),
    salePrice: Number(product.sale_price),
  };
}
