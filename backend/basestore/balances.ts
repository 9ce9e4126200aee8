/*
 * Keeps the stock of the base general store, with an amount and a price per product, and serves
 * the page where prices are entered. Valid and invalid goods have separate rows, so a row is found
 * by productMd5 together with type. Other modules read amounts and prices through amountInBase and
 * priceInBase and change amounts through moveBalance. They all go through ofBalances and depend on
 * records returning the same rows for the same world.
 */
import { records } from '../records.ts';
import { service } from '../service.ts';
import { positions } from '../stock/counterparts.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { baseProductOf, regionPrices } from './goods.ts';

interface Balance {
  id: string;
  /** 1 valid, 0 invalid goods. */
  type: number;
  productType: 'door' | 'doorPart';
  productMd5: string;
  price: number | string;
  nextPrice: number | string;
  /** How many there are, and how many there were when the month began. */
  balance: number;
  /**
   * Stays put when goods move; moveBalance changes balance alone.
   */
  quantity: number;
  positionCode: string;
  [field: string]: unknown;
}

const partKinds = ['锁具', '铰链', '门框'];

/** Doors to try with how goods go out, by the beginning of their barcodes. */
const usual: Record<number, string> = { 1: 'M1001', 3: 'M7101', 6: 'M2001' };

const earlier = () =>
  Array.from({ length: 96 }, (_, index): Balance => {
    // Every third row is a part, whose fields replace those of the door it was built from. The
    // fourth value of index % 4 has no entry in partKinds and falls back to 标件.
    const isPart = index % 3 === 2;
    // Amounts run from 2 to 20, with 0 at index 4, 11 and so on; index 5 gives 2 + 25 % 19, which
    // is 8.
    const quantity = index % 7 === 4 ? 0 : 2 + ((index * 5) % 19);
    return {
      id: `B${index + 1}`,
      ...baseProductOf(usual[index] ?? `M5${100 + index}`),
      ...(isPart && {
        suit: '',
        openTo: '',
        specification: '',
        price: index % 2 ? 0 : 45,
        grade: partKinds[index % 4] ?? '标件',
        other: `总库配件${index + 1}号`,
      }),
      productType: isPart ? 'doorPart' : 'door',
      type: index % 6 === 4 ? 0 : 1,
      costPrice: '560',
      nextPrice: '',
      balance: quantity,
      quantity,
      positionCode: positions[index % positions.length],
    } as Balance;
  });

const ofBalances = (world: World) =>
  records(world, 'baseBalances', earlier, {
    search: 'keyWord',
    filters: ['type'],
    // Rows with nothing in stock are hidden only if isCalcTotal is the text false.
    only: ({ productType, balance }, { value }) =>
      ['', productType].includes(value('dataType')) && (value('isCalcTotal') !== 'false' || balance > 0),
    // The price sent is that of the requested region: 560 becomes 570 for 江苏. An unknown or empty
    // region leaves the stored price.
    view: (product, { value }) => {
      const regionPrice = regionPrices(Number(product.price));
      const ofRegion = regionPrice.find(({ region }) => region === value('region'));
      return { product: { ...product, price: ofRegion?.price ?? product.price }, regionPrice };
    },
  });

/** What is in the base general store, and what it was worth when the month began. */
export const balances = service('/basestore', { token: inQuery }, (world: World) => {
  const goods = ofBalances(world);
  return {
    // The sum covers everything the filters find, not just the page that is shown.
    getInitialBalanceUrl: (call) => ({
      ...goods.list(call),
      sum: goods.found(call).reduce((sum, { product }) => sum + product.balance, 0),
    }),
    saveInitialBalanceUrl: ({ body }) => {
      for (const { product } of body.data as { product: Balance }[]) {
        // Only the two prices are taken over, and a row with an unknown id is skipped.
        const row = goods.all().find(({ id }) => id === product.id);
        if (row) Object.assign(row, { price: product.price, nextPrice: product.nextPrice });
      }
    },
  };
});

interface Moved {
  product: { productMd5?: string };
  amount: number;
}

const rowOf = (world: World, type: number, productMd5?: string) =>
  ofBalances(world)
    .all()
    .find((one) => one.productMd5 === productMd5 && one.type === type);

/**
 * Takes the product in a second call, so that the inner function can be handed to the stock checks
 * as it is. A product without a row counts as 0.
 */
export const amountInBase = (world: World, type: number) => (productMd5: string) =>
  rowOf(world, type, productMd5)?.balance ?? 0;

/** What a product costs by now, if the keepers have said so. */
export const priceInBase = (world: World, productMd5: string) => {
  // The valid row goes first, then the invalid one. A missing row gives NaN, and that or a price
  // of 0 becomes undefined, so callers can fall back on the price of the product itself.
  const price = Number((rowOf(world, 1, productMd5) ?? rowOf(world, 0, productMd5))?.price);
  return price || undefined;
};

/** Takes goods into the stock, or out of it. */
export function moveBalance(world: World, type: number, goods: Moved[], isIncome: boolean) {
  // The subtraction has no lower limit, so callers compare outgoing amounts with amountInBase
  // first. A product without a row gets one that starts at 0; with 96 rows it becomes B97 and goes
  // to the top.
  const all = ofBalances(world).all();
  for (const { product, amount } of goods) {
    let row = rowOf(world, type, product.productMd5);
    if (!row) {
      row = {
        id: `B${all.length + 1}`,
        positionCode: positions[0]!,
        price: 0,
        nextPrice: '',
        balance: 0,
        quantity: 0,
        productMd5: '',
        ...product,
        productType: 'door',
        type,
      };
      all.unshift(row);
    }
    row.balance += isIncome ? amount : -amount;
  }
}
