import { listOf } from '@/kit/listOf';
import { optionText } from '@/kit/options';

/** The levels of an address; each but the first is also the name under which a region holds those below it. */
export const levels = ['province', 'city', 'area', 'town'] as const;

/** Where nothing lies below a region, its mere name may stand for it. */
export type Region = string | RegionRecord;

interface RegionRecord {
  name: string;
  city?: Region[];
  area?: Region[];
  town?: Region[];
  /** Some servers name every level so. */
  children?: Region[];
}

/** The regions of `level` that lie below `parent`. */
export function regionsBelow(parent: Region | undefined, level: number): Region[] {
  const key = levels[level];
  if (typeof parent !== 'object' || !key || key === 'province') return [];
  return listOf(parent[key] ?? parent.children);
}

/** What each level offers along a path of names: the whole tree first, and nothing behind a name that is not there. */
export const regionsAlong = (tree: Region[], names: string[]) =>
  levels.slice(1).reduce(
    (lists, _, above) => {
      const parent = lists[above]!.find((region) => names[above] && optionText(region) === names[above]);
      return [...lists, regionsBelow(parent, above + 1)];
    },
    [tree],
  );
