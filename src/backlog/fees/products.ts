import { isDataValid } from '@/base/isDataValid';
import { sum, wholeNumber } from '@/kit/money';
import type { FeeBarcode, JiyaFeeProduct } from './fees';

/** One without a quantity of its own is a single piece, if there is any. */
export const amountOf = ({ num, counts }: JiyaFeeProduct) =>
  wholeNumber(isDataValid(num) ? num : Math.min(1, isDataValid(counts) ? wholeNumber(counts) : 1));

export const codesOf = (products: JiyaFeeProduct[]) =>
  products.flatMap(({ selCodes }) => (selCodes ?? []).map(({ code }) => code));

export const totalOf = (products: JiyaFeeProduct[]) => sum(products.map(amountOf));

export const withCodes = <Product extends JiyaFeeProduct>(product: Product, selCodes: FeeBarcode[]) => ({
  ...product,
  selCodes,
  num: selCodes.length,
});

/** What was both scanned and picked goes out once, with all of its barcodes. */
export function getAllProducts(picked: JiyaFeeProduct[], scanned: JiyaFeeProduct[]) {
  const products = [...picked];
  for (const scan of scanned) {
    const index = products.findIndex(({ pro_age_md5: key }) => isDataValid(key) && key === scan.pro_age_md5);
    const known = products[index];
    if (!known) {
      products.push(scan);
      continue;
    }
    const codes = new Map(
      [known, scan].flatMap(({ selCodes }) => (selCodes ?? []).map((one) => [one.code, one])),
    );
    products[index] = withCodes(known, [...codes.values()]);
  }
  return products;
}
