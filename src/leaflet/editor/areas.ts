/** A region for which a leaflet is released; what is empty stands for all below. */
export interface LeafletArea {
  province: string;
  city?: string;
  area?: string;
}

/** "浙江省-金华市-永康市", as the tree of regions knows them. */
export const pathsOf = (areas: LeafletArea[]) =>
  areas.map(({ province, city, area }) => [province, city, area].filter(Boolean).join('-'));

const above = (path: string) => path.slice(0, Math.max(path.lastIndexOf('-'), 0));
const depth = (path: string) => path.split('-').length;

/** Whole provinces first, then whole cities, then districts: a region that is chosen stands for all below it. */
export function areasOf(paths: string[]): LeafletArea[] {
  const chosen = new Set(paths);
  const isCovered = (path: string): boolean =>
    Boolean(path) && (chosen.has(above(path)) || isCovered(above(path)));
  return paths
    .filter((path) => !isCovered(path))
    .sort((one, other) => depth(one) - depth(other))
    .map((path) => {
      const [province = '', city = '', area = ''] = path.split('-');
      return { province, city, area };
    });
}
