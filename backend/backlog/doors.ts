import { productOf } from '../stock/products.ts';

/**
 * The backlog door behind a barcode. Codes that begin with N belong to the same doors as those with M. The one behind K
 * has no key, and behind X there is none.
 */
export function doorOf(code: string) {
  const type = code.slice(0, -4).replace(/^N/, 'M');
  if (type.startsWith('X')) return undefined;
  const { product_md5, ...door } = productOf(type);
  return type.startsWith('K') ? door : { product_md5, ...door };
}
