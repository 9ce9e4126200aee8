import type { ProjectContractLine } from '../records';

/** How much smaller than in the contract a door may be, in millimetres. It is never larger. */
const tolerance = 100;

const sidesOf = (size = '') => {
  const [height = '', width = ''] = size.split('*');
  return [parseInt(height, 10), parseInt(width, 10)] as const;
};

/** Whether the size of an ordered door lies within that of its line in the contract. */
export function isAccordGuigeRule(ordered: string, { guige }: Pick<ProjectContractLine, 'guige'>) {
  const [height, width] = sidesOf(ordered);
  const [contractHeight, contractWidth] = sidesOf(guige ?? '');
  return [contractHeight - height, contractWidth - width].every((gap) => gap >= 0 && gap <= tolerance);
}
