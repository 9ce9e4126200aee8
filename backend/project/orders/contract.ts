import type { World } from '../../world.ts';
import { productsOf } from '../construction/doors.ts';

interface ContractLine {
  id: number;
  productXh: string;
  name: string;
  contractNum: number;
}

/** What the contract has for a building: in the first one more than a page. */
export const linesOf = (world: World, project: string, building: string) =>
  world.shelf(`contract of ${project}/${building}`, (): ContractLine[] => {
    const products = productsOf(world, project);
    const count = building.endsWith('01') ? products.length : 6;
    return products.slice(0, count).map(({ productXh, name, contactNum }, index) => ({
      id: Number(building) * 100 + index,
      productXh,
      name,
      contractNum: contactNum,
    }));
  });

/** A line by its id, which begins with its building, as that begins with its project. */
export function findLine(world: World, id: number) {
  const [project, building] = [String(Math.floor(id / 10_000)), String(Math.floor(id / 100))];
  const line = linesOf(world, project, building).find((one) => one.id === id);
  return line && { project, building, line };
}
