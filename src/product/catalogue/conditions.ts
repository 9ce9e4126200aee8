/** The attributes by which doors are narrowed, under the names that a combination has for them. */
export const attributes = ['menleixh', 'menkanghd', 'biaomianfs'] as const;

export type Combination = Record<(typeof attributes)[number], string>;

export interface EncyclopediaConditions {
  /** In the order of the attributes. */
  attr?: { name: string; option?: { option_value: string }[] }[];
  /** What doors there are. */
  list?: Combination[];
}

/** Whether a door with what is chosen has this value, too. */
export const isOffered = (
  doors: Combination[],
  chosen: Partial<Combination>,
  attribute: keyof Combination,
  value: string,
) =>
  doors.some(
    (door) =>
      door[attribute] === value && attributes.every((name) => !chosen[name] || chosen[name] === door[name]),
  );
