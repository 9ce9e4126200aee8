import { listOf } from '@/kit/listOf';

/** A region with prices of its own. */
export interface Zone {
  id: number | string;
  areaname: string;
}

export interface Base {
  showtext: string;
  company: string;
}

export interface Level {
  daleilevel: string;
  companys?: Base[];
}

/** A page that belongs to the prices of a class. */
export interface ClassMenu {
  icon: string;
  title: string;
  url: string;
}

/** A class of products. */
export interface PriceClass {
  id: number | string;
  name: string;
  /** All prices; and those of the followed products, where products are followed as well. */
  url?: { gczfjurl?: string; focusgczfjurl?: string };
  allowlevel?: Level[];
  menus?: ClassMenu[];
  isshowjjq?: number | string;
  mainattrname?: string;
}

/** Whose prices are shown. It is kept on the phone for the next time. */
export interface PriceFilter {
  selJjq?: Zone;
  selObj?: PriceClass;
  selLevel?: Level;
  selJidi?: Base;
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user. */
    guidePriceSelInfo: PriceFilter;
  }
}

/** The entry of a list that was chosen before, else its first. */
export const sameOrFirst = <Entry extends object>(
  list: Entry[] | null | undefined,
  key: keyof Entry,
  chosen?: Entry,
) => listOf(list).find((entry) => chosen && String(entry[key]) === String(chosen[key])) ?? list?.[0];

/** What was chosen, as far as these classes have it. */
export function narrowTo(classes: PriceClass[], chosen: PriceFilter): PriceFilter {
  const selObj = sameOrFirst(classes, 'id', chosen.selObj);
  const selLevel = sameOrFirst(selObj?.allowlevel, 'daleilevel', chosen.selLevel);
  const selJidi = sameOrFirst(selLevel?.companys, 'showtext', chosen.selJidi);
  return { selJjq: chosen.selJjq, selObj, selLevel, selJidi };
}
