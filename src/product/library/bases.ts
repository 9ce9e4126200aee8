export const allBases = '全部基地';

/** The production bases to choose from, with the entry for all of them. */
export const basesOf = (bases: string[]) => (bases.includes(allBases) ? bases : [allBases, ...bases]);
