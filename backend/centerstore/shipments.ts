/*
 * Compares goods with a demand plan and books their departure from the central store.
 * `differenceOf` only reads, while `shipPlan` lowers the stock and writes the result to the plan.
 * What has left before is kept in `shipped` by `product_md5`, so a plan can go out in several
 * loads.
 */
import type { PlanDifference } from '../../src/stock/types.ts';
import type { World } from '../world.ts';
import { plansOf, reached } from './plans.ts';
import { productsOf } from './products.ts';

type Plan = ReturnType<ReturnType<typeof plansOf>['all']>[number];

interface Goods {
  product: { product_md5?: string; attribute?: string; [field: string]: unknown };
  amount: number;
}

/** The demand plan with a number, if it is one of the central store. */
export const plannedAs = (world: World, number: string) =>
  plansOf(world)
    .all()
    .find(({ planno }) => planno === number);

export const amountInCenter = (world: World) => (product_md5: string) =>
  Number(
    productsOf(world)
      .all()
      .find((one) => one.product_md5 === product_md5)?.jiecun ?? 0,
  );

const nameOf = ({ attribute, huase, kaixiang, guige, qita }: Goods['product']) =>
  String([huase, kaixiang, guige].filter(Boolean).join('/') || attribute || qita || '');

/** How goods differ from what is left of a plan to be shipped. */
export function differenceOf({ product, shipped = {} }: Plan, goods: Goods[]): PlanDifference {
  const lines = product ?? [];
  // A fresh map, so comparing doesn't alter the plan. With 1 shipped before and 2 in these goods,
  // 3 are sent, and a line of 3 shows no difference.
  const sent = new Map<string, number>(Object.entries(shipped));
  for (const {
    product: { product_md5 = '' },
    amount,
  } of goods) {
    sent.set(product_md5, (sent.get(product_md5) ?? 0) + Number(amount));
  }
  const planned = new Set(lines.map(({ product_md5 }) => product_md5));
  const numDiffData = lines.flatMap((line) => {
    const real_num = sent.get(line.product_md5!);
    const num = Number(line.check_num);
    // A line of which nothing was sent is left to `delData`, so it isn't reported twice.
    return real_num && real_num !== num
      ? { productName: nameOf(line as Goods['product']), num, real_num }
      : [];
  });
  const delData = lines
    .filter(({ product_md5 }) => !sent.get(product_md5!))
    .map((line) => nameOf(line as Goods['product']));
  const newData = goods
    .filter(({ product: { product_md5 = '' } }) => !planned.has(product_md5))
    .map((one) => nameOf(one.product));
  const isDiff = [numDiffData, delData, newData].some(({ length }) => length) ? '1' : '0';
  return { isDiff, numDiffData, delData, newData };
}

/** Goods leave the central store for a plan, which knows from now on what it has got. */
export function shipPlan(world: World, plan: Plan, goods: Goods[], vehicle: string) {
  if (!goods.length) return;
  // Must come before `shipped` is updated: `differenceOf` adds the goods to the earlier amounts
  // itself and would otherwise count them twice.
  const difference = differenceOf(plan, goods);
  const shipped = { ...plan.shipped };
  // Every plan tells how many of its products are left.
  const lines = plansOf(world)
    .all()
    .flatMap(({ product }) => product ?? []);
  // Plan lines are copies of the products, so each copy has to be told the new amount too.
  const told = [...productsOf(world).all(), ...lines];
  for (const {
    product: { product_md5 = '' },
    amount,
  } of goods) {
    shipped[product_md5] = (shipped[product_md5] ?? 0) + amount;
    // Read anew for each of the goods, so repeated products add up: from 10, amounts of 3 and 2
    // leave 7 and then 5.
    const left = amountInCenter(world)(product_md5) - amount;
    for (const one of told) if (one.product_md5 === product_md5) one.jiecun = one.supplyAmount = left;
  }
  // An empty `vehicle` keeps the plate already noted.
  Object.assign(plan, {
    shipped,
    plate_number: vehicle || plan.plate_number,
    difference: difference.isDiff === '1' ? difference : null,
    progress: reached(plan, '装车发货'),
  });
}
