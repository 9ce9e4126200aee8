import { refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import { priceInBase } from './balances.ts';
import { baseProductOf, regionPrices } from './goods.ts';

/**
 * The products behind barcodes, with the price of the region that a train goes to. Barcodes that begin with X have none,
 * and those with F always fail.
 */
export const lookup = service('/basestore', { token: inQuery }, (world) => ({
  getBarcodeCentralInfoUrl: ({ value }) => {
    const type = value('barcode').slice(0, -4);
    if (type.startsWith('F')) return refuse('服务器繁忙');
    if (type.startsWith('X')) return {};
    const product = baseProductOf(type);
    product.price = priceInBase(world, product.productMd5) ?? product.price;
    const regionPrice = regionPrices(product.price);
    const ofRegion = regionPrice.find(({ region }) => region === value('region'));
    return { product: { ...product, price: ofRegion?.price ?? product.price }, regionPrice };
  },
}));
