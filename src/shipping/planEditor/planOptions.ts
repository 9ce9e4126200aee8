import type { DropOption } from '../records';

/** An option of the dictionary, with the class that it belongs to. */
export interface DictOption extends DropOption {
  classCode?: string;
}

const classes = {
  teshuyqData: 'delivery_car_remark',
  unloadWays: 'delivery_unload_way',
  arrivalTimes: 'arrival_time',
  freightWays: 'freight_way',
  carRemarks: 'car_research',
  carCounts: 'car_num',
} as const;

export type PlanOptions = Record<keyof typeof classes, DropOption[]>;

export const dictClasses = Object.values(classes);

/** What the editor lets the user choose from. */
export function planOptions(options: DictOption[]): PlanOptions {
  const sorted = Object.entries(classes).map(([name, code]) => [
    name,
    options.filter(({ classCode }) => classCode === code),
  ]);
  const lists = Object.fromEntries(sorted) as PlanOptions;
  const unloadWays = [...lists.unloadWays].sort((one, other) => Number(one.value) - Number(other.value));
  return { ...lists, unloadWays };
}

export const labelsOf = (options: DropOption[]) => options.map(({ label }) => label);
