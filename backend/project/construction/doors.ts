import type { World } from '../../world.ts';
import { notesIn } from '../deliveries.ts';

/** What is done at a door, in this order, until somebody puts the steps into another one. */
const steps = ['门框安装', '门扇安装', '五金安装', '打胶清理', '自检'];
export const template = { template_name: '标准安装工序', value: '框扇同装', fix_mode: '1' };

/** A kind of door, as the contract of each building has it. */
export interface Product {
  productXh: string;
  name: string;
  contactNum: number;
}

/** A door that was scanned at a building. */
interface Door {
  project: string;
  building: string;
  productXh: string;
  /** The steps that are done, with who did them. */
  done: { processname: string; create_byname: string }[];
}

/** More than a page of them; the largest quantity comes with the second one. */
const seed = (): Product[] => [
  { productXh: 'FM-2100', name: '甲级防火门 2100*900 右外开', contactNum: 40 },
  { productXh: 'RH-2050', name: '入户门 2050*960 左内开 古铜', contactNum: 96 },
  ...Array.from({ length: 22 }, (_, index) => ({
    productXh: `MM-${2001 + index}`,
    name: `室内木门 ${index + 1} 号样`,
    contactNum: 8 + 4 * index,
  })),
  { productXh: 'GJ-2000', name: '管井门 2000*800', contactNum: 460 },
];

/** What the contract of a project names, and what came beside it. */
export function productsOf(world: World, project: string): Product[] {
  const products = [...world.shelf('contractProducts', seed)];
  for (const { projectid, lines } of notesIn(world)) {
    if (String(projectid) !== project) continue;
    for (const { productxh, product, num } of lines) {
      if (products.some(({ productXh }) => productXh === productxh)) continue;
      products.unshift({ productXh: productxh, name: product, contactNum: num });
    }
  }
  return products;
}

/** The order of the steps of a kind of door. */
export const orders = (world: World) => world.shelf('processOrders', () => new Map<string, string[]>());
export const stepsOf = (world: World, productXh: string) => orders(world).get(productXh) ?? steps;

export const doorsIn = (world: World) => world.shelf('installedDoors', () => new Map<string, Door>());

/** A delivered door by its barcode, with what is done at it and what is not. */
export function findDoor(world: World, project: string, barcode: string) {
  const line = notesIn(world)
    .filter(({ projectid }) => String(projectid) === project)
    .flatMap(({ lines }) => lines)
    .find(({ barcodes }) => barcodes.includes(barcode));
  if (!line) return undefined;
  const { productxh: productXh, product } = line;
  const door = doorsIn(world).get(barcode);
  const done = door?.done ?? [];
  const process = stepsOf(world, productXh).map((processname, index) => ({
    id: index + 1,
    processname,
    productXh,
    ...template,
    create_byname: done.find((step) => step.processname === processname)?.create_byname ?? '',
  }));
  return { barcode, productXh, product, door, process };
}

/** How many doors of a kind have a step behind them at a building; without one, all of them. */
export function countDone(world: World, at: Pick<Door, 'building' | 'project' | 'productXh'>, step?: string) {
  const counted = countedIn(world).get(placeOf(at)) ?? 0;
  const doors = [...doorsIn(world).values()].filter(
    (door) =>
      placeOf(door) === placeOf(at) &&
      (step
        ? door.done.some(({ processname }) => processname === step)
        : door.done.length === stepsOf(world, at.productXh).length),
  );
  return counted + doors.length;
}

/** What was entered by hand, by place. */
const countedIn = (world: World) => world.shelf('countedDoors', () => new Map<string, number>());
const placeOf = ({ project, building, productXh }: Pick<Door, 'building' | 'project' | 'productXh'>) =>
  [project, building, productXh].join('/');

export function count(world: World, at: Pick<Door, 'building' | 'project' | 'productXh'>, number: number) {
  const counted = countedIn(world);
  counted.set(placeOf(at), (counted.get(placeOf(at)) ?? 0) + number);
}
