import type { Call } from '../call.ts';
import { records } from '../records.ts';
import type { World } from '../world.ts';
import { departmentOf } from './departments.ts';
import { productOf } from './products.ts';

/** 1 valid, 0 invalid goods. */
export type Half = 0 | 1;

/** Doors to try a sale with, by the beginning of their barcodes: there are more of the last ones. */
const sellable = ['M2001', 'M7301', 'M7101', 'M1001'];

const stored = (count: number, prefix: string, types: string[] = []) =>
  Array.from({ length: count }, (_, index) => ({
    id: `${prefix}${index + 1}`,
    ...productOf(types[index] ?? `${prefix}${200 + index}`),
    gongdanhao: index % 3 ? `GD${2024100 + index}` : '',
    storage: index % 6 === 4 ? 0 : 1 + ((index * 7) % 23),
    ruku_str: `${3 + index * 2}天`,
    benyuedj: String(560 + 15 * (index % 9)),
    yunguan_price: index % 2 ? String(548 + 15 * (index % 9)) : '',
  }));

/** What the keeper's department has in its stock: lists and sums are counted from it, and every booking changes it. */
export const storedGoods = (world: World, { person }: Call, half: Half, search = 'string') =>
  records(
    world,
    `${half ? 'valid' : 'invalid'} stock of ${departmentOf(world, person).deptName}`,
    () => (half ? stored(25, 'V', sellable) : stored(7, 'I')),
    {
      filters: [],
      search,
      only: ({ storage }, { value }) => !value('havejiecun') || storage > 0,
    },
  );

type Product = Partial<ReturnType<typeof productOf>>;

/** Takes goods into the stock, or out of it. */
export function moveStock(
  world: World,
  call: Call,
  half: Half,
  goods: { product: object; amount: number }[],
  isIncome: boolean,
) {
  const rows = storedGoods(world, call, half).all();
  for (const { product, amount } of goods) {
    const { product_md5, qc_price = '', gongdanh = '' } = product as Product;
    const row = rows.find((one) => one.product_md5 === product_md5);
    if (row) row.storage = Math.max(0, row.storage + (isIncome ? amount : -amount));
    else if (isIncome) {
      const id = `${half ? 'V' : 'I'}${rows.length + 1}`;
      const isNew = { id, gongdanhao: gongdanh, ruku_str: '0天', benyuedj: qc_price, yunguan_price: '' };
      rows.unshift({ ...(product as ReturnType<typeof productOf>), ...isNew, storage: amount });
    }
  }
}

export const amountStored = (world: World, call: Call, half: Half) => (product_md5: string) =>
  storedGoods(world, call, half)
    .all()
    .find((one) => one.product_md5 === product_md5)?.storage ?? 0;

/** The barcodes that go beyond what is there of their products. */
export function beyondStock(codes: string[], amountOf: (product_md5: string) => number) {
  const wanted = new Map<string, number>();
  return codes.filter((code) => {
    const { product_md5 } = productOf(code.slice(0, -4));
    wanted.set(product_md5, (wanted.get(product_md5) ?? 0) + 1);
    return wanted.get(product_md5)! > amountOf(product_md5);
  });
}

/** Whether a kind of business brings goods, takes them away, or only counts them. */
export const directionOf = (name: string) => (name.includes('收') ? 1 : name.includes('支') ? -1 : 0);

/** Where doors were put, and for how much they go: what the keepers have said of a product counts from then on. */
const said = (world: World, { person }: Call) =>
  world.shelf(`said of products in ${departmentOf(world, person).deptName}`, () => new Map<string, object>());

export const asSaid = <Product extends { product_md5: string }>(
  world: World,
  call: Call,
  product: Product,
): Product => ({ ...product, ...said(world, call).get(product.product_md5) });

export function say(
  world: World,
  call: Call,
  product_md5: string,
  fields: Record<string, string | undefined>,
) {
  const known = Object.fromEntries(Object.entries(fields).filter(([, value]) => value));
  said(world, call).set(product_md5, { ...said(world, call).get(product_md5), ...known });
  for (const half of [0, 1] as const) {
    const row = storedGoods(world, call, half)
      .all()
      .find((one) => one.product_md5 === product_md5);
    if (row) Object.assign(row, known);
  }
}
